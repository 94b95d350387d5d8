/*
 * Turns the structured data of an assistant's answer into a card. cardOf chooses the component by
 * the card's type and gives null for a failed action, a missing list or a type it does not know.
 * The list cards pass a ready-made sentence to `say` when tapped, which leads from a doctor to the
 * free slots and from a slot to a booking. The components here keep no state, so the wording of
 * those sentences carries everything the next step needs.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ActionData } from "@/domain/assistant";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { legible } from "@/widgets/kit/legible";
import { Offer } from "@/widgets/kit/Offer";
import { Replies } from "@/widgets/kit/Replies";
import { Text } from "@/widgets/kit/Text";

/** As many as one reads before one asks for others. */
const DATES = 4;
/**
 * A day with 9 slots shows 6 of them and "+3".
 */
const SLOTS = 6;

/**
 * Picks one member of the ActionData union by its `type`, so the props of each card follow the
 * domain type without being written out again.
 */
type Card<Type extends ActionData["type"]> = Extract<ActionData, { type: Type }>;

/** What the assistant has found or done, below its answer. A tap says the next sentence. Nothing for what is not known. */
export function cardOf(card: ActionData, say: (text: string) => void): ReactNode {
  // Each case narrows `card`, which is what makes its spread fit the component's props. The lists
  // are tested for presence, not length: an empty array is truthy and still gets its heading.
  switch (card.type) {
    case "doctor_list":
      return card.data.doctors ? <DoctorList {...card} say={say} /> : null;
    case "doctor_availability":
      return card.data.available_dates ? <FreeTimes {...card} say={say} /> : null;
    case "lab_list":
      return card.data.labs ? <LabList {...card} say={say} /> : null;
    case "appointment_booked": {
      // Without success no confirmation may appear. The fee is tested with a ternary because `&&`
      // would pass a fee of 0 on as a bare number, and React Native accepts text only inside a
      // Text.
      const { success, doctor_name, institution, date, time, consultation_fee } = card.data;
      if (!success) return null;
      return (
        <Done icon="✅" title="Appointment Confirmed!">
          <Text>Dr. {doctor_name}</Text>
          <Text>🏢 {institution}</Text>
          <Text>
            📅 {date} at {time}
          </Text>
          {consultation_fee ? <Text>💰 ₹{consultation_fee}</Text> : null}
        </Done>
      );
    }
    case "lab_booked": {
      // The same rule as for an appointment: no success, no card.
      const { success, test_name, date, time } = card.data;
      if (!success) return null;
      return (
        <Done icon="✅" title="Lab Test Booked!">
          <Text>🔬 {test_name}</Text>
          <Text>
            📅 {date} at {time}
          </Text>
        </Done>
      );
    }
    case "health_record_updated":
      return card.data.success ? (
        <Done icon="📋" title="Zidezu Record Updated" fill={color.actionTint}>
          <Text>{card.data.summary}</Text>
        </Done>
      ) : null;
    case "risk_score_updated":
      return card.data.success ? <Score {...card.data} /> : null;
    default:
      return null;
  }
}

/**
 * What a list card needs besides its data; cardOf hands its own `say` through unchanged.
 */
interface Tappable {
  say: (text: string) => void;
}

/**
 * A total of 0 adds the dim line below the heading. `[specialization].flat()` accepts one string
 * or a list of them, so "Cardiology" and ["Cardiology"] read alike. The key joins name and
 * institution, since the same name may occur at two places.
 */
const DoctorList = ({ specialty, data: { total, doctors }, say }: Card<"doctor_list"> & Tappable) => (
  <View style={styles.list}>
    <Text kind="strong">
      🏥 {specialty} Specialists ({total})
    </Text>
    {total ? null : (
      <Text tone="dim">
        No registered {specialty} specialists found. Try finding doctors through the Find Doctor feature.
      </Text>
    )}
    {doctors.map(({ name, specialization, is_verified, institution, ...doctor }) => (
      <Offer
        key={`${name} ${institution}`}
        title={`🧑‍⚕️ Dr. ${name}`}
        badge={is_verified ? <Badge tone="good" text="✓" /> : null}
        subtitle={[specialization].flat().join(", ")}
        facts={[
          `🏢 ${institution}`,
          `📅 ${doctor.experience_years} yrs exp`,
          `⭐ ${doctor.rating}`,
          `₹${doctor.consultation_fee}`,
        ]}
        hint="Tap to see available slots →"
        onPress={() => say(`Show me available slots for Dr. ${name}`)}
      />
    ))}
  </View>
);

/**
 * The first days and slots are kept in the order they arrive, with no sorting here. A tapped slot
 * is said with the doctor and the date, as the time alone would not tell which day's strip it came
 * from.
 */
const FreeTimes = ({ data, say }: Card<"doctor_availability"> & Tappable) => (
  <View style={styles.list}>
    <View>
      <Text kind="strong">📅 Available Slots - Dr. {data.doctor_name}</Text>
      <Text tone="dim">
        Fee: ₹{data.consultation_fee} • Duration: {data.consultation_duration} min
      </Text>
    </View>
    {data.available_dates.slice(0, DATES).map(({ day, date, slots }) => (
      <Replies
        key={date}
        strip
        label={`${day}, ${date}`}
        options={slots.slice(0, SLOTS)}
        more={slots.length > SLOTS ? `+${slots.length - SLOTS}` : undefined}
        onPress={(slot) => say(`Book appointment with Dr. ${data.doctor_name} on ${date} at ${slot}`)}
      />
    ))}
  </View>
);

/**
 * An empty address falls back to the city, as `||` passes over "" as well as undefined. The test's
 * name comes from the card itself and is repeated in the sentence, so that the booking names both
 * test and lab.
 */
const LabList = ({ test_name, data: { labs }, say }: Card<"lab_list"> & Tappable) => (
  <View style={styles.list}>
    <Text kind="strong">🔬 Registered Labs for {test_name}</Text>
    {labs.map(({ name, address, city }) => (
      <Offer
        key={`${name} ${address}`}
        title={`🏥 ${name}`}
        subtitle={address || city}
        hint="Tap to book →"
        onPress={() => say(`Book ${test_name} at ${name}`)}
      />
    ))}
  </View>
);

/**
 * The border takes the colour as it is given, while the text takes it through legible(). The
 * default applies only to an undefined colour. Symptoms that are absent or an empty list both
 * leave the last line out.
 */
const Score = ({
  risk_score,
  risk_level,
  risk_color = color.good,
  active_symptoms,
}: Card<"risk_score_updated">["data"]) => (
  <View style={[styles.done, styles.score, { borderColor: risk_color }]}>
    <Text kind="strong">📊 Zidezu Score</Text>
    <Text kind="large" style={{ color: legible(risk_color) }}>
      {risk_score}/100 {risk_level}
    </Text>
    {active_symptoms?.length ? <Text tone="dim">Active: {active_symptoms.join(", ")}</Text> : null}
  </View>
);

/**
 * `fill` may be left out, and `children` are the lines below the title.
 */
interface DoneProps {
  icon: string;
  title: string;
  fill?: string;
  children: ReactNode;
}

/**
 * The frame for finished actions: the two bookings keep the default tint, and the updated record
 * passes its own. Its children land directly in a View, so any text among them must be wrapped in
 * Text.
 */
const Done = ({ icon, title, fill = color.goodTint, children }: DoneProps) => (
  <View style={[styles.done, { backgroundColor: fill }]}>
    <Text kind="strong">
      {icon} {title}
    </Text>
    {children}
  </View>
);

/**
 * `score` is laid over `done` and adds only the width of the border; its colour is set inline
 * because it comes with the data.
 */
const styles = StyleSheet.create({
  list: { gap: space.m },
  done: { gap: space.xs, padding: space.m, borderRadius: radius.small },
  score: { borderWidth: 1.5 },
});
