import { contactPhone } from "@/domain/phone";
import { contactsOf } from "@/domain/profile";
import type { Context } from "./context";

/** Nobody has more people who must know at once. */
const most = 20;

/** Sends a message to each emergency contact of somebody's profile, and counts them. */
export function tellRelatives({ people, outbox }: Context, userId: string, message: string) {
  const contacts = contactsOf(people.profile(userId)).slice(0, most);
  const phones = new Set(contacts.map(({ phone }) => contactPhone(phone)));
  const reachable = [...phones].filter((phone) => phone.length === 10);
  for (const phone of reachable) outbox.send(phone, message, userId);
  return { alertsSent: reachable.length, alertsFailed: phones.size - reachable.length };
}
