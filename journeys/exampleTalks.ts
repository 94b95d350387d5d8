/*
 * Holds conversations with the two chat services of the backend, so that their pages have
 * something to show.
 */
import type { Page } from "@playwright/test";
import type { Backend } from "./backend";
import { post } from "./people";

interface Patient {
  userId: string;
}

/** A rash that leads to a doctor's free times. */
export async function talkToAssistant(page: Page, { url }: Backend, { userId }: Patient) {
  const say = (message: string) => post(page, `${url}/api/dr-zivanta/chat`, { user_id: userId, message });
  // Each message answers the reply before it, so the order matters. The doctor asked for last is
  // the first one in the third reply.
  await say("I have had an itchy rash on both arms for 3 days");
  await say("None of these");
  const { action_data } = await say("Find a Dermatologist");
  await say(`Show me available slots for Dr. ${action_data[0].data.doctors[0].name}`);
}

export const askCompanion = (page: Page, { url }: Backend, { userId }: Patient) =>
  post(page, `${url}/api/health/companion/chat`, {
    userId,
    message: "Tips for better sleep",
    sessionId: null,
  });
