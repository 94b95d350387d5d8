/*
 * Creates two journeys for a patient, a grown child's first and the pregnancy second, and reads
 * the list back for an id.
 */
import type { Page } from "@playwright/test";
import type { JourneyCreateRequest } from "@/domain/motherBaby";
import type { Backend } from "./backend";
import { post } from "./people";
import { dayIn } from "./phone";

/** A pregnancy in week 22 after a first child. Gives the id of its journey. */
export async function expectBaby(page: Page, { url }: Backend, { userId }: { userId: string }) {
  const begin = (journey: JourneyCreateRequest) =>
    post(page, `${url}/api/mom-baby/journey/create?user_id=${userId}`, journey);
  await begin({ journey_type: "baby_tracking", baby_dob: dayIn(-800), baby_name: "Mira" });
  // 22 weeks of 7 days put the last period 154 days back.
  await begin({ journey_type: "pregnancy", lmp_date: dayIn(-22 * 7) });
  const { journeys } = await (await page.request.get(`${url}/api/mom-baby/journey/${userId}`)).json();
  // The first journey in the list is taken as the pregnancy.
  return journeys[0].id as string;
}
