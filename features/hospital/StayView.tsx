/*
 * Lays out a running stay for the patient and the family, from sharing and the hospital down to
 * shortcuts to other screens. It loads nothing: the whole answer comes in as `stay`, and the same
 * object is turned into the text that is shared. The helpers in `stay` word the ward, the status
 * and the times, and the sections common with the treatment screen draw doctors, vitals and
 * medicines. Admission and hospital are read without a guard, so the caller must have checked that
 * there is an admission.
 */
import { router } from "expo-router";
import type { ActiveAdmission } from "@/domain/hospital";
import { dial } from "@/platform/links";
import { shareText } from "@/platform/share";
import { color } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { Tile } from "@/widgets/kit/Tile";
import { Timeline } from "@/widgets/kit/Timeline";
import { CareTeam, Medications, Vitals } from "./StaySections";
import { familyText, formatTime, wardOf, wordsOf } from "./stay";

/** The latest of them; ongoing treatment has them all. */
const UPDATES = 10;

/**
 * Wording for the known role keys. "primary_doctor" with "Cardiology" reads "Primary Doctor •
 * Cardiology". A role not listed here is shown as it comes, and a missing one becomes an empty
 * string that is filtered out, leaving the specialization alone.
 */
const ROLES: Partial<Record<string, string>> = {
  primary_doctor: "Primary Doctor",
  consulting_doctor: "Consulting Doctor",
  visiting_consultant: "Visiting Consultant",
};

/** All that a patient and their family want to know of a stay in a hospital. */
export function StayView({ stay }: { stay: ActiveAdmission }) {
  // A missing list of updates becomes an empty one, which hides their card. The card takes entries
  // from the front of the list, so showing the latest relies on the answer having the newest
  // first.
  const { note, admission, hospital, doctors, medications, recent_updates: updates = [] } = stay;
  // Blood pressure is read here as the single value `bp`, whereas the treatment screen puts it
  // together from the systolic and diastolic readings.
  const vitals = stay.latest_vitals;
  const { ward, bed } = wardOf(admission);
  // Used by both the card at the top and the Family Updates tile. The text is built at the press,
  // from the stay then on display. The press handlers do not wait for the promise, so a failed
  // share is caught and logged here; otherwise it would be an unhandled rejection.
  const shareWithFamily = () =>
    shareText(familyText(stay)).catch((error) => console.error("Share error:", error));

  // The `!` on the phone is needed because the check around the button does not carry over into
  // its callback. For updates, the conditional spread adds tone and sign to critical entries only;
  // spreading false or undefined adds no keys, so the other entries keep the timeline's own look.
  // The line breaks in the tile titles split them over two lines.
  return (
    <>
      {note ? <Notice icon="ℹ️" text={note} /> : null}
      <Card
        icon="👨‍👩‍👧‍👦"
        tint={color.actionTint}
        title="Share Update with Family"
        subtitle="Send hospital details & status to loved ones"
        right="📤"
        onPress={shareWithFamily}
      />
      <Card
        icon="🏥"
        tint={color.goodTint}
        title={hospital.name || "Hospital"}
        subtitle={hospital.address}
        right={
          hospital.phone ? (
            <Button small kind="soft" title="📞 Call" onPress={() => dial(hospital.phone!)} />
          ) : null
        }
      >
        <Grid columns={3}>
          <Fact below label="Ward" value={ward} />
          <Fact below label="Bed No." value={bed} />
          <Fact below label="Status" tone="good" value={wordsOf(admission.status)} />
        </Grid>
        {admission.chief_complaint ? (
          <Notice title="Reason for Admission" text={admission.chief_complaint} />
        ) : null}
      </Card>
      <CareTeam
        title="👨‍⚕️ My Doctors"
        doctors={doctors}
        say={({ name, role = "", specialization }) => ({
          title: name,
          subtitle: [ROLES[role] ?? role, specialization].filter(Boolean).join(" • "),
        })}
      />
      {vitals ? (
        <Vitals
          title="📊 Latest Vitals"
          right={formatTime(vitals.recorded_at)}
          tiles={[
            { icon: "❤️", label: "Blood Pressure", measured: vitals.bp, value: `${vitals.bp}` },
            { icon: "💓", label: "Pulse", measured: vitals.pulse, value: `${vitals.pulse} bpm` },
            {
              icon: "🌡️",
              label: "Temperature",
              measured: vitals.temperature,
              value: `${vitals.temperature}°F`,
            },
            { icon: "🫁", label: "SpO2", measured: vitals.spo2, value: `${vitals.spo2}%` },
          ]}
        />
      ) : null}
      <Medications title="💊 My Medications" medications={medications} />
      {updates.length ? (
        <Card title="📋 Recent Updates">
          <Timeline
            entries={updates.slice(0, UPDATES).map(({ title, description, time, is_critical }) => ({
              title,
              text: description,
              note: formatTime(time),
              ...(is_critical && { tone: "emergency", sign: "⚠️" }),
            }))}
          />
        </Card>
      ) : null}
      <Section title="🛎️ Care Hub Services">
        <Grid columns={4}>
          <Tile
            kind="tiny"
            icon="🛡️"
            title={"Insurance\nClaims"}
            onPress={() => router.push("/main/insurance-support")}
          />
          <Tile kind="tiny" icon="👨‍👩‍👧" title={"Family\nUpdates"} onPress={shareWithFamily} />
          <Tile
            kind="tiny"
            icon="🤖"
            title={"AI\nAssistant"}
            onPress={() => router.push("/main/dr-zivanta")}
          />
          <Tile
            kind="tiny"
            icon="📋"
            title={"Zidezu\nRecords"}
            onPress={() => router.push("/main/health-records")}
          />
        </Grid>
      </Section>
      <Card
        icon="🏠"
        title="Discharge Readiness"
        subtitle="Your medical team will update discharge readiness. Check here for pending items."
      />
    </>
  );
}
