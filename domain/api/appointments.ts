import type { DoctorAppointmentRequest, DoctorBooking } from "../appointment";

export interface AppointmentsApi {
  "POST /api/appointments/doctor": {
    body: DoctorAppointmentRequest;
    answer: { appointmentId: string; tokenNumber: number };
    plain: true;
  };
  /** Newest first; video visits stand among them. */
  "GET /api/patient/:userId/all-bookings": { answer: { doctorBookings: DoctorBooking[] } };
}
