import type { LabTestBooking, LabTestCatalogue, NewLabTestBooking, PrescriptionTestAnalysis } from "../lab";

export interface LabTestsApi {
  "GET /api/lab-tests/categories": { answer: { categories: LabTestCatalogue } };
  "POST /api/lab-tests/book": {
    body: NewLabTestBooking;
    answer: { booking: Pick<LabTestBooking, "bookingNumber" | "totalPrice"> };
  };
  /** Newest first. */
  "GET /api/lab-tests/bookings/:userId": { answer: { bookings: LabTestBooking[] } };
  /** The picture is a data URL. */
  "POST /api/pathology/analyze-prescription": {
    body: { prescription_image: string };
    answer: PrescriptionTestAnalysis;
  };
}
