import { HELPLINES } from "@/domain/helplines";
import type { Family } from "../family";

/** What helps in hard weeks. Who needs it may have no account. */
export const wellness: Family = (answer) => {
  answer("GET /api/wellness/helplines", { plain: true, open: true }, async () => ({ helplines: HELPLINES }));
};
