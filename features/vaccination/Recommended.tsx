/*
 * Lists the vaccines recommended for the user's age and, below them, the open bookings of the user
 * and the family. Both lists come from the same records: getRecommendedVaccines picks the first, a
 * filter on the status the second. Nothing is kept here; scheduling, marking as taken and details
 * go up through callbacks, and the lists change when the parent passes new records.
 */
import { StyleSheet, View } from "react-native";
import { dayOf, dayText, timeText } from "@/domain/date";
import {
  getRecommendedVaccines,
  type ScheduledVaccination,
  type VaccinationFamilyMember,
  type VaccinationRecord,
} from "@/domain/vaccination";
import { VACCINE_CATALOGUE, type VaccineCatalogueEntry } from "@/domain/vaccines";
import { space } from "@/platform/theme";
import { openTab } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { CriticalityBadge, HowOften } from "./VaccineFacts";

/** Whose list it is where nothing tells the age. */
const USUAL_AGE = 30;

interface Props {
  /**
   * Undefined where the age is not known; 0 is a real age and must not be treated as missing.
   */
  age: number | undefined;
  records: readonly VaccinationRecord[];
  family: readonly VaccinationFamilyMember[];
  onSchedule: (vaccine: VaccineCatalogueEntry) => void;
  /**
   * Without a member the vaccine counts as taken by the user, since VaccinationScreen's handler
   * defaults to "self".
   */
  onTaken: (vaccine: VaccineCatalogueEntry, member?: string) => void;
  onDetails: (vaccine: VaccineCatalogueEntry) => void;
}

export function Recommended({ age, records, family, onSchedule, onTaken, onDetails }: Props) {
  // ?? falls back to 30 only for a missing age, so a baby of 0 keeps 0, where || would bring up
  // the list for 30. The section's subtitle repeats the expression and has to stay in step with
  // it.
  const { vaccines } = getRecommendedVaccines(records, age ?? USUAL_AGE);
  // Covers everybody's bookings and not just the user's, which is why each one below looks up a
  // name in the family. Its length also picks the words of the empty state: "taken or booked" with
  // at least one booking, "complete" with none.
  const booked = records.filter((record) => record.status === "scheduled");
  return (
    <>
      <Section title="💉 Recommended for You" subtitle={`Based on your age (${age ?? USUAL_AGE} years)`}>
        {age === undefined ? (
          <Notice
            tone="care"
            icon="🎂"
            title="We do not know your age"
            text={`This list is for somebody of ${USUAL_AGE}.`}
            right={
              <Button
                small
                kind="outline"
                title="Add it"
                onPress={() => openTab("/main/profile?part=info")}
              />
            }
          />
        ) : null}
        {vaccines.length ? (
          vaccines.map((vaccine) => (
            <Card
              key={vaccine.id}
              title={vaccine.name}
              subtitle={vaccine.protects}
              badge={<CriticalityBadge {...vaccine} />}
              right={
                <Button
                  small
                  kind="plain"
                  title="More Details"
                  label={`More Details: ${vaccine.name}`}
                  onPress={() => onDetails(vaccine)}
                />
              }
            >
              <HowOften {...vaccine} />
              {vaccine.criticality === "emergency" ? (
                <Text kind="label" tone="emergency">
                  After a bite: go to a hospital the same day.
                </Text>
              ) : null}
              <View style={styles.buttons}>
                <Button
                  small
                  title="Schedule"
                  label={`Schedule ${vaccine.name}`}
                  onPress={() => onSchedule(vaccine)}
                />
                <Button
                  small
                  kind="outline"
                  title="Already Taken"
                  label={`Already Taken: ${vaccine.name}`}
                  onPress={() => onTaken(vaccine)}
                />
              </View>
            </Card>
          ))
        ) : (
          <Card>
            <Empty
              icon="✅"
              title="You're all caught up!"
              text={
                booked.length
                  ? "All recommended vaccines for your age group are taken or booked"
                  : "All recommended vaccines for your age group are complete"
              }
            />
          </Card>
        )}
      </Section>
      {booked.length ? (
        <Section title="📅 Upcoming Vaccinations">
          {booked.map((visit) => (
            <Upcoming
              key={[visit.vaccineId, visit.memberId, visit.scheduleDate, visit.scheduleTime].join(" ")}
              visit={visit}
              name={family.find(({ _id }) => _id === visit.memberId)?.memberName}
              onTaken={onTaken}
            />
          ))}
        </Section>
      ) : null}
    </>
  );
}

interface UpcomingProps {
  visit: ScheduledVaccination;
  /** Whose it is, where it is not the user's own. */
  name: string | undefined;
  onTaken: Props["onTaken"];
}

/** From its day on the person can say that the vaccine was given. */
function Upcoming({ visit, name, onTaken }: UpcomingProps) {
  const { vaccineId, vaccineName, memberId, scheduleDate, scheduleTime, scheduleType } = visit;
  // onTaken needs the whole catalogue entry and not just the booking's id, so the groups are
  // flattened and searched. An id that the catalogue lacks gives undefined: the card still shows,
  // but without its button.
  const vaccine = Object.values(VACCINE_CATALOGUE)
    .flatMap(({ vaccines }) => vaccines)
    .find(({ id }) => id === vaccineId);
  // The days are compared as text, which relies on dayOf giving a form that sorts by date. A
  // booking for the 12th has no button on the 11th and has one from the 12th on. A null memberId
  // becomes undefined because only undefined sets off the "self" default in VaccinationScreen.
  return (
    <Card
      title={name ? `${vaccineName}, ${name}` : vaccineName}
      subtitle={`${dayText(scheduleDate) ?? scheduleDate} at ${timeText(scheduleTime)}\n${
        scheduleType === "home" ? "🏠 Home" : "🏥 Center"
      }`}
    >
      {vaccine && scheduleDate <= dayOf(new Date()) ? (
        <View style={styles.buttons}>
          <Button
            small
            kind="outline"
            title="Already Taken"
            onPress={() => onTaken(vaccine, memberId ?? undefined)}
          />
        </View>
      ) : null}
    </Card>
  );
}

/**
 * Lets the second button move to a new line where the card is too narrow for both.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: "row", flexWrap: "wrap", columnGap: space.s },
});
