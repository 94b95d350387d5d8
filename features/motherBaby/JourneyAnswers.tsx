/*
 * Draws the questions that belong to one type of journey. It keeps no state of its own: values are
 * read from the form, and each edit goes up through onChange as an object with just the changed
 * answer, which CreateJourney merges and from which it may work out the due date. Pieces needed by
 * more than one type are prepared first, and the branches at the end pick from them.
 */
import { dayOf } from "@/domain/date";
import { calculateDueDate, isPossibleWeek, weeksSince } from "@/domain/journey";
import type { JourneyType } from "@/domain/motherBaby";
import { Card } from "@/widgets/kit/Card";
import { DateField } from "@/widgets/kit/DateField";
import { Emphasised } from "@/widgets/kit/Emphasised";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { OrLine } from "@/widgets/kit/OrLine";
import { Text } from "@/widgets/kit/Text";
import { Tiles } from "@/widgets/kit/Tiles";
import type { Check } from "@/widgets/kit/useCheck";
import type { JourneyForm } from "./journeyTypes";

interface Props {
  type: JourneyType;
  form: JourneyForm;
  /**
   * Takes the changed answers alone, not the whole form. The receiver has to merge them, or the
   * other answers would be lost.
   */
  onChange: (answers: JourneyForm) => void;
  check: Check<"pregnancy" | "birth">;
}

const GENDERS = [
  { id: "male", icon: "👦", label: "Boy", hue: "#E91E63" },
  { id: "female", icon: "👧", label: "Girl", hue: "#E91E63" },
] as const;

/** What is asked for each type of journey. */
export function JourneyAnswers({ type, form, onChange, check }: Props) {
  const today = dayOf(new Date());
  const { lmp_date = "", due_date = "" } = form;
  // Both dates have to be filled before weeks are counted. Otherwise -1 stands for no week, and
  // isPossibleWeek decides below whether the notice is drawn.
  const week = lmp_date && due_date ? weeksSince(lmp_date, today) : -1;

  // A plain function that returns an element, not a component. A component defined in here would
  // be a new type at every render, and React would mount the input afresh and drop its focus while
  // the user types. The name becomes the key of the answer, as in { hospital_name: "..." }.
  const field = (name: keyof JourneyForm, label: string, placeholder: string) => (
    <Field
      label={label}
      placeholder={placeholder}
      maxLength={200}
      value={form[name] ?? ""}
      onChange={(text) => onChange({ [name]: text })}
    />
  );
  const provider = (doctor: string) => (
    <>
      {field("hospital_name", "Hospital / Clinic Name", "e.g., Amaltara Hospital")}
      {field("obgyn_name", doctor, "e.g., Dr. Meera Nair")}
    </>
  );
  // Shared by baby_tracking, where the date is required, and postpartum, where it is optional and
  // the hint says what happens without it. A birth cannot be dated after today.
  const birth = (
    <DateField
      {...check.at("birth")}
      label="Date of Birth"
      required={type === "baby_tracking"}
      hint={type === "postpartum" ? "Of your baby. Without it, your recovery counts from today." : undefined}
      max={today}
      value={form.baby_dob ?? ""}
      onChange={(baby_dob) => onChange({ baby_dob })}
    />
  );

  // The check for a pregnancy is attached to the period field, although a due date alone satisfies
  // it too. The hint under the due date appears when both dates are there and the due date is not
  // the one calculated from the period.
  if (type === "pregnancy")
    return (
      <>
        <Card title="📅 Important Dates">
          <DateField
            {...check.at("pregnancy")}
            label="Last Menstrual Period (LMP)"
            hint="The first day of your last period"
            max={today}
            value={lmp_date}
            onChange={(day) => onChange({ lmp_date: day })}
          />
          <OrLine />
          {/* It may have passed. The backend tells whoever is long past it to go to a hospital. */}
          <DateField
            label="Expected Due Date"
            hint={
              lmp_date && due_date && due_date !== calculateDueDate(lmp_date)
                ? "Your weeks are counted from this date, as doctors do after a scan."
                : undefined
            }
            value={due_date}
            onChange={(day) => onChange({ due_date: day })}
          />
          {isPossibleWeek(week) ? (
            <Notice
              text={
                <Emphasised text={`✨ Based on your LMP, you're approximately *${week} weeks* pregnant`} />
              }
            />
          ) : null}
        </Card>
        <Card title="🏥 Healthcare Provider (Optional)">{provider("OB-GYN Name")}</Card>
      </>
    );
  if (type === "baby_tracking")
    return (
      <>
        <Card title="👶 Baby Details">
          {field("baby_name", "Baby's Name (Optional)", "Enter baby's name")}
          {birth}
          <Tiles
            label="Gender"
            options={GENDERS}
            value={form.baby_gender}
            onChange={(baby_gender) => onChange({ baby_gender })}
          />
        </Card>
        <Card title="👨‍⚕️ Pediatrician (Optional)">
          {field("pediatrician_name", "Pediatrician Name", "e.g., Dr. Rohan Iyer")}
        </Card>
      </>
    );
  if (type === "postpartum") return <Card title="👶 Your Baby (Optional)">{birth}</Card>;
  // Whatever type is left gets the provider fields alone, and none of them is checked.
  return (
    <Card title="🏥 Healthcare Provider (Optional)">
      <Text kind="small" tone="dim">
        You can add your healthcare provider details now or later.
      </Text>
      {provider("Gynecologist Name")}
    </Card>
  );
}
