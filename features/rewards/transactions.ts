import type { PointsTransaction } from "@/domain/rewards";

const ICONS: Readonly<Record<string, [icon: string, tint: string]>> = {
  earned: ["➕", "#22C55E20"],
  redeemed: ["➖", "#EF444420"],
  referral: ["👥", "#8B5CF620"],
  bonus: ["🎁", "#F59E0B20"],
};

export const getTransactionIcon = (type: PointsTransaction["type"]) => ICONS[type] ?? ["⚪", "#6B728020"];
