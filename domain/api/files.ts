export interface FilesApi {
  /** The file itself. Its address comes with the record that it belongs to. */
  "GET /api/files/:fileId": { answer: unknown; plain: true };
}
