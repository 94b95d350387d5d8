import type { Paper } from "../paper";

export interface FilesApi {
  /** The file itself. Its address comes with the record that it belongs to. */
  "GET /api/files/:fileId": { answer: unknown; plain: true };
  /** A PDF as Base64, for browsers, which cannot make one. */
  "POST /api/files/pdf": { body: Paper; answer: { file_data: string } };
}
