/*
 * Gathers the user and their dependents into one list of members and adds record counts,
 * assessments and health summaries to each. The people come from the dependents and the profile;
 * their ids then drive a loop that asks for one summary at a time. Interim results of that loop
 * are laid over what an earlier round had loaded, so cards fill up one by one. Reloading starts
 * the basic data, the assessments and the summaries together.
 */
import { useMemo, useState } from "react";
import type { PatientHealthSummary } from "@/domain/healthRecord";
import { ageOf } from "@/domain/profile";
import { ask, isUnsuccessful } from "@/platform/request";
import { allOf, useAnswer, useLoad } from "@/services/load";
import { useProfile } from "@/services/profile";
import { useAuthStore, useUserId } from "@/stores/auth";
import type { FamilyHealthMember } from "./rules";

/** Of each member by their id: the summary, `null` where nothing is known, "failed" where it could not be had. */
type Summaries = Record<string, PatientHealthSummary | null | "failed">;

/**
 * Turns most failures into a value, so that one member's failure does not stop the loop over the
 * others.
 */
async function summaryOf(userId: string, patient_id: string, signal: AbortSignal) {
  try {
    const answer = await ask("GET /api/health/patient-summary/:userId", {
      userId,
      query: { patient_id },
      timeout: 120_000,
      signal,
    });
    return answer.summary;
  } catch (error) {
    // An unsuccessful answer counts as nothing known and becomes null, not "failed".
    if (isUnsuccessful(error)) return null;
    // An abort must be thrown on: returned as "failed" it would be stored as a result, and the
    // loop would go on to the next person.
    if (signal.aborted) throw error;
    console.error("Error loading a family member's summary:", error);
    return "failed";
  }
}

/** One person after the other: each card has its summary as soon as it is there. */
function useSummaries(userId: string | undefined, ids: readonly string[] | undefined) {
  const [early, setEarly] = useState<Summaries>({});
  const [asked, setAsked] = useState<string>();
  // Relies on userId and ids being known by the time it runs.
  const load = async ({ signal }: { signal: AbortSignal }) => {
    const found: Summaries = {};
    try {
      for (const id of ids!) {
        setAsked(id);
        found[id] = await summaryOf(userId!, id, signal);
        // A copy, because found is changed further on; React would skip the update if it got the
        // same object again.
        setEarly({ ...found });
      }
    } finally {
      // An aborted run leaves asked alone, so that it cannot clear the id a later run has set.
      if (!signal.aborted) setAsked(undefined);
    }
    // What was known before stays when nothing could be had.
    if (Object.values(found).every((summary) => summary === "failed")) throw new Error("No summary came");
    return found;
  };
  const all = useLoad<Summaries>(["family summaries", userId, ids?.join()], load);
  // What has just failed takes nothing away that was known.
  const fresh = Object.entries(early).filter(([, summary]) => summary !== "failed");
  // Later spreads win. While a round is running, its fresh summaries cover the loaded ones, and a
  // "failed" from it shows only where nothing was loaded before. Once asked is cleared, the loaded
  // data covers the early results.
  const summaries: Summaries = { ...early, ...all.data, ...(asked && Object.fromEntries(fresh)) };
  return { summaries, asked, reload: all.reload };
}

/** The user and their dependents, with all that is known of how they are. */
export function useFamilyHealth() {
  const userId = useUserId();
  const fullName = useAuthStore((state) => state.user?.fullName);
  const filters = useAnswer("GET /api/health/records/:userId", { userId }, { take: "patientFilters" });
  const dependents = useAnswer("GET /api/customer/dependents/:userId", { userId }, { take: "dependents" });
  const profile = useProfile(userId);
  const assessments = useAnswer(
    "GET /api/health/family-assessments/:userId",
    { userId },
    { take: "familyAssessments", doing: "loading family assessments" },
  );
  // Assessments are left out on purpose of what the family waits for: without them members still
  // appear, with hasAssessment false.
  const family = allOf({ filters, dependents, profile });

  // Stays undefined until both dependents and profile are there, so no summaries are listed for
  // half a family. The user comes first, under the fixed id "self".
  const people = useMemo(() => {
    if (!dependents.data || !profile.data) return undefined;
    const { basicInfo } = profile.data;
    const self = {
      id: "self",
      type: "self" as const,
      name: basicInfo?.fullName || fullName || "You",
      age: ageOf(basicInfo),
      gender: basicInfo?.gender,
    };
    return [self, ...dependents.data.map((one) => ({ ...one, type: "dependent" as const }))];
  }, [dependents.data, profile.data, fullName]);

  const { summaries, asked, reload } = useSummaries(
    userId,
    people?.map(({ id }) => id),
  );
  // A member without any result is loading while anybody is being asked for; one with null is
  // loading only during their own turn. "failed" is truthy and so never counts as loading.
  const members = people?.map((person): FamilyHealthMember => {
    const status = assessments.data?.find(({ memberId }) => memberId === person.id);
    const summary = summaries[person.id];
    return {
      ...person,
      recordCount: filters.data?.find(({ id }) => id === person.id)?.count ?? 0,
      loading: !summary && (asked === person.id || (!!asked && summary === undefined)),
      failed: summary === "failed",
      healthSummary: summary && summary !== "failed" ? summary : undefined,
      hasAssessment: !!status?.hasAssessment,
      assessmentScore: status?.healthScore,
      lastAssessmentDate: status?.lastAssessmentDate,
    };
  });
  const reloadAll = () => Promise.all([family.reload(), assessments.reload(), reload()]);
  return { family: { ...family, data: family.data && members, reload: reloadAll }, assessments };
}
