import { router } from "expo-router";
import { goBack } from "@/services/navigation";
import { Booked } from "@/widgets/booking/Booked";
import { Button } from "@/widgets/kit/Button";
import { Fact } from "@/widgets/kit/Fact";

interface Props {
  title: string;
  text: string;
  facts: readonly (readonly [label: string, value: string | undefined])[];
}

/** Says that an expert's time or a place at a retreat is the patient's. */
export const OfferBooked = ({ facts, ...head }: Props) => (
  <Booked {...head} onClose={goBack}>
    {facts.map(([label, value]) => (
      <Fact key={label} label={label} value={value} />
    ))}
    <Button title="View My Bookings" onPress={() => router.replace("/main/my-bookings?tab=wellness")} />
    <Button kind="plain" title="Done" onPress={goBack} />
  </Booked>
);
