import { z } from "zod";
import { BLOOD_GROUPS, GENDERS } from "@/domain/profile";
import type { EndpointFamily } from "../endpoint";
import { notFound, oneOf, sendingKey } from "../http/requests";

const name = z.string().min(1, "Please enter a name.").max(200);
const short = z.string().max(200);
const list = z.array(short).max(100).default([]);

const person = z.object({
  relationship: short,
  relationshipId: short,
  fullName: name,
  age: z.int("An age is a whole number of years.").min(0).max(150, "Please check the age.").nullable(),
  gender: oneOf(GENDERS, "Please choose a gender."),
  phone: z.string().max(10, "A phone number has ten digits.").nullable().default(null),
  bloodGroup: oneOf(BLOOD_GROUPS, "Please choose a blood group."),
  conditions: list,
  allergies: list,
  medications: list,
  sameInsurance: z.boolean().nullable().default(null),
  insuranceProvider: short.nullable().default(null),
  insurancePolicy: short.nullable().default(null),
});

/** The family members that a person keeps under their account. */
export const dependents: EndpointFamily = (answer, { dependents }) => {
  answer("GET /api/dependents/:userId", {}, async ({ user }) => ({
    dependents: dependents.of(user._id),
  }));

  answer("POST /api/dependents/add", { body: person }, async (request) => {
    const added = dependents.add(request.user._id, request.body, sendingKey(request));
    return { dependent: added };
  });

  answer("DELETE /api/dependents/:id", {}, async ({ user, params }) => {
    if (!dependents.get(user._id, params.id)) throw notFound("This family member");
    dependents.remove(params.id);
  });
};
