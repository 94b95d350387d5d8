import type { RecoveryPlan } from "@/domain/recovery";
import type { ElectiveSurgeryStatus } from "@/domain/surgery";
import { ask, call } from "@/platform/request";

export interface Recovery {
  plan?: RecoveryPlan;
  /** Where there is no plan yet: the surgery after which one is needed. */
  pending?: ElectiveSurgeryStatus["pending_recovery"];
}

export async function loadPlan(userId: string): Promise<Recovery> {
  const found = await ask("GET /api/post-discharge/plan/:userId", { userId });
  if (found.has_active_plan) return { plan: found.plan };
  // It only spares some typing.
  const status = await call("GET /api/elective-surgery/care-hub-status/:userId", { userId }).catch(
    () => null,
  );
  return { pending: status?.needs_recovery_plan ? status.pending_recovery : undefined };
}
