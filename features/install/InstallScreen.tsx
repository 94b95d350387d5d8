import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { isInstalled, isOnIPhone, showInstallOffer } from "@/platform/installation";
import { color, radius, space } from "@/platform/theme";
import { Benefits } from "@/widgets/kit/Benefits";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Emphasised } from "@/widgets/kit/Emphasised";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { BENEFITS, GUIDES, type Guide, howItWorks, INSIDE, QUESTIONS } from "./content";
import { FAQ } from "./FAQ";
import { InstallHead } from "./InstallHead";

/** Offers the browser app for installation; reached by its address only. */
export function InstallScreen() {
  const [onIPhone] = useState(isOnIPhone);
  const [installed] = useState(isInstalled);
  const [guide, setGuide] = useState<Guide>();
  const close = () => setGuide(undefined);

  const install = async () => {
    if (onIPhone) setGuide(GUIDES.iPhone);
    else if (!(await showInstallOffer())) setGuide(GUIDES.browser);
  };
  const installButton = (
    <Button
      kind="outline"
      title={onIPhone ? "📲  Install on iPhone" : "⬇️  Install Now — Free"}
      onPress={install}
    />
  );

  return (
    <Screen>
      <InstallHead installed={installed} installButton={installButton} />

      <Section title="Why install Yorva Zidezu?">
        <Benefits benefits={BENEFITS} />
      </Section>
      <Section title="What's inside">
        <Card>
          {INSIDE.map((row) => (
            <Row key={row.title} {...row} />
          ))}
        </Card>
      </Section>

      <Card edge={color.care} title="📢 Heads up — Early Bird Access">
        <Emphasised
          text={
            "You're getting first access to Yorva Zidezu! The full app is launching soon on the *Google Play Store* and *Apple App Store*.\n\nInstall the web app today and enjoy every feature instantly — no waiting for store approvals."
          }
        />
      </Card>
      <Card edge={color.good} title="🔒 Your data moves with you">
        <Emphasised text="When the Play Store / App Store version launches, just sign in with the *same phone number* — every record, prescription, appointment and care journey will be there waiting for you. Zero migration. Zero loss." />
      </Card>

      <Section title="How it works">
        <Card>
          <Steps steps={howItWorks(onIPhone)} />
        </Card>
      </Section>
      <Section title="Frequently asked">
        {QUESTIONS.map((row) => (
          <FAQ key={row.question} {...row} />
        ))}
      </Section>

      <View style={styles.closing}>
        <Text kind="title" tone="onColor" center>
          Ready to get started?
        </Text>
        <Text tone="onColor" center>
          Join thousands of users already on Yorva Zidezu
        </Text>
        {installButton}
      </View>
      <Text kind="small" tone="dim" center>
        {
          "Built with ❤️  for India's healthcare\n⚕️ For medical emergencies, always call 112 or your local emergency number."
        }
      </Text>

      <Sheet
        visible={!!guide}
        title={guide?.title ?? ""}
        onClose={close}
        footer={<Button title="Got it!" onPress={close} />}
      >
        {guide ? <Emphasised text={guide.lead} /> : null}
        <Steps steps={guide?.steps ?? []} />
        {guide?.tip ? <Text kind="small">{guide.tip}</Text> : null}
      </Sheet>
    </Screen>
  );
}

const styles = StyleSheet.create({
  closing: { gap: space.m, padding: space.xxl, borderRadius: radius.sheet, backgroundColor: color.ink },
});
