import { type ComponentProps, useState } from "react";
import { rupees } from "@/domain/money";
import { counted } from "@/domain/number";
import { earlyPriceOf, type Retreat, type WellnessBooking } from "@/domain/wellness";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { Card } from "@/widgets/kit/Card";
import { Counter } from "@/widgets/kit/Counter";
import { Notice } from "@/widgets/kit/Notice";
import { Price } from "@/widgets/kit/Price";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { TotalBar } from "@/widgets/kit/TotalBar";
import { BookedAlready } from "./BookedAlready";
import { OfferBooked } from "./OfferBooked";
import { RetreatPicture } from "./RetreatPicture";
import { datesOf } from "./retreats";

interface Props {
  retreat: Retreat;
  own: WellnessBooking[];
  /** The places may have gone meanwhile, or the early price. */
  onRefused: () => void;
}

/** What a retreat is, and how many want to come: then it is booked. */
export function StayForm({ retreat, own, onRefused }: Props) {
  const { id: retreatId, title, description, center, price, spots_available } = retreat;
  const [wanted, setWanted] = useState(1);
  const [booked, setBooked] = useState<ComponentProps<typeof OfferBooked>>();
  const { busy, send, keyFor } = useWork();
  const guests = Math.min(wanted, spots_available);
  const early = earlyPriceOf(retreat);
  const amount = guests * (early ?? price);
  const house = center.name || "Wellness Center";

  const book = async () => {
    const body = { guests_count: guests, amount };
    const sent = await send(async () => {
      const key = keyFor({ retreatId, body });
      await ask("POST /api/wellness/retreats/:retreatId/book", { retreatId, body, key });
      setBooked({
        title: "Retreat Booked!",
        text: `${house} expects you.`,
        facts: [
          ["Retreat", title],
          ["Dates", datesOf(retreat)],
          ["Guests", String(guests)],
          ["Price", rupees(amount)],
        ],
      });
    }, "The retreat could not be booked. Please try again.");
    if (!sent) onRefused();
  };

  return (
    <Screen
      title="Book a Retreat"
      footer={
        guests > 0 ? (
          <>
            <BookedAlready own={own} />
            <TotalBar
              parts={[counted(guests, "guest"), ...(early ? ["Early bird price"] : [])]}
              total={rupees(amount)}
              action={{ title: "Book", onPress: book, busy }}
            />
          </>
        ) : null
      }
    >
      <Card>
        <RetreatPicture retreat={retreat} />
        <Text kind="title">{title}</Text>
        <Text>{datesOf(retreat)}</Text>
        {description ? <Text>{description}</Text> : null}
        <Price
          line
          label={early ? "Early bird" : undefined}
          was={early ? rupees(price) : undefined}
          value={rupees(early ?? price)}
          note="per guest"
        />
      </Card>
      <Card title={`🏛️ ${house}`} subtitle={[center.city, center.state].filter(Boolean).join(", ")}>
        {center.description ? <Text>{center.description}</Text> : null}
      </Card>
      {guests > 0 ? (
        <>
          <Card>
            <Counter
              label="How many people?"
              unit={guests === 1 ? "guest" : "guests"}
              value={guests}
              onChange={setWanted}
              min={1}
              max={spots_available}
            />
          </Card>
          <Notice
            icon="📞"
            text={`${house} gets your name and phone number, to reach you. You pay there: this app takes no payments.`}
          />
        </>
      ) : (
        <>
          <BookedAlready own={own} />
          <Notice tone="care" icon="🏕️" text="This retreat is sold out." />
        </>
      )}
      {booked ? <OfferBooked {...booked} /> : null}
    </Screen>
  );
}
