/*
 * Shows who follows the user's journeys and lets this one be ended. Ending takes two steps: the
 * button only opens an alert, and its destructive choice runs `end`, which deletes the journey on
 * the server, closes the sheet and leaves the screen. While that runs, `busy` keeps the sheet from
 * being closed and the link to the family connections disabled.
 */
import { router } from "expo-router";
import type { MomBabyJourney } from "@/domain/motherBaby";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { Helpline } from "@/widgets/sos/Helpline";
import { Followers } from "./Followers";

interface Props {
  journey: MomBabyJourney;
  onClose: () => void;
}

/** Who follows a journey, and how it ends before its time. */
export function SettingsSheet({ journey, onClose }: Props) {
  const { busy, send, isShown } = useWork();

  // Nothing on the screen changes before the server has answered. If the request throws, the
  // closing and going back are never reached, so the sheet stays for another try.
  const end = () =>
    send(async () => {
      await ask("DELETE /api/mom-baby/journey/:journeyId", { journeyId: journey.id });
      // The journey is gone by now either way. The check matters for `goBack`, which would
      // otherwise leave whatever screen was opened in the meantime.
      if (!isShown()) return;
      onClose();
      // Comes after `onClose`, because the screen beneath the sheet belongs to a journey that no
      // longer exists.
      goBack();
    }, "Failed to end the journey. Please try again.");

  // The words about a loss follow the type. Planning shows none of them, baby tracking shows the
  // condolence and the helpline, and pregnancy and postpartum add the advice on fever and
  // bleeding. The button to end the journey is there for all types.
  return (
    <Sheet title="⚙️ Journey Settings" closable={!busy} onClose={onClose}>
      <Section title="Who Follows Your Journeys">
        <Followers />
        <Button
          kind="soft"
          title="Family Connections"
          disabled={busy}
          onPress={() => {
            onClose();
            router.push("/main/family-connections");
          }}
        />
      </Section>
      <Section title="End This Journey">
        <Text tone="dim">Were the dates wrong? End this journey and begin anew.</Text>
        {journey.journey_type === "pre_pregnancy" ? null : (
          <>
            <Text tone="dim">Have you lost your baby? We are very sorry. It was not your fault.</Text>
            {journey.journey_type === "baby_tracking" ? null : (
              <Text tone="dim">
                With a fever, or bleeding that soaks a pad in an hour, go to a hospital now.
              </Text>
            )}
            <Text tone="dim">To talk to someone, call Tele-MANAS at any hour.</Text>
            <Helpline />
          </>
        )}
        <Button
          kind="danger"
          title="End Journey"
          busy={busy}
          onPress={() =>
            showAlert("End This Journey?", "Its checklist goes. Your health records and medicines stay.", [
              { text: "Keep It", style: "cancel" },
              { text: "End Journey", style: "destructive", onPress: end },
            ])
          }
        />
      </Section>
    </Sheet>
  );
}
