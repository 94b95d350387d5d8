import { router } from "expo-router";
import { useState } from "react";
import type { NewElectiveSurgeryBooking, SurgeonProfile } from "@/domain/surgery";
import { ask, detailOf, isUnsuccessful, withReason } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";

interface Subject {
  /** The practitioner who is looked for. */
  specialty?: string;
  surgeryType?: string;
  diagnosedCondition?: string;
}

/** Asks a surgeon for a free consultation. What was typed stays from one surgeon to the next. */
export function useConsultation(
  { specialty, surgeryType, diagnosedCondition }: Subject,
  closeProfile: () => void,
) {
  const userId = useUserId();
  const [patient, setPatient] = useState({ name: "", phone: "", city: "" });
  const { busy, send, keyFor, isShown } = useWork();

  const submitBooking = async ({ id, name, specialty: practised }: SurgeonProfile) => {
    const body: NewElectiveSurgeryBooking = {
      user_id: userId ?? "guest",
      doctor_id: id,
      surgery_type: specialty || "General",
      surgery_name: surgeryType || diagnosedCondition || practised || "Consultation",
      patient_name: patient.name,
      patient_phone: patient.phone,
      patient_city: patient.city,
      booking_for_self: true,
    };
    const leadTo = (pathname: string, params: Record<string, string>) => {
      if (!isShown()) return;
      closeProfile();
      router.push({ pathname, params });
    };
    const lead = (error: unknown) => {
      if (isUnsuccessful(error))
        return detailOf(error, "The consultation could not be booked. Please try again.");
      leadTo("/main/book-appointment", { doctorId: id });
      return withReason(
        `The free consultation could not be booked. Here you can book a visit to ${name} at the usual fee. Or go back and try again: what you typed is still there.`,
        error,
      );
    };
    await send(
      async () => {
        const { booking_id } = await ask("POST /api/elective-surgery/book", { body, key: keyFor(body) });
        const params = { bookingId: booking_id, doctorName: name, surgeryType: surgeryType || practised };
        leadTo("/main/surgery-booking-success", params);
      },
      lead,
      "Booking error:",
      "Booking Error",
    );
  };
  return { patient, setPatient, busy, submitBooking };
}

export type Consultation = ReturnType<typeof useConsultation>;
