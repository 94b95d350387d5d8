import type { AccountDeletionRequest } from "@/domain/account";
import { post } from "@/platform/request";

type Reply = { success?: boolean; message?: string } | undefined;

export const deleteAccount = (request: AccountDeletionRequest) => post<Reply>("/api/account/delete", request);

export const requestExport = (userId: string) => post<Reply>("/api/account/export-data", { userId });
