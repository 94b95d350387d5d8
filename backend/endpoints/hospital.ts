import type { Family } from "../family";

/** What hospitals know of their patients, and what they offer. */
export const hospital: Family = (answer, { admissions }) => {
  answer("GET /api/hospital-mgmt/patient/:userId/active-admission", {}, async ({ user }) =>
    admissions.of(user._id),
  );
};
