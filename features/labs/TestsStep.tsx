/*
 * Shows a lab's tests as cards to tick, with a running total, and leads on to the patient details.
 * Ticks change only the ids in the shared draft; the chosen rows and their prices are derived from
 * it. Before going on, the basket is checked against the way of collection, since some tests
 * cannot be done at home.
 */
import { labPrice, type RateCardEntry } from "@/domain/lab";
import { showAlert } from "@/platform/alert";
import { Badge } from "@/widgets/kit/Badge";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Failed } from "@/widgets/kit/States";
import { TickCard } from "@/widgets/kit/TickCard";
import { TotalBar } from "@/widgets/kit/TotalBar";
import type { StepProps } from "./useLabBooking";

/** The lab's rate card, from which a basket is filled. */
export function TestsStep({ booking }: StepProps) {
  // Tests must hold the very same objects as card, because the ticks below are found with
  // includes, which compares by identity. Equal copies would show as not chosen.
  const { lab, details, card, tests, go, draft, change } = booking;
  const atHome = draft.collectionType === "home_collection";
  const { subtotal, fee, total } = labPrice(tests, lab, draft.collectionType);

  const toggle = (id: string, chosen: boolean) => {
    // The id is removed before it is added, so it stands once, at the end, in the order of
    // choosing.
    const others = draft.testIds.filter((each) => each !== id);
    change({ testIds: chosen ? [...others, id] : others });
  };

  const goOn = () => {
    // For a visit to the lab this is empty whatever was chosen, and the step goes straight on.
    const atLab = tests.filter((test) => atHome && !test.homeCollectionAvailable);
    if (!atLab.length) return go("patient_info");
    showAlert(
      "Only at the Lab",
      `Nobody can do this at your home: ${atLab.map(({ testName }) => testName).join(", ")}.`,
      [
        { text: "Change Tests", style: "cancel" },
        {
          text: "Visit Lab",
          // One such test moves the whole basket to the lab. The patient step then asks for no
          // address, and bookingOf sends null for it. "Change Tests" leaves the draft untouched.
          onPress: () => {
            change({ collectionType: "lab_visit" });
            go("patient_info");
          },
        },
      ],
    );
  };

  return (
    <Screen
      title="Select Tests"
      subtitle={lab?.displayName || lab?.name}
      onBack={() => go("lab_details")}
      footer={
        tests.length ? (
          <TotalBar
            parts={[
              `${tests.length} test(s) selected`,
              `Subtotal: ₹${subtotal}`,
              ...(fee ? [`Collection: ₹${fee}`] : []),
            ]}
            total={`Total: ₹${total}`}
            action={{ title: "Continue", onPress: goOn }}
          />
        ) : null
      }
    >
      <Failed load={details} text="Failed to load lab details" />
      {details.data && !card.length ? <Empty icon="🧪" title="No tests listed yet" /> : null}
      {card.map((test) => (
        <TestCard
          key={test.testId}
          test={test}
          atHome={atHome}
          value={tests.includes(test)}
          onChange={(chosen) => toggle(test.testId, chosen)}
        />
      ))}
    </Screen>
  );
}

interface CardProps {
  test: RateCardEntry;
  atHome: boolean;
  value: boolean;
  onChange: (chosen: boolean) => void;
}

const TestCard = ({ test, atHome, value, onChange }: CardProps) => {
  // A fasting test with no hours given, or with 0, is shown as 8h. Of five parameters the first
  // three appear, followed by dots; exactly three appear without dots.
  const { testName, shortName, fastingRequired, fastingHours, reportTatHours, parameters, price } = test;
  // A discounted price that is missing or 0 leaves the plain price standing alone.
  const asked = test.discountedPrice;
  return (
    <TickCard
      title={testName}
      badge={
        <>
          {fastingRequired ? <Badge tone="care" text={`Fasting: ${fastingHours || 8}h`} /> : null}
          {atHome && !test.homeCollectionAvailable ? <Badge text="Only at the lab" /> : null}
        </>
      }
      subtitle={[shortName, reportTatHours ? `Report in ${reportTatHours}h` : ""].filter(Boolean).join(" • ")}
      parts={parameters.slice(0, 3).join(", ") + (parameters.length > 3 ? "..." : "")}
      price={asked ? { value: `₹${asked}`, was: `₹${price}` } : { value: `₹${price}` }}
      value={value}
      onChange={onChange}
    />
  );
};
