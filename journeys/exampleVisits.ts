/*
 * Books visits, care and stays for a patient straight through the backend and leaves the notes,
 * policy and plans that go with them. Where the backend has offers, they are fetched first and the
 * booking uses an id, day or price from the reply. Functions that return text give the query
 * string with which a page is opened. The counter behind freeTime is shared by the bookings made
 * in one process.
 */
import type { Page } from "@playwright/test";
import { doctorById } from "@/backend/places/doctors";
import type { DoctorAppointmentRequest } from "@/domain/appointment";
import type { AtHomeBookingRequest } from "@/domain/atHome";
import type { EHRCreateRequest } from "@/domain/consultation";
import { isThereOn } from "@/domain/doctor";
import type { HospitalAppointmentRequest } from "@/domain/hospital";
import type { InsurancePolicyAnalysis } from "@/domain/insurance";
import type { LabBookTestRequest } from "@/domain/lab";
import type { RecoveryRequest } from "@/domain/recovery";
import type { NewElectiveSurgeryBooking } from "@/domain/surgery";
import { earlyPriceOf, type Retreat } from "@/domain/wellness";
import type { Backend } from "./backend";
import { post } from "./people";
import { dayIn } from "./phone";

/**
 * Both the visit in bookVisits and the operation in bookSurgery are with this doctor.
 */
export const doctorId = "dr-kabir-malhan-110005";
export const consultantId = "consultant-gurleen-sohanpal";

/**
 * Lives as long as the module is loaded, so that later calls in the same process get later times.
 */
let visits = 0;
/** A doctor has a half hour for one patient only. */
const freeTime = () => {
  // Counts half hours from 9:00 and runs from 0 to 17, that is from 09:00 to 17:30. The first call
  // gives 5, which is 11:30, the second 6, which is 12:00. After 18 calls the times repeat.
  const half = (5 + visits++) % 18;
  return `${String(9 + (half >> 1)).padStart(2, "0")}:${half % 2 ? "30" : "00"}`;
};

const retreats = async (page: Page, { url }: Backend): Promise<Retreat[]> =>
  (await (await page.request.get(`${url}/api/wellness/retreats`)).json()).retreats;

/**
 * Takes the second retreat, while bookWellness books the first, so the page opened with this is
 * for another one. The list has to hold at least two.
 */
export const anyRetreat = async (page: Page, backend: Backend) =>
  `?id=${(await retreats(page, backend))[1]!.id}`;

/** A session with an expert, and a retreat for two. */
async function bookWellness(page: Page, backend: Backend) {
  const offers = `${backend.url}/api/wellness`;
  // The day and the time are taken from what the expert still has free: the first time on the
  // second day listed.
  const { free } = await (await page.request.get(`${offers}/consultants/${consultantId}`)).json();
  await post(page, `${offers}/consultants/${consultantId}/book`, {
    consultation_mode: "video",
    scheduled_date: free[1].date,
    scheduled_time: free[1].times[0],
    amount: 700,
  });
  const [retreat] = await retreats(page, backend);
  // The amount is for both guests. With a price of 10000 and an early price of 8000 it is 16000,
  // and without an early price 20000. The ?? falls back only when there is no early price, so an
  // early price of 0 would count.
  await post(page, `${offers}/retreats/${retreat!.id}/book`, {
    guests_count: 2,
    amount: 2 * (earlyPriceOf(retreat!) ?? retreat!.price),
  });
}

/** The next visit to a doctor, and a blood test tomorrow; a session with an expert, and a retreat. */
export async function bookVisits(page: Page, backend: Backend, { userId }: { userId: string }) {
  const { url } = backend;
  await bookWellness(page, backend);
  // The date is the first of the next four days on which the doctor is there. The exclamation mark
  // relies on one of them fitting, so a doctor with longer gaps would need more days to choose
  // from.
  const visit: DoctorAppointmentRequest = {
    patientId: userId,
    doctorId,
    doctorName: "Dr. Kabir Malhan",
    specialty: "Orthopedics",
    appointmentType: "in-person",
    date: [1, 2, 3, 4].map(dayIn).find((day) => isThereOn(day, doctorById(doctorId)))!,
    time: freeTime(),
    reason: "My knee hurts on stairs",
    notes: "",
    status: "pending",
    consultationFee: 0,
    amountPaid: 0,
    discountApplied: 0,
    pointsRedeemed: 0,
  };
  await post(page, `${url}/api/appointments/doctor`, visit);
  const found = await page.request.get(`${url}/api/labs/search/nearby?lat=28.63&lng=77.22&radius_km=25`);
  // The first verified lab within 25 km is booked. The search has to return at least one, because
  // its id and name go into the booking.
  const lab = (await found.json()).labs.find(({ isVerified }: { isVerified: boolean }) => isVerified);
  const test: LabBookTestRequest = {
    patientName: "Asha Rao",
    labId: lab.id,
    labName: lab.name,
    tests: [{ testId: "cbc", testName: "Complete Blood Count (CBC)", price: 0 }],
    collectionType: "center_visit",
    scheduledDate: dayIn(1),
    scheduledTimeSlot: "9:00 AM - 10:00 AM",
    totalAmount: 0,
  };
  await post(page, `${url}/api/labs/book-test`, test);
}

/** What a patient noted of a visit. */
export async function keepNotes(page: Page, { url }: Backend, { userId }: { userId: string }) {
  // There is no recording, so everything known of this visit stands in the written notes:
  // diagnosis, values, medicine and the next appointment.
  const notes: EHRCreateRequest = {
    consultation_id: "CONS-1",
    patient_id: userId,
    doctor_name: "Dr. Anita Rao",
    consultation_date: dayIn(0),
    audio_data: null,
    notes:
      "Diagnosis: high blood pressure. BP 150/95. Start Tab. Amlodipine 5 mg at night. Less salt. Come back in two weeks with the values from home.",
  };
  await post(page, `${url}/api/ehr/patient/create`, notes);
}

/** A policy whose paper was read. */
export async function takeInsurance(page: Page, { url }: Backend, { userId }: { userId: string }) {
  const provider = "Nilgagan General Insurance Company Limited";
  // The result of reading a paper is written straight into the profile, and no document is
  // uploaded. The same provider stands in the analysis and in the profile's own field, so the two
  // agree.
  const insuranceAnalysis: InsurancePolicyAnalysis = {
    provider,
    policyNumber: "HF/2026/004412",
    policyType: "Family Floater",
    sumInsured: "₹5,00,000",
    premium: "₹18,450",
    validTo: "31 Mar 2027",
    coverageDetails: ["In-patient hospitalisation is covered up to the sum insured."],
  };
  const data = { insuranceProvider: provider, insuranceAnalysis };
  await page.request.put(`${url}/api/customer/profile/${userId}`, { data });
}

/** An emergency for which a hospital expects the patient: from then on they are in its care. */
export async function goToHospital(
  page: Page,
  { url }: Backend,
  { userId, phone }: { userId: string; phone: string },
) {
  const [hospital] = await (await page.request.get(`${url}/api/hospital/all`)).json();
  // The emergency goes to the first hospital in the list. It names no date or time, and as no
  // points are used, the final amount equals the original one.
  const request: HospitalAppointmentRequest = {
    customerId: userId,
    customerPhone: phone,
    hospitalId: hospital._id,
    appointmentType: "emergency",
    department: "emergency",
    reason: "High fever for five days",
    preferredDate: "",
    preferredTime: "",
    isAutoCreated: false,
    pointsRedeemed: 0,
    pointsDiscount: 0,
    originalAmount: 1000,
    finalAmount: 1000,
  };
  await post(page, `${url}/api/appointments/create`, request);
}

/** A nurse who comes every other day, and a video consultation. */
export async function bookCareAtHome(page: Page, { url }: Backend) {
  // What both bookings share. Each visit spreads this first and then sets its own fields, which is
  // how the nurse's visit turns isRecurring to true. The date is turned around for this service:
  // 2027-01-15 becomes 15/01/2027.
  const care = {
    patientName: "Kamala Rao",
    patientPhone: "9810012345",
    patientAge: 71,
    patientGender: "Female",
    preferredDate: dayIn(1).split("-").reverse().join("/"),
    isRecurring: false,
    recurringFrequency: null,
    notes: "",
  } as const;
  const address = "Flat 4B, Sagar Apartments, 12 Tilak Marg, New Delhi 110001";
  // The nurse comes to the address, while the video consultation puts a description in its place.
  // The fields also differ by serviceType: careLevel for nursing, consultationType for the
  // consultation.
  const visits: AtHomeBookingRequest[] = [
    {
      ...care,
      serviceType: "nursing",
      careLevel: "Wound Dressing",
      address,
      preferredTime: "Morning (6 AM)",
      isRecurring: true,
      recurringFrequency: "alternate days",
    },
    {
      ...care,
      serviceType: "teleconsultation",
      consultationType: "Dermatologist",
      address: "Video Consultation",
      preferredTime: "5:00 PM - 7:00 PM",
    },
  ];
  // The bookings are sent one after the other, so they are made in the order of the list.
  for (const visit of visits) await post(page, `${url}/api/at-home-care/book`, visit);
}

/** A consultation about an operation. */
export async function bookSurgery(page: Page, { url }: Backend, { userId }: { userId: string }) {
  const request: NewElectiveSurgeryBooking = {
    user_id: userId,
    doctor_id: doctorId,
    surgery_type: "Orthopedic Surgeon",
    surgery_name: "Knee Replacement",
    patient_name: "Asha Rao",
    patient_phone: "9811122233",
    patient_city: "New Delhi",
    booking_for_self: true,
  };
  const { booking_id } = await post(page, `${url}/api/elective-surgery/book`, request);
  // The id is known only from the reply, so it is handed on for opening the page of this booking.
  return `?bookingId=${booking_id}`;
}

/** The plan of a patient who has come home. */
export async function recover(page: Page, { url }: Backend, { userId }: { userId: string }) {
  // Each medicine is a bare name with its dosage, frequency and duration left empty, as when a
  // patient knows only what they take.
  const request: RecoveryRequest = {
    user_id: userId,
    condition: "Knee Replacement",
    hospital_name: "Nimbara General Hospital",
    diagnosis: "Osteoarthritis",
    medications: ["Paracetamol", "Blood thinner"].map((name) => ({
      name,
      dosage: "",
      frequency: "",
      duration: "",
    })),
    follow_up_instructions: "Come for the stitches on day 14",
  };
  await post(page, `${url}/api/post-discharge/generate-plan`, request);
}
