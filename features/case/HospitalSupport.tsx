import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { statusWords } from "@/domain/caseStatus";
import { clockTime } from "@/domain/date";
import type { HospitalSupportCase } from "@/domain/emergency";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Text } from "@/widgets/kit/Text";

const phases: Record<string, string> = {
  admission: "📋 Admission",
  treatment: "💊 Treatment",
  discharge: "📄 Discharge",
  post_discharge: "🏠 Post-Care",
};

const phaseText = (phase = "admission") => phases[phase] ?? `📋 ${statusWords(phase)}`;

interface Props {
  /** Opens at the hospital; until then only the way to it is shown. */
  support?: HospitalSupportCase;
  onChat: () => void;
  onShare: () => void;
}

/** Who looks after the patient once they are at a hospital. */
export const HospitalSupport = ({ support, onChat, onShare }: Props) => (
  <Card edge={color.action} title="🏥 Yorva Zidezu Care Hub" subtitle="Your dedicated hospital support team">
    <Notice
      tone="good"
      text="🎉 Phase 2 Support Activated! Our team will handle admission, insurance, and keep your family updated."
    />
    {support ? (
      <View>
        <Text kind="strong">📋 Case Details</Text>
        <Fact label="Hospital:" value={support.hospital_name} />
        <Fact label="Current Phase:">
          <Badge text={phaseText(support.phase)} tone="good" />
        </Fact>
        <Fact label="Status:">
          <Badge text={statusWords(support.status || "Pending")} tone="action" />
        </Fact>
      </View>
    ) : null}
    <Button title="💬 Chat with Agent" onPress={onChat} />
    <Button kind="outline" title="👥 Share with Family" onPress={onShare} />
    {support?.timeline?.length ? (
      <View style={styles.updates}>
        <Text kind="strong">Recent Updates</Text>
        {support.timeline
          .slice(-3)
          .reverse()
          .map(({ title, timestamp }) => (
            <Fact key={timestamp + title} label={title} value={clockTime(timestamp)} />
          ))}
      </View>
    ) : null}
    <Button
      kind="plain"
      title="Learn how Yorva Zidezu supports you →"
      onPress={() => router.push("/main/how-it-works")}
    />
  </Card>
);

const styles = StyleSheet.create({ updates: { gap: space.xs } });
