import { z } from "zod";
import { FAMILY_RELATIONSHIPS, type FamilyHistoryMember } from "@/domain/familyHistory";
import type { EndpointFamily } from "../endpoint";
import { id, looseObject } from "../http/requests";
import { geneticRisksOf } from "../knowledge/person/inherited";

const short = z.string().max(200);

const condition = looseObject({
  id: short.min(1),
  name: short,
  icon: short,
  category: short.optional(),
  isCustom: z.literal(true).optional(),
  ageOfOnset: short,
});

const relative = looseObject({
  name: short,
  dateOfBirth: short,
  relationship: z.enum(FAMILY_RELATIONSHIPS.map(({ id }) => id)),
  isAlive: z.boolean().optional(),
  causeOfDeath: short.optional(),
  conditions: z.array(condition).max(200),
  id: short.min(1),
});

const history = z.object({
  userId: id,
  familyMembers: z.array(relative).max(100, "You can keep up to 100 relatives here."),
});

const asked = z.object({ user_id: id });

/** How a family is doing, and what runs in it. */
export const family: EndpointFamily = (answer, context) => {
  const { assessments, dependents, familyHistory, health, healthAlerts, score } = context;
  score.raisedBy("familyHistory", (userId) => familyHistory.of(userId).length > 0);

  answer("GET /api/customer/dependents/:userId", { plain: true }, async ({ user }) => ({
    dependents: dependents.of(user._id).map(({ _id, fullName, relationship, age, gender }) => ({
      id: _id,
      name: fullName,
      relation: relationship || undefined,
      age: age ?? undefined,
      gender: gender || undefined,
    })),
  }));

  answer("GET /api/health/family-assessments/:userId", {}, async ({ user }) => ({
    familyAssessments: health.family(user._id).map(({ id: memberId }) => {
      const report = assessments.reportOf(user._id, memberId);
      return report
        ? {
            memberId,
            hasAssessment: true,
            healthScore: report.result.overallScore,
            riskLevel: health.of(user._id, memberId)?.summary?.riskLevel,
            lastAssessmentDate: report.createdAt,
          }
        : { memberId, hasAssessment: false };
    }),
  }));

  answer("POST /api/health/alerts/generate/:userId", {}, async ({ user }) => healthAlerts.look(user._id));

  answer("GET /api/health/alerts/:userId", {}, async ({ user }) => {
    const alerts = healthAlerts.of(user._id);
    return { alerts, unreadCount: alerts.filter(({ isRead }) => !isRead).length };
  });

  answer("PUT /api/health/alerts/:alertId/read", { query: asked }, async ({ user, params }) =>
    healthAlerts.read(user._id, params.alertId),
  );

  answer("PUT /api/health/alerts/:alertId/dismiss", { query: asked }, async ({ user, params }) =>
    healthAlerts.dismiss(user._id, params.alertId),
  );

  answer("GET /api/health/family-history/:userId", {}, async ({ user }) => {
    const familyMembers = familyHistory.of(user._id);
    return { familyMembers, geneticRiskFactors: geneticRisksOf(familyMembers) };
  });

  answer("POST /api/health/family-history", { body: history }, async ({ user, body }) => {
    const before = score.of(user._id).score;
    const familyMembers: FamilyHistoryMember[] = body.familyMembers;
    familyHistory.save(user._id, familyMembers);
    return {
      geneticRiskFactors: geneticRisksOf(familyMembers),
      healthScorePoints: Math.max(0, score.of(user._id).score - before),
    };
  });
};
