import type { AccountDeletionRequest } from "@/domain/account";
import { post, type Reply, type RequestError } from "@/platform/request";

/** Whose deletion was sent without an answer: it may have been carried out all the same. */
let unanswered: string | undefined;

export const deleteAccount = async (request: AccountDeletionRequest): Promise<Reply> => {
  try {
    return await post<Reply>("/api/account/delete", request);
  } catch (error) {
    const { kind, status } = error as RequestError;
    // The session has ended together with the account.
    if (kind === "signedOut" && unanswered === request.userId) return { success: true };
    if (!status) unanswered = request.userId;
    throw error;
  }
};

export const requestExport = (userId: string) => post<Reply>("/api/account/export-data", { userId });
