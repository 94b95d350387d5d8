/*
 * Turns the result of sending an SOS into what the person sees next: the case, a sign-in, or an
 * alert that offers a call to 112. A returned result goes through `finishSos`, while a thrown
 * error goes to `sosBroke`. The branches are tried in order, so being signed out is dealt with
 * before being offline.
 */
import type { EmergencyRequest } from "@/domain/emergency";
import type { Fix } from "@/domain/geo";
import { showAlert } from "@/platform/alert";
import { openCase } from "@/services/navigation";
import { signInForHelp } from "@/services/signOut";
import type { SOSSendResult } from "@/services/sos/emergency";
import { call112, tellSent, tellToCall } from "@/services/sos/emergencyAlerts";
import { sendSMSToEmergencyContacts } from "@/services/sos/emergencyContacts";

/** Leads the person on after "Confirm SOS", whatever became of it. */
export function finishSos(
  { success, caseId, offlineMode, signedOut }: SOSSendResult,
  { reason }: EmergencyRequest,
  point: Fix | null,
  /** False when the person has gone elsewhere meanwhile, or would see nothing yet: they are told, and stay. */
  canOpen: boolean,
  trouble = {
    title: "Connection Error",
    text: "Unable to reach emergency services. Please call 112 directly.",
  },
) {
  // Success counts here only together with a case id, since both ways on need one.
  if (success && caseId) {
    console.log("✅ SOS sent! Case ID:", caseId);
    if (canOpen) openCase(caseId);
    else tellSent(caseId);
  } else if (signedOut) signInForHelp();
  else if (offlineMode) {
    console.log("📴 SOS queued for offline sync");
    showAlert(
      "📴 No Internet Connection",
      "Your emergency request has been saved and will be sent when you're back online.\n\nWould you like to call 112 directly?",
      [
        { text: "Cancel", style: "cancel" },
        call112,
        {
          text: "SMS Contacts",
          // `reason` is the full text of the request, so for someone else it can already name the
          // patient and the typed place; `point` may be null.
          onPress: () => sendSMSToEmergencyContacts(`🚨 EMERGENCY: ${reason}\nI need help!`, point),
        },
      ],
    );
  } else {
    console.log("❌ SOS failed after retries");
    tellToCall(trouble.title, trouble.text);
  }
}

/**
 * For errors thrown on the way, where there is no result to choose a branch by.
 */
export const sosBroke = (error: unknown) => {
  console.error("Error creating emergency:", error);
  showAlert("Error", "Failed to create emergency. Would you like to call 112 directly?", [
    { text: "Cancel", style: "cancel" },
    call112,
  ]);
};
