/*
 * Shows what one test costs at the compared labs, marks the best and the cheapest, and leads from
 * a card into booking. The helpers in ./compare pick the winner and the price range; a card's rank
 * and saving then follow from these and from its place in the list. The order of the offers
 * therefore matters, since the first one is taken as the cheapest. With no offers the cards and
 * the summary are left out, while the notice about labs without a price can still appear.
 */
import { router } from "expo-router";
import { StyleSheet } from "react-native";
import type { RateCardEntry } from "@/domain/lab";
import { color } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { bestValue, type Candidate, type Offer, priceRange, USUAL_REPORT } from "./compare";
import { labNameOf, starsOf } from "./shownLab";

interface Props {
  test: RateCardEntry;
  /** The cheapest first. */
  offers: readonly Offer[];
  /** Those selected that cannot be compared. */
  missing: readonly Candidate[];
  /**
   * Returns to the choice of labs; the parent keeps the selection, so the ticks are still there.
   */
  onBack: () => void;
}

export function CompareResultStep({ test, offers, missing, onBack }: Props) {
  // Matched with === further down, so it has to be one of the very objects in offers. A copy would
  // leave no card marked as best.
  const best = bestValue(offers);
  // Runs before the check for an empty list, so priceRange has to cope with no offers; its result
  // is not shown in that case. With prices of 300, 400 and 500 the summary reads ₹300 - ₹500 and
  // savings up to ₹200, and the second card says it saves ₹100.
  const { low, high } = priceRange(offers);
  // Only the two ids travel as route parameters. Pushing leaves this comparison underneath, so the
  // person can come back to it and pick another lab.
  const book = (lab: Offer) =>
    router.push({
      pathname: "/main/lab-booking",
      params: { preselectedLabId: lab.id, preselectedTestId: test.testId },
    });
  // Best is tested before cheapest, so a first offer that is also the best value carries only the
  // Best Value badge.
  return (
    <Screen title="Price Comparison" onBack={onBack}>
      <Badge tone="action" text={`🧪 ${test.testName}`} />
      {missing.length ? (
        <Notice
          tone="care"
          text={`We have no price for this test from ${missing.map(labNameOf).join(" and ")}.`}
        />
      ) : null}
      {offers.map((offer, i) => (
        <OfferCard
          key={offer.id}
          offer={offer}
          rank={offer === best ? "best" : i ? undefined : "cheapest"}
          saving={i ? high - offer.totalPrice : 0}
          onBook={() => book(offer)}
        />
      ))}
      {offers.length ? (
        <Card title="Comparison Summary">
          <Fact label="Price Range" value={`₹${low} - ₹${high}`} />
          <Fact label="Potential Savings" tone="good" value={`Up to ₹${high - low}`} />
          <Fact
            label="NABL Accredited"
            value={`${offers.filter(({ nablAccredited }) => nablAccredited).length}/${offers.length} labs`}
          />
        </Card>
      ) : null}
    </Screen>
  );
}

/**
 * Gives one of three answers: "No" without home collection, "₹50" for a fee of 50, and "Free" when
 * the fee is zero or absent.
 */
const feeOf = ({ homeCollectionAvailable, homeCollectionFee }: Offer) =>
  homeCollectionAvailable ? (homeCollectionFee ? `₹${homeCollectionFee}` : "Free") : "No";

interface CardProps {
  offer: Offer;
  /**
   * Left out for a card that is neither, which then has no badge and gets the soft button.
   */
  rank?: "best" | "cheapest";
  /** Against the highest price. */
  saving: number;
  onBook: () => void;
}

const OfferCard = ({ offer, rank, saving, onBook }: CardProps) => {
  // NABL may come from the flag and from the list as well, so the Set drops the repeat and the
  // filter drops the blank left by a false flag. With the flag set and a list of NABL, ISO and
  // CAP, the slice keeps NABL and ISO, and the tags read NABL, ISO.
  const certificates = [offer.nablAccredited ? "NABL" : "", ...(offer.certifications ?? []).slice(0, 2)];
  // The report time uses || and not ??, so zero hours also falls back to the usual time. The
  // saving line needs a value above zero, which keeps it off an offer at the highest price.
  return (
    <Card style={rank === "best" && styles.best}>
      {rank ? (
        <Badge
          solid={rank === "best"}
          tone={rank === "best" ? "good" : "action"}
          text={rank === "best" ? "🏆 Best Value" : "Lowest Price"}
        />
      ) : null}
      <Row
        kind="heading"
        title={labNameOf(offer)}
        badge={offer.isAiRecommended ? <Badge tone="action" text="✨ AI Pick" /> : null}
        subtitle={offer.address}
        lines={1}
      />
      <Fact strong label="Price" value={`₹${offer.totalPrice}`} />
      <Fact label="Rating" value={`${starsOf(offer)} (${offer.totalReviews})`} />
      <Fact label="Report TAT" value={`${offer.reportTatHours || USUAL_REPORT}h`} />
      <Fact label="Home Collection" value={feeOf(offer)} />
      <Fact label="Certifications">
        <Tags tone="good" words={[...new Set(certificates)].filter(Boolean)} />
      </Fact>
      {saving > 0 ? (
        <Text kind="small" tone="good">
          Save ₹{saving} vs highest price
        </Text>
      ) : null}
      <Button
        testID={`book-lab-${offer.id}`}
        kind={rank === "best" ? "good" : "soft"}
        title="Book This Lab →"
        label={`Book This Lab → at ${labNameOf(offer)}`}
        onPress={onBook}
      />
    </Card>
  );
};

const styles = StyleSheet.create({ best: { borderColor: color.good, borderWidth: 2 } });
