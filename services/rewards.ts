import type {
  PointsAwardRequest,
  PointsAwardResult,
  PointsBalance,
  PointsDiscountQuote,
  PointsRedeemRequest,
  PointsRedeemResult,
} from "@/domain/rewards";
import { config } from "@/platform/config";
import { detailOf, get, path, post, type Reply } from "@/platform/request";

export const rewardsAddress = (address: string) => `${config.rewardsUrl}/api/rewards/${address}`;

/** Points are never worth a failed booking: each of these calls ends quietly, whatever happens. */

export async function awardPointsForBooking(request: PointsAwardRequest): Promise<PointsAwardResult> {
  const nothing = { success: false, pointsEarned: 0, newBalance: 0 };
  const description = request.description || `Earned from ${request.bookingType} booking`;
  try {
    const reply = await post<Reply<PointsAwardResult>>(rewardsAddress("earn"), { ...request, description });
    if (!reply?.success) return { ...nothing, message: "Failed to award points" };
    const { pointsEarned = 0, newBalance = 0, message = "" } = reply;
    console.log(`[Rewards] Awarded ${pointsEarned} points for ${request.bookingType} booking`);
    return { success: true, pointsEarned, newBalance, message };
  } catch (error) {
    console.error("[Rewards] Error awarding points:", error);
    return { ...nothing, message: "Error awarding points" };
  }
}

export async function redeemPoints(request: PointsRedeemRequest): Promise<PointsRedeemResult> {
  const nothing = { success: false, pointsRedeemed: 0, discountAmount: 0, newBalance: 0 };
  try {
    const reply = await post<Reply<PointsRedeemResult>>(rewardsAddress("redeem"), request);
    if (!reply?.success) return { ...nothing, message: reply?.detail || "Failed to redeem points" };
    const { pointsRedeemed = 0, discountAmount = 0, newBalance = 0, message = "" } = reply;
    console.log(`[Rewards] Redeemed ${pointsRedeemed} points for ₹${discountAmount} discount`);
    return { success: true, pointsRedeemed, discountAmount, newBalance, message };
  } catch (error) {
    console.error("[Rewards] Error redeeming points:", error);
    return { ...nothing, message: detailOf(error, "Error redeeming points") };
  }
}

export async function getPointsBalance(userId: string): Promise<PointsBalance | null> {
  try {
    const address = rewardsAddress(path`balance/${userId}`);
    const reply = await get<Reply<{ balance: PointsBalance }>>(address);
    return (reply?.success && reply.balance) || null;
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
    const address = rewardsAddress(path`calculate-discount/${userId}`);
    const query = { booking_amount: bookingAmount };
    const reply = await get<Reply<PointsDiscountQuote>>(address, { query });
    if (!reply?.success) return null;
    const { availablePoints = 0, maxDiscount = 0, pointsForMaxDiscount = 0 } = reply;
    return { availablePoints, maxDiscount, pointsForMaxDiscount };
  } catch (error) {
    console.error("[Rewards] Error calculating discount:", error);
    return null;
  }
}

export async function awardAssessmentBonus(userId: string): Promise<boolean> {
  try {
    const address = rewardsAddress(path`bonus/${userId}`);
    const query = { points: 10, reason: "Completed health assessment" };
    const reply = await post<Reply>(address, undefined, { query });
    return reply?.success ?? false;
  } catch (error) {
    console.error("[Rewards] Error awarding assessment bonus:", error);
    return false;
  }
}
