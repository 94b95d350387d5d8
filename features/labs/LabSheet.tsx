/*
 * Shows one lab in a sheet and branches on whether it is verified. A verified lab gets its rate
 * card as test cards, and any other lab gets a notice with directions. Tapping a card's button
 * stores that test in state, which opens the booking sheet beside this one. Closing the booking
 * sheet clears the state and leaves the lab open, while a finished booking closes both and moves
 * on to the bookings page.
 */
import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Lab, RateCardEntry } from "@/domain/lab";
import { space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Price } from "@/widgets/kit/Price";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { BookTestSheet } from "./BookTestSheet";
import { centreAddressOf, openInMaps } from "./diagnosticCentres";

interface Props {
  lab: Lab;
  onClose: () => void;
}

/** What a lab offers, or the way to it where it takes no bookings here. */
export function LabSheet({ lab, onClose }: Props) {
  const { id, name, isVerified } = lab;
  // The test being booked, or undefined while no booking sheet is open.
  const [booked, setBooked] = useState<RateCardEntry>();
  // Only a verified lab hands over its id. For the others the branch below never renders this
  // answer.
  const tests = useAnswer(
    "GET /api/labs/:labId/rate-card",
    { labId: isVerified ? id : undefined },
    { take: "rateCard", doing: "loading rate card" },
  );
  const showWay = () => {
    onClose();
    openInMaps(lab);
  };
  return (
    <>
      <Sheet title={name} onClose={onClose} footer={<Button kind="plain" title="Close" onPress={onClose} />}>
        <Text tone="dim">{centreAddressOf(lab)}</Text>
        {isVerified ? (
          <Section title="Available Tests">
            <Loaded load={tests} empty={{ icon: "🧪", title: "No tests listed yet" }}>
              {(card) =>
                card.map((test) => <TestCard key={test.id} test={test} onBook={() => setBooked(test)} />)
              }
            </Loaded>
          </Section>
        ) : (
          <Empty
            icon="ℹ️"
            title="This lab is not Yorva Zidezu registered."
            text="Booking is not available."
            action={{ title: "🧭 Get Directions", onPress: showWay }}
          />
        )}
      </Sheet>
      {booked ? (
        <BookTestSheet
          lab={lab}
          test={booked}
          onClose={() => setBooked(undefined)}
          onBooked={() => {
            // The lab sheet closes before the route changes, so it does not stay open on the
            // screen that is left behind.
            onClose();
            router.push("/main/my-bookings?tab=lab");
          }}
        />
      ) : null}
    </>
  );
}

const TestCard = ({ test, onBook }: { test: RateCardEntry; onBook: () => void }) => {
  const { testName, category, price, discountedPrice = 0, reportTatHours } = test;
  // A discount counts only when it is above zero and below the price. With a price of 500, a
  // discounted price of 400 shows ₹400 and was ₹500; 0, 500 or a missing one shows plain ₹500.
  const reduced = discountedPrice && discountedPrice < price;
  // What does not apply becomes an empty string, which the filter drops before joining, so no
  // stray gaps appear.
  const marks = [
    test.homeCollectionAvailable ? "🏠 Home" : "",
    test.centerVisitAvailable ? "🏥 Center" : "",
    reportTatHours ? `⏱ ${reportTatHours}h` : "",
  ];
  return (
    <Card
      title={testName}
      subtitle={category}
      right={
        <Price value={`₹${reduced ? discountedPrice : price}`} was={reduced ? `₹${price}` : undefined} />
      }
    >
      <View style={styles.foot}>
        <Text kind="small" tone="dim" style={styles.marks}>
          {marks.filter(Boolean).join("   ")}
        </Text>
        <Button small kind="soft" title="Book Test" label={`Book Test: ${testName}`} onPress={onBook} />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  foot: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  marks: { flexGrow: 1 },
});
