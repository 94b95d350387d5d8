import type { AccountDeletionRequest } from "@/domain/account";
import { ask, type RequestError } from "@/platform/request";

/** Whose deletion was sent without an answer: it may have been carried out all the same. */
let unanswered: string | undefined;

export const deleteAccount = async (request: AccountDeletionRequest) => {
  try {
    return await ask("POST /api/account/delete", { body: request });
  } catch (error) {
    const { kind, status } = error as RequestError;
    // The session has ended together with the account.
    if (kind === "signedOut" && unanswered === request.userId) return { success: true };
    if (!status) unanswered = request.userId;
    throw error;
  }
};

export const requestExport = (userId: string) => ask("POST /api/account/export-data", { body: { userId } });
