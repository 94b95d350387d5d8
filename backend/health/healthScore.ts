import {
  type Achievements,
  CAPABILITIES,
  type HealthScore,
  type Nudge,
  type ScoreKey,
} from "@/domain/healthScore";
import { ageOf, type CustomerProfile, contactsOf, fullNameOf, medicalOf } from "@/domain/profile";
import { type Clock, dayInIndia } from "../clock";
import type { People } from "../people/people";
import type { DailyLogs } from "./dailyLogs";
import { badges, type Deeds, HELPERS_KNOW, parts, tiers } from "./healthScoreParts";

/** How much of a part a person has done: all of it, nothing, or a share between 0 and 1. */
type Fact = (userId: string, profile: CustomerProfile) => boolean | number;

const max = 100 / parts.length;
const fullCheckIns = 5;
const urgency: Nudge["priority"][] = ["critical", "high", "medium", "low"];

/** What a paramedic asks for first. An empty list is an answer too. */
const tellsHelpers = (profile: CustomerProfile) => {
  const { conditions, allergies, medications } = profile.medicalInfo ?? {};
  const { bloodGroup } = medicalOf(profile);
  return !!(bloodGroup && conditions && allergies && medications && contactsOf(profile).length);
};

const shareOf = (...answers: unknown[]) => answers.filter(Boolean).length / answers.length;

/** The health score. All that speaks of it, from the gates to the badges, is worked out here. */
export function createScore(people: People, dailyLogs: DailyLogs, clock: Clock) {
  const facts = new Map<ScoreKey, Fact[]>(parts.map(({ key }) => [key, []]));
  const begun = new Map<ScoreKey, (userId: string) => boolean>();

  const score = {
    /**
     * Each area says itself what completes a part of the score; the best of several facts counts:
     *
     *     score.raisedBy("medications", (userId) => medicines.count(userId) > 0);
     */
    raisedBy: (key: ScoreKey, fact: Fact) => void facts.get(key)!.push(fact),

    /** For a part that takes several days: who has done today's share is told so, and not asked again. */
    begunWhen: (key: ScoreKey, isBegun: (userId: string) => boolean) => void begun.set(key, isBegun),

    of(userId: string): HealthScore {
      const profile = people.profile(userId) ?? {};
      const breakdown = parts.map(({ key, icon, label, description }) => {
        const done = Math.max(0, ...facts.get(key)!.map((fact) => Number(fact(userId, profile))));
        const earned = Math.floor(Math.min(1, done) * max);
        return { key, icon, label, description, score: earned, max, complete: earned === max };
      });
      const total = breakdown.reduce((sum, part) => sum + part.score, 0);
      const { from: _, ...tier } = tiers.find(({ from }) => total >= from)!;
      if (tier.name === tiers[0]!.name && tellsHelpers(profile)) tier.message = HELPERS_KNOW;
      return {
        score: total,
        tier,
        streak: dailyLogs.streak(userId, clock.now()),
        nextUnlock: CAPABILITIES.find((capability) => capability.score > total),
        breakdown,
        unlockedCapabilities: CAPABILITIES.filter((capability) => capability.score <= total),
      };
    },

    /** One suggestion for each part that is not complete: the most points first, then the most urgent. */
    nudges: (userId: string): Nudge[] =>
      score
        .of(userId)
        .breakdown.filter((part) => !part.complete)
        .map(({ key, icon, score }) => {
          const { nudge, begun: wait } = parts.find((part) => part.key === key)!;
          const done = wait && begun.get(key)?.(userId) ? { ...wait, points: 0 } : undefined;
          return { id: key, icon, points: max - score, ...nudge, ...done };
        })
        .sort((a, b) => b.points - a.points || urgency.indexOf(a.priority) - urgency.indexOf(b.priority)),

    achievements(userId: string): Achievements {
      const { score: total, breakdown } = score.of(userId);
      const deeds: Deeds = {
        checkIns: dailyLogs.count(userId),
        contacts: contactsOf(people.profile(userId)).length,
        completeParts: breakdown.filter((part) => part.complete).length,
        score: total,
      };
      const earned = badges.filter(({ counts, target }) => deeds[counts] >= target);
      const locked = badges.filter((badge) => !earned.includes(badge));
      return {
        earned: earned.map(({ id, icon, name, description }) => ({ id, icon, name, description })),
        locked: locked.map(({ id, name, counts, target }) => ({ id, name, progress: deeds[counts], target })),
      };
    },
  };

  score.raisedBy("basicProfile", (_, profile) =>
    shareOf(fullNameOf(profile), ageOf(profile.basicInfo) !== undefined, profile.basicInfo?.gender),
  );
  score.raisedBy("bodyMetrics", (_, { basicInfo }) => shareOf(basicInfo?.height, basicInfo?.weight));
  // An empty list is an answer too: a healthy person saved the profile with nothing to tell.
  score.raisedBy("medicalConditions", (_, { medicalInfo }) => !!medicalInfo?.conditions);
  score.raisedBy("medications", (_, { medicalInfo }) => !!medicalInfo?.medications);
  score.raisedBy("emergencyProfile", (_, profile) => contactsOf(profile).length > 0);
  // Days count, not the streak: a missed day must not lock what was open.
  score.raisedBy("checkInStreak", (userId) => dailyLogs.count(userId) / fullCheckIns);
  score.begunWhen("checkInStreak", (userId) => dailyLogs.of(userId, 1)[0]?.date === dayInIndia(clock.now()));
  return score;
}
