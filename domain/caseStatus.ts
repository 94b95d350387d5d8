/** The steps that a case is shown in, in order. */
export const STATUS_STEPS = [
  { key: "CREATED", label: "SOS Triggered", icon: "🆘", minutes: undefined },
  { key: "HOSPITALS_ALERTED", label: "Hospitals Alerted", icon: "🏥", minutes: undefined },
  { key: "HOSPITAL_ACCEPTED", label: "Hospital Accepted", icon: "✅", minutes: 15 },
  { key: "PARAMEDIC_ASSIGNED", label: "Paramedic Assigned", icon: "👨‍⚕️", minutes: 15 },
  { key: "PARAMEDIC_EN_ROUTE", label: "Paramedic En Route", icon: "🏃", minutes: 10 },
  { key: "PARAMEDIC_ON_SCENE", label: "Paramedic On Scene", icon: "📍", minutes: 0 },
  { key: "COMPLETED", label: "Resolved", icon: "✅", minutes: 0 },
] as const;

type StepKey = (typeof STATUS_STEPS)[number]["key"];

/** Where each status of the backend stands. Statuses that are not here, "CANCELLED" among them, have no step. */
export const STATUS_TO_STEP: Readonly<Record<string, StepKey>> = {
  CREATED: "CREATED",
  PENDING: "CREATED",
  NO_NEARBY_HOSPITALS: "CREATED",
  ADMIN_ESCALATED: "CREATED",
  HOSPITALS_ALERTED: "HOSPITALS_ALERTED",
  HOSPITAL_ACCEPTED: "HOSPITAL_ACCEPTED",
  PARAMEDIC_ASSIGNED: "PARAMEDIC_ASSIGNED",
  PARAMEDIC_EN_ROUTE: "PARAMEDIC_EN_ROUTE",
  ON_THE_WAY: "PARAMEDIC_EN_ROUTE",
  PARAMEDIC_ON_SCENE: "PARAMEDIC_ON_SCENE",
  REACHED: "PARAMEDIC_ON_SCENE",
  ON_SCENE: "PARAMEDIC_ON_SCENE",
  // An ambulance is sent after the paramedic on scene has found the patient critical.
  AMBULANCE_DISPATCHED: "PARAMEDIC_ON_SCENE",
  AMBULANCE_EN_ROUTE: "PARAMEDIC_ON_SCENE",
  LOCATION_REACHED: "PARAMEDIC_ON_SCENE",
  // The case goes on at the hospital although the last step is reached.
  HOSPITAL_ARRIVED: "COMPLETED",
  EN_ROUTE_TO_HOSPITAL: "COMPLETED",
  COMPLETED: "COMPLETED",
};

const stepOf = (status: string) =>
  Object.hasOwn(STATUS_TO_STEP, status)
    ? STATUS_STEPS.find((step) => step.key === STATUS_TO_STEP[status])
    : undefined;

/** 0 to 6; a status without a step counts as the first. */
export const getStatusIndex = (status: string) => {
  const step = stepOf(status);
  return step ? STATUS_STEPS.indexOf(step) : 0;
};

export const statusWords = (status: string) => status.replaceAll("_", " ");

export const statusLabel = (status: string) => stepOf(status)?.label ?? statusWords(status);

/** Helpers have come to the patient. */
export const isReached = (status: string) => getStatusIndex(status) >= getStatusIndex("PARAMEDIC_ON_SCENE");

export const isActiveCase = (status: string) => status !== "COMPLETED" && status !== "CANCELLED";

/** Minutes, for when nobody gives a better estimate. */
export const defaultEta = (status: string): number | undefined => stepOf(status)?.minutes;

export const statusTone = (status: string) => {
  if (status === "COMPLETED") return "good";
  if (status === "CANCELLED") return "emergency";
  return status === "CREATED" ? "care" : "action";
};
