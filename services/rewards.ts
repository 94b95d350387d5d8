import type {
  PointsAwardRequest,
  PointsAwardResult,
  PointsBalance,
  PointsDiscountQuote,
  PointsRedeemRequest,
  PointsRedeemResult,
} from "@/domain/rewards";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";

type Outcome<Result> = Result & { success: boolean };

/** Points are never worth a failed booking: each of these calls ends quietly, whatever happens. */

export async function awardPointsForBooking(
  request: PointsAwardRequest,
): Promise<Outcome<PointsAwardResult>> {
  const description = request.description || `Earned from ${request.bookingType} booking`;
  try {
    const result = await ask("POST /api/rewards/earn", { body: { ...request, description } });
    console.log(`[Rewards] Awarded ${result.pointsEarned} points for ${request.bookingType} booking`);
    return { success: true, ...result };
  } catch (error) {
    console.error("[Rewards] Error awarding points:", error);
    const message = isUnsuccessful(error) ? "Failed to award points" : "Error awarding points";
    return { success: false, pointsEarned: 0, newBalance: 0, message };
  }
}

export async function redeemPoints(request: PointsRedeemRequest): Promise<Outcome<PointsRedeemResult>> {
  try {
    const result = await ask("POST /api/rewards/redeem", { body: request });
    console.log(`[Rewards] Redeemed ${result.pointsRedeemed} points for ₹${result.discountAmount} discount`);
    return { success: true, ...result };
  } catch (error) {
    console.error("[Rewards] Error redeeming points:", error);
    const otherwise = isUnsuccessful(error) ? "Failed to redeem points" : "Error redeeming points";
    const message = detailOf(error, otherwise);
    return { success: false, pointsRedeemed: 0, discountAmount: 0, newBalance: 0, message };
  }
}

export async function getPointsBalance(userId: string): Promise<PointsBalance | null> {
  try {
    return (await ask("GET /api/rewards/balance/:userId", { userId })).balance;
  } catch (error) {
    console.error("[Rewards] Error getting balance:", error);
    return null;
  }
}

export async function calculateAvailableDiscount(
  userId: string,
  bookingAmount: number,
): Promise<PointsDiscountQuote | null> {
  try {
    const query = { booking_amount: bookingAmount };
    return await ask("GET /api/rewards/calculate-discount/:userId", { userId, query });
  } catch (error) {
    console.error("[Rewards] Error calculating discount:", error);
    return null;
  }
}

export async function awardAssessmentBonus(userId: string): Promise<boolean> {
  try {
    const query = { points: 10, reason: "Completed health assessment" };
    await ask("POST /api/rewards/bonus/:userId", { userId, query });
    return true;
  } catch (error) {
    console.error("[Rewards] Error awarding assessment bonus:", error);
    return false;
  }
}
