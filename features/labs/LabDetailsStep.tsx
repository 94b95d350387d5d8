/*
 * Shows the chosen lab's facts and asks whether samples are taken at home or at the lab. The
 * answer goes into the shared draft, where the consent step reads it to work out the price. The
 * lab card waits until the details have loaded and the lab has a name.
 */
import { goBack } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Screen } from "@/widgets/kit/Screen";
import { Failed, Loading } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Tiles } from "@/widgets/kit/Tiles";
import { labNameOf } from "./shownLab";
import type { StepProps } from "./useLabBooking";

/** The chosen lab, and whether somebody comes home. */
export function LabDetailsStep({ booking }: StepProps) {
  const { lab, details, method, go, draft, change } = booking;
  // The method's name is also the name of its step, so "labs_near_me" leads back to that list.
  // With no method there is no finding step to return to, and the whole screen is left instead.
  const back = () => (method ? go(method) : goBack());
  // An absent fee counts as 0: the fact then reads ₹0 and the tile just "Home Collection". A fee
  // of 50 adds "+₹50" on a second line of the tile.
  const fee = lab?.homeCollectionFee ?? 0;
  // The name is passed again after the spread because the check narrows lab.name but not the type
  // of lab as a whole. A missing rating reads 0.0, and a report time of zero or none reads 24h.
  return (
    <Screen
      title="Lab Details"
      onBack={back}
      footer={details.loading ? null : <Button title="Select Tests" onPress={() => go("tests")} />}
    >
      {details.loading ? <Loading /> : null}
      <Failed load={details} text="Failed to load lab details" />
      {lab?.name && !details.loading ? (
        <>
          <Card title={labNameOf({ ...lab, name: lab.name })} subtitle={lab.address}>
            <Tags
              tone="good"
              words={[lab.nablAccredited ? "NABL Accredited" : "", ...(lab.certifications ?? [])].filter(
                Boolean,
              )}
            />
            <Grid columns={3} least={90}>
              <Fact below label="Rating" value={`⭐ ${(lab.rating ?? 0).toFixed(1)}`} />
              <Fact below label="Report TAT" value={`${lab.reportTatHours || 24}h`} />
              <Fact below label="Home Fee" value={`₹${fee}`} />
            </Grid>
          </Card>
          <Tiles
            label="Collection Type"
            options={[
              { id: "home_collection", icon: "🏠", label: `Home Collection${fee ? `\n+₹${fee}` : ""}` },
              { id: "lab_visit", icon: "🏥", label: "Visit Lab" },
            ]}
            value={draft.collectionType}
            onChange={(collectionType) => change({ collectionType })}
          />
        </>
      ) : null}
    </Screen>
  );
}
