import type {
  ElectiveSurgeryBooking,
  ElectiveSurgeryStatus,
  NewElectiveSurgeryBooking,
  SurgeonProfile,
  SurgeryJourneyStep,
} from "../surgery";

export interface SurgeryApi {
  /** Without a specialty: all surgeons. */
  "GET /api/doctors/search": {
    query: { specialty?: string; limit: number };
    plain: true;
    answer: { doctors: SurgeonProfile[] };
  };
  "POST /api/elective-surgery/book": { body: NewElectiveSurgeryBooking; answer: { booking_id: string } };
  "GET /api/elective-surgery/booking/:bookingId": {
    answer: { booking: ElectiveSurgeryBooking; timeline: SurgeryJourneyStep[] };
  };
  "GET /api/elective-surgery/care-hub-status/:userId": { plain: true; answer: ElectiveSurgeryStatus };
}
