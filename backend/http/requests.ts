import type { FastifyRequest } from "fastify";
import { z } from "zod";
import { type GeoPoint, type LatLng, toGeoPoint } from "@/domain/geo";
import { IDEMPOTENCY_HEADER } from "@/domain/idempotency";
import { typedPhone, WRONG_PHONE } from "@/domain/phone";

/** Pieces that many requests are made of, each with the sentence that a person is shown. */
export const phone = z
  .string()
  .regex(/^\d{10}$/, WRONG_PHONE)
  .max(10);
/** The same as somebody typed it, with blanks or a country code. Empty where the form leaves it open. */
export const typedNumber = z
  .string()
  .max(30)
  .transform(typedPhone)
  .refine((number) => /^(\d{10})?$/.test(number), WRONG_PHONE);
export const pincode = z
  .string()
  .regex(/^\d{6}$/, "A pincode has exactly six digits.")
  .max(6);
export const id = z.string().min(1).max(64);
export const text = z.string().trim().min(1).max(500);
/** Nobody is refused help because a text is too long. */
export const textUpTo = (length: number) =>
  z
    .string()
    .transform((text) => text.trim().slice(0, length))
    .pipe(z.string().max(length));
/** What is chosen or has a form, such as a day. Whatever is longer is not even looked at. */
export const brief = z.string().max(100, { abort: true });
/** What is written to a chat. Its field takes half of that. */
export const message = z.string().trim().min(1, "Please write a message.").max(1000);
/** Money in a request, which only says what the person saw: what is charged, the backend works out itself. */
export const rupees = z.number().min(0, "An amount cannot be below ₹0.");
/** For what is chosen or typed as text, of which only some words count. */
export const oneOf = (words: readonly string[], sentence?: string) =>
  brief.refine((text) => words.includes(text), sentence);
/** Keeps what it does not name: other areas store theirs in the same record. */
export const looseObject = <Shape extends z.core.$ZodShape>(shape: Shape) =>
  z.looseObject(shape) as unknown as z.ZodObject<Shape>;
/** Yes or no in an address, where all is text. */
export const flag = z.preprocess((text) => ({ true: true, false: false })[String(text)], z.boolean());
export const latitude = z.coerce.number().min(-90).max(90);
export const longitude = z.coerce.number().min(-180).max(180);
/** A position in a query, with how far from it one looks. */
export const around = z.object({
  lat: latitude,
  lng: longitude,
  radius_km: z.coerce.number().positive().max(100).default(10),
});
/** The same where the person may keep it to themselves. */
export const maybeSomewhere = z.object({ lat: latitude.optional(), lng: longitude.optional() });
export const pointIn = ({ lat, lng }: Partial<LatLng>): GeoPoint | undefined =>
  lat === undefined || lng === undefined ? undefined : toGeoPoint({ lat, lng });

/** The name of a field as people read it: "date of birth" for `dateOfBirth`. */
export const fieldInWords = (field: string) =>
  field.replace(/_/g, " ").replace(/(?<=[a-z])[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/** An answer other than success, with a sentence that may be shown to people. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    readonly detail: string,
  ) {
    super(detail);
  }
}

export const notYours = () => new Refusal(403, "This belongs to another account.");

/** For requests that name a phone number: it must be that of the signed-in person. */
export const ownPhone = async ({ user, body }: FastifyRequest) => {
  if ((body as { phone: string }).phone !== user.phone) throw notYours();
};

export const notFound = (what: string) => new Refusal(404, `${what} was not found.`);

/** Stands for whoever is not signed in, and owns what they book. */
export const guest = "guest";

/** Phones make these keys, so two people can have the same one. With the owner's id before it, each is unique. */
export const ownKey = (userId: string, key: string) => `${userId} ${key.slice(0, 200)}`;

/** The key that the phone has given a request. */
export const sentKey = ({ headers }: FastifyRequest) => {
  const key = headers[IDEMPOTENCY_HEADER.toLowerCase()];
  return typeof key === "string" && key ? key.slice(0, 200) : undefined;
};

/** What tells a request that comes a second time, after its answer was lost. */
export const sendingKey = (request: FastifyRequest) => {
  const key = sentKey(request);
  return key && ownKey(request.user?._id ?? guest, key);
};
