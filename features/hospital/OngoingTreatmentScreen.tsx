/*
 * Loads the current user's active admission and lays it out as a column of cards, from the
 * hospital and its status down to a card for immediate help. One load object serves both the
 * screen's refresh and the body. Its answer says whether there is an admission at all, and that
 * decides between the treatment and an empty state that leads home. Doctors, vitals, medicines and
 * updates are optional, and their cards are left out when there is nothing to show.
 */
import { StyleSheet, View } from "react-native";
import type { ActiveAdmission, AdmissionStatus } from "@/domain/hospital";
import { dial } from "@/platform/links";
import { color, space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { goHome } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Timeline } from "@/widgets/kit/Timeline";
import { CareTeam, Medications, Vitals } from "./StaySections";
import { stayTimeText } from "./stay";

/**
 * The record must have an entry for each `AdmissionStatus`, so a status added to the type does not
 * compile until it gets a colour here.
 */
const ADMISSION_STATUS_COLORS: Record<AdmissionStatus, string> = {
  pending: "#92400E",
  registered: "#1E40AF",
  admitted: "#166534",
  in_treatment: "#7C3AED",
  discharge_pending: "#BE185D",
  discharged: "#4B5563",
};

/** Everything about the patient's stay in a hospital. */
export function OngoingTreatmentScreen() {
  // Having no admission is read from a loaded answer, through `has_active_admission`, and is not
  // treated as a failure. The failure text is therefore kept for a load that did not work.
  const stay = useAnswer(
    "GET /api/hospital-mgmt/patient/:userId/active-admission",
    { userId: useUserId() },
    { doing: "loading treatment data" },
  );
  return (
    <Screen title="Ongoing Treatment" refresh={stay}>
      <Loaded
        load={stay}
        loading="Loading treatment details..."
        failed="Your treatment details could not be loaded."
      >
        {(found) =>
          found.has_active_admission ? (
            <Treatment stay={found} />
          ) : (
            <Empty
              icon="🏥"
              title="No Active Treatment"
              text="You don't have any ongoing hospital treatment at the moment"
              action={{ title: "Go to Home", onPress: goHome }}
            />
          )
        }
      </Loaded>
    </Screen>
  );
}

/**
 * Reads `admission` and `hospital` without a guard, so it may only be given a stay whose
 * `has_active_admission` was checked. Doctors and medications can be undefined here, because the
 * sections they go to put an empty list in their place.
 */
function Treatment({ stay }: { stay: ActiveAdmission }) {
  const { note, admission, hospital, doctors, medications, recent_updates: updates = [] } = stay;
  const vitals = stay.latest_vitals;
  // The empty default lets the badge call `replaceAll` even when no status came. An empty or
  // unknown status takes the colour of `admitted`, while "in_treatment" reads "IN TREATMENT" in
  // its own colour.
  const { status = "", chief_complaint, bed_number, ward_type } = admission;
  // The `!` rests on both buttons that use this: the one in the hospital card is drawn only with a
  // phone, and the one in the help card is disabled without it. Another use needs the same
  // condition.
  const callHospital = () => dial(hospital.phone!);

  // Each vitals tile carries the raw reading as `measured` beside the finished text. For a missing
  // pulse the text would be "undefined", but `Vitals` skips a tile without a reading, so it is
  // never drawn. Blood pressure depends on the systolic reading alone: 120 and 80 give "120/80",
  // and a missing diastolic reading leaves the part after the slash empty. In the updates, time
  // and performer are joined by a dot, and either one alone stands without it.
  return (
    <>
      {note ? <Notice icon="ℹ️" text={note} /> : null}
      <Card icon="🏥" tint={color.goodTint} title={hospital.name || "Hospital"} subtitle={hospital.address}>
        {hospital.phone ? <Button kind="soft" title="📞 Call Hospital" onPress={callHospital} /> : null}
      </Card>
      <Card>
        <View style={styles.badges}>
          <Badge
            hue={ADMISSION_STATUS_COLORS[status as AdmissionStatus] ?? ADMISSION_STATUS_COLORS.admitted}
            text={status.replaceAll("_", " ").toUpperCase()}
          />
          {admission.case_type === "emergency" ? <Badge tone="emergency" text="EMERGENCY" /> : null}
        </View>
        <View>
          <Text kind="strong">{admission.admission_number}</Text>
          <Text kind="small" tone="dim">{`Admitted: ${stayTimeText(admission.admitted_at)}`}</Text>
        </View>
        {chief_complaint ? <Notice title="Chief Complaint" text={chief_complaint} /> : null}
        {bed_number ? <Text>{`🛏️ Bed ${bed_number} • ${ward_type || "General Ward"}`}</Text> : null}
      </Card>
      <CareTeam
        title="Care Team"
        doctors={doctors}
        say={({ name = "", role, specialization }) => ({
          title: `Dr. ${name}`,
          subtitle: [role || "Attending Physician", specialization].filter(Boolean).join("\n"),
        })}
      />
      {vitals ? (
        <Vitals
          title="Latest Vitals"
          note={`Recorded: ${stayTimeText(vitals.recorded_at)}`}
          tiles={[
            {
              icon: "❤️",
              label: "Blood Pressure",
              measured: vitals.bp_systolic,
              value: `${vitals.bp_systolic}/${vitals.bp_diastolic ?? ""}`,
            },
            { icon: "💓", label: "Pulse (bpm)", measured: vitals.pulse, value: `${vitals.pulse}` },
            {
              icon: "🌡️",
              label: "Temperature",
              measured: vitals.temperature,
              value: `${vitals.temperature}°F`,
            },
            { icon: "💨", label: "SpO2", measured: vitals.spo2, value: `${vitals.spo2}%` },
          ]}
        />
      ) : null}
      <Medications title="Current Medications" icon="💊" medications={medications} />
      {updates.length ? (
        <Card title="Treatment Updates">
          <Timeline
            entries={updates.map(({ title, description, performed_at, performed_by }) => ({
              title,
              text: description,
              note: [stayTimeText(performed_at), performed_by].filter(Boolean).join(" • "),
            }))}
          />
        </Card>
      ) : null}
      <Card title="Need Immediate Help?" subtitle="Contact the hospital or use SOS">
        <Grid columns={2}>
          <Button kind="outline" title="📞 Call Hospital" disabled={!hospital.phone} onPress={callHospital} />
          <Button kind="emergency" title="🆘 SOS" onPress={goHome} />
        </Grid>
      </Card>
    </>
  );
}

const styles = StyleSheet.create({ badges: { flexDirection: "row", flexWrap: "wrap", gap: space.s } });
