/*
 * Draws the care team, the vitals and the medicines of a stay for both the treatment screen and
 * the Care Hub. The sections hold no state and load nothing: the callers hand over the data along
 * with the wording in which they differ. The care team and the medicines draw nothing for a
 * missing or empty list, so optional lists can be passed straight on. The vitals always draw their
 * card, so a caller has to check first that there is a record.
 */
import { StyleSheet, View } from "react-native";
import type { AdmissionDoctor, AdmissionMedication } from "@/domain/hospital";
import { dial } from "@/platform/links";
import { color, radius, space } from "@/platform/theme";
import { Avatar } from "@/widgets/kit/Avatar";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { IconButton } from "@/widgets/kit/IconButton";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Text } from "@/widgets/kit/Text";

/**
 * What `say` returns is spread onto the row before `icon` and `right`, so those two stay under the
 * section's control. Rows are keyed by position, so a doctor needs no id, but a row's identity
 * does not follow its doctor if the order changes.
 */
interface CareTeamProps {
  title: string;
  doctors?: readonly AdmissionDoctor[];
  /** The name with or without "Dr.", and what is said below it. */
  say: (doctor: AdmissionDoctor) => { title: string; subtitle: string };
}

/** Who looks after the patient. */
export const CareTeam = ({ title, doctors = [], say }: CareTeamProps) =>
  doctors.length ? (
    <Card title={title}>
      <Rows>
        {doctors.map((doctor, i) => (
          <Row
            key={i}
            {...say(doctor)}
            icon={<Avatar name={doctor.name || "D"} />}
            right={
              doctor.phone ? (
                <IconButton icon="📞" label={`Call ${doctor.name}`} onPress={() => dial(doctor.phone!)} />
              ) : null
            }
          />
        ))}
      </Rows>
    </Card>
  ) : null;

/**
 * `measured` decides whether a tile appears and `value` is what it shows. They are separate
 * because a finished text such as "98%" is truthy even when it was built from a missing reading.
 * Labels serve as keys, so they must differ within one card.
 */
interface VitalsProps {
  title: string;
  /** When they were measured: beside the title, or below all. */
  right?: string;
  note?: string;
  /** What was not measured has no value, or 0. */
  tiles: readonly { icon: string; label: string; measured?: string | number; value: string }[];
}

/** What was measured last. */
export const Vitals = ({ title, right, note, tiles }: VitalsProps) => (
  <Card title={title} right={right}>
    <Grid columns={2}>
      {tiles.map(({ icon, label, measured, value }) =>
        measured ? (
          <View key={label} style={styles.tile}>
            <Text aria-hidden>{icon}</Text>
            <Fact below label={label}>
              <Text kind="lead">{value}</Text>
            </Fact>
          </View>
        ) : null,
      )}
    </Grid>
    {note ? (
      <Text kind="tiny" tone="dim">
        {note}
      </Text>
    ) : null}
  </Card>
);

/**
 * Dosage and frequency are joined only where present: "500 mg" and "twice a day" give "500 mg •
 * twice a day", and one alone has no dot. Instructions get their own text below.
 */
interface MedicationsProps {
  title: string;
  icon?: string;
  medications?: readonly AdmissionMedication[];
}

/** What the patient is given. */
export const Medications = ({ title, icon, medications = [] }: MedicationsProps) =>
  medications.length ? (
    <Card title={title}>
      <Rows>
        {medications.map(({ name, dosage, frequency, instructions }, i) => (
          <Row key={i} icon={icon} title={name} subtitle={[dosage, frequency].filter(Boolean).join(" • ")}>
            {instructions ? (
              <Text kind="small" style={styles.instructions}>
                {instructions}
              </Text>
            ) : null}
          </Row>
        ))}
      </Rows>
    </Card>
  ) : null;

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexDirection: "row",
    gap: space.s,
    padding: space.m,
    borderRadius: radius.small,
    backgroundColor: color.page,
  },
  instructions: { fontStyle: "italic" },
});
