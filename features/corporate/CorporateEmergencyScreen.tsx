/*
 * Collects what happened at work and reports it to the server once the user has confirmed. The
 * button in the footer runs handleTriggerSOS, which checks the form and opens the dialog; the
 * dialog runs confirmTriggerSOS, which passes report to send. The outcome is told in an alert, and
 * after both success and failure that alert offers the call to 112. The same call is in the
 * header, so it does not depend on the form or on an answer.
 */
import { router } from "expo-router";
import { useState } from "react";
import { View } from "react-native";
import { type NewCorporateEmergency, WORKPLACE_EMERGENCIES } from "@/domain/corporate";
import { wholeNumberIn } from "@/domain/number";
import { showAlert } from "@/platform/alert";
import { call, detailOf } from "@/platform/request";
import { useNarrow } from "@/platform/room";
import { call112, tellToCall } from "@/services/sos/emergencyAlerts";
import { useWork } from "@/services/work";
import { signedInId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Dialog } from "@/widgets/kit/Dialog";
import { Field } from "@/widgets/kit/Field";
import { Text } from "@/widgets/kit/Text";
import { Tiles } from "@/widgets/kit/Tiles";
import { useCheck } from "@/widgets/kit/useCheck";
import { CompanyScreen, DASHBOARD } from "./CompanyScreen";
import { ownCompanyId, useCompanyId } from "./company";
import { SEVERITIES } from "./severities";

/** Milliseconds after which nobody should wait for an answer any more, but call. */
const LONGEST = 20_000;
const CALL_NOW = "Call 112 now if you have not done so.";

/**
 * Ends in a space because CALL_NOW follows it directly in the success message.
 */
const TELL_STAFF = "Your staff got no message, as too many went out today: tell them yourself. ";

/**
 * Goes back to a dashboard already in the stack instead of opening a second one on top of this
 * form.
 */
const viewDashboard = () => router.dismissTo(DASHBOARD);

/** Tells the emergency services, and everybody who works there, what has happened at work. */
export function CorporateEmergencyScreen() {
  const company = useCompanyId();
  const [type, setType] = useState<NewCorporateEmergency["emergency_type"]>();
  // Starts with a value, so unlike type and location it needs no check.
  const [severity, setSeverity] = useState<NewCorporateEmergency["severity"]>("medium");
  const [location, setLocation] = useState("");
  // Kept as typed, so the field can be empty for a while; report makes the number of it.
  const [affected, setAffected] = useState("1");
  const [description, setDescription] = useState("");
  const [confirming, setConfirming] = useState(false);
  const { busy, send, keyFor, isShown } = useWork();
  const narrow = useNarrow();
  const check = useCheck({
    type: !type && "Please select an emergency type",
    location: !location.trim() && "Please enter the location",
  });

  const handleTriggerSOS = () => {
    // Nothing opens while the type or the location is missing, which is why report can rely on
    // type being set.
    if (!check.passes()) return;
    // Null means that there is no company, so the user is told to call. Undefined means that it is
    // not known, which must not hold up an emergency: the dialog opens and report looks the
    // company up itself.
    if (company.data === null) tellToCall("Error", `Company not found\n\n${CALL_NOW}`);
    else setConfirming(true);
  };

  // Throws on failure and leaves the telling to the error handler in confirmTriggerSOS.
  const report = async () => {
    const companyId = company.data ?? (await ownCompanyId());
    // At least one person is always reported: an affected count that reads as 0 or as no number
    // becomes 1, while "12" stays 12.
    const body = {
      emergency_type: type!,
      severity,
      location: location.trim(),
      description: description.trim(),
      affected_count: Math.max(1, wholeNumberIn(affected) ?? 1),
      reported_by: signedInId()!,
    };
    // The key is asked for with the finished body, so the body has to be complete before this
    // line.
    const given = { companyId, body, key: keyFor(body), timeout: LONGEST };
    // An answer that leaves staff_told out counts as told; an explicit false adds TELL_STAFF to
    // the message.
    const { emergency_id, staff_told = true } = await call(
      "POST /api/corporate/company/:companyId/emergency",
      given,
    );
    // An answer without an id is treated as a failure, so that success is not announced for a
    // report nobody can refer to.
    if (!emergency_id) throw new Error("The answer names no emergency");
    showAlert(
      "SOS Triggered",
      `Emergency reported successfully!\n\nEmergency ID: ${emergency_id}\n\nEmergency services have been notified. ${staff_told ? "" : TELL_STAFF}${CALL_NOW}`,
      [
        { text: "View Dashboard", onPress: viewDashboard },
        {
          ...call112,
          // Back from the call, nobody should find the form as if nothing had been sent.
          onPress() {
            // The call starts before anything else, and moving to the dashboard comes second. This
            // handler replaces the onPress that the spread of call112 brought in, so it has to
            // make the call itself.
            call112.onPress();
            if (isShown()) viewDashboard();
          },
        },
      ],
    );
  };

  const confirmTriggerSOS = () => {
    // The dialog closes first, which uncovers the footer button that shows busy while the report
    // is under way.
    setConfirming(false);
    send(
      report,
      (error) => [
        "Error",
        `${detailOf(error, "Failed to trigger emergency")}\n\n${CALL_NOW}`,
        [{ text: "OK", style: "cancel" }, call112],
      ],
      "Emergency error:",
    );
  };

  // Built once and shown in one of two places: under the button in the footer, or in the scrolling
  // form when the room is narrow.
  const warning = (
    <Text kind="tiny" tone="dim" center>
      This will alert emergency services and notify all relevant personnel. Only use in genuine emergency
      situations.
    </Text>
  );
  return (
    <CompanyScreen
      title="Emergency SOS"
      right={<Button small kind="danger" title="📞 112" label="Call 112" onPress={call112.onPress} />}
      footer={
        <>
          <Button kind="emergency" title="🆘 TRIGGER EMERGENCY SOS" busy={busy} onPress={handleTriggerSOS} />
          {narrow ? null : warning}
        </>
      }
    >
      <Tiles
        {...check.at("type")}
        label="Select Emergency Type"
        options={WORKPLACE_EMERGENCIES}
        value={type}
        onChange={setType}
      />
      <Tiles
        label="Severity Level"
        columns={3}
        least={90}
        options={SEVERITIES}
        value={severity}
        onChange={setSeverity}
      />
      <Field
        {...check.at("location")}
        label="Location"
        required
        placeholder="e.g., Building A, Floor 3, Conference Room"
        value={location}
        onChange={setLocation}
      />
      <Field
        label="People Affected"
        inputMode="numeric"
        placeholder="1"
        value={affected}
        onChange={setAffected}
      />
      <Field
        label="Description (Optional)"
        multiline
        numberOfLines={4}
        placeholder="Describe the emergency situation..."
        value={description}
        onChange={setDescription}
      />
      {/* Where the page is magnified, the foot must leave room to the form. */}
      {narrow ? warning : null}
      <Dialog
        visible={confirming}
        firm
        icon="⚠️"
        title="Confirm Emergency SOS"
        onClose={() => setConfirming(false)}
      >
        <Text center>
          You are about to trigger a {severity.toUpperCase()} severity{" "}
          {WORKPLACE_EMERGENCIES.find(({ id }) => id === type)?.label}.
        </Text>
        <View>
          <Text center>Location: {location}</Text>
          <Text center>Affected: {affected} people</Text>
        </View>
        <Button kind="emergency" title="Confirm SOS" onPress={confirmTriggerSOS} />
        <Button kind="outline" title="Cancel" onPress={() => setConfirming(false)} />
      </Dialog>
    </CompanyScreen>
  );
}
