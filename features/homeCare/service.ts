import type { AtHomeBookingRequest } from "@/domain/atHome";
import type { NamedOption, Option } from "@/widgets/kit/option";

/** Something that can be booked: one card of a catalogue. */
export interface AtHomeServiceOption {
  id: string;
  name: string;
  /** Whole rupees; shown, and charged nowhere. */
  price: number;
  icon?: string;
  description: string;
  /** What the price covers. */
  duration?: string;
  /** How many sessions are usual. */
  sessions?: string;
}

/** What is typed and chosen, as it stands in the form. */
export const EMPTY_FORM = {
  patientName: "",
  patientPhone: "",
  patientAge: "",
  patientGender: "" as AtHomeBookingRequest["patientGender"],
  address: "",
  preferredDate: "",
  preferredTime: "",
  isRecurring: false,
  recurringFrequency: "",
  recurringEndDate: "",
  notes: "",

  // Each kind of care asks for some of these.
  patientCondition: "",
  careLevel: "",
  conditionType: "",
  painLevel: "",
  mobility: "",
  sessionMode: "in-person",
  primaryConcern: "",
  previousTherapy: "",
  diagnosis: "",
  hospitalName: "",
  doctorName: "",
  symptoms: "",
};
export type AtHomeBookingForm = typeof EMPTY_FORM;

/** Sets some fields of the form. */
export type Change = (changes: Partial<AtHomeBookingForm>) => void;

/** Asked by one kind of care alone. What is typed is long, unless it is a `line`. */
export interface Question {
  field: Exclude<keyof AtHomeBookingForm, "isRecurring" | "patientGender">;
  label: string;
  placeholder?: string;
  /** Bears a red mark. */
  required?: boolean;
  line?: boolean;
  /** Chosen, not typed. */
  options?: readonly string[];
  /** From 1 to 10. */
  rating?: boolean;
}

/** One kind of care: its page, its catalogue, and what its form asks and sends. */
export interface AtHomeService {
  serviceType: AtHomeBookingRequest["serviceType"];
  /** The page that is shown where it is not offered. */
  comingSoon: string;

  title: string;
  hero: { icon: string; title: string; text: string };
  benefits: readonly (readonly [icon: string, text: string])[];
  catalogueTitle: string;
  options: readonly AtHomeServiceOption[];
  /** The price on a card. */
  badge?: (price: number) => string;
  /** What a tap on a card does. */
  cardFooter?: string;
  info?: { title: string; lines?: readonly string[]; steps?: readonly string[] };

  formTitle: string;
  /** The icon of what was chosen, where the catalogue has none. */
  icon?: string;
  priceLine: (option: AtHomeServiceOption) => string;
  /** Where a therapist may come or call: asked first. */
  modes?: readonly (NamedOption & { subtitle: string })[];
  /** To be known before anything is filled in. */
  before?: string;
  genders: readonly Option<Exclude<AtHomeBookingForm["patientGender"], "">>[];
  isAgeMarked?: boolean;
  questions?: readonly Question[];
  /** More of them, in a part of their own. */
  more?: { title: string; questions: readonly Question[] };
  /** Where somebody comes to. */
  place?: { title: string; placeholder: string; missing?: string };
  schedule: {
    title: string;
    date: string;
    placeholder?: string;
    /** None where somebody calls to find a time. */
    times?: readonly string[];
    recurring?: {
      text: (option: AtHomeServiceOption) => string;
      frequencies: readonly string[];
      hasEnd?: boolean;
    };
    questions?: readonly Question[];
  };
  /** Said before the price. */
  after?: string;
  notes?: { label: string; placeholder: string };
  prices: (option: AtHomeServiceOption) => {
    lines: readonly { label: string; value: string }[];
    total?: { label: string; value: string };
    note?: string;
  };
  confirm?: string;
  /** Must be filled in besides what every booking needs. */
  needed?: Question["field"];

  /** What is sent in a way of its own: the name of what was chosen, and the answers that have no field. */
  asked: (form: AtHomeBookingForm, name: string) => Partial<AtHomeBookingRequest> & { notes: string };
  /** Said once it is booked. `sent` is what the request held. */
  booked: (
    name: string,
    bookingId: string,
    sent: AtHomeBookingRequest,
  ) => { title?: string; lines: readonly string[] };
}

/** A text of several lines. */
export const lined = (...lines: readonly string[]) => lines.join("\n");
