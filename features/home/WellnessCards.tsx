import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

interface Area {
  icon: string;
  tint: string;
  title: string;
  text: string;
  isNew?: boolean;
  /** What awaits there; words to read, not to tap. */
  topics?: readonly [text: string, tint: string][];
  path: string;
}

const AREAS: readonly Area[] = [
  {
    icon: "🤖",
    tint: "#E8F1FB",
    title: "AI Zidezu Command",
    text: "Your Personal Zidezu Guardian & Risk Predictor",
    topics: [
      ["🎯 Risk Score", color.page],
      ["⌚ Wearables", color.page],
      ["📁 Records", color.page],
      ["💡 AI Insights", color.page],
    ],
    path: "/main/health-command-center",
  },
  {
    icon: "🧘",
    tint: "#F3E8FD",
    title: "Mental Wellness Hub",
    isNew: true,
    text: "Retreats, Therapists, Mindfulness & Crisis Support",
    topics: [
      ["🏔️ Retreats", "#F3E8FD"],
      ["👨‍⚕️ Therapists", "#E8F5E9"],
      ["🌿 Mindfulness", "#FFF3E0"],
    ],
    path: "/main/mental-wellness",
  },
  {
    icon: "🧬",
    tint: "#E8F5E9",
    title: "Advanced AI Tools",
    text: "Medical Records, Drug Checker, Second Opinion & more",
    path: "/main/health-records",
  },
];

export const WellnessCards = ({ onOpen }: { onOpen: (path: string) => void }) => (
  <Section title="Zidezu & Wellness" subtitle="All your health services in one place" dot={color.good}>
    {AREAS.map(({ icon, tint, title, text, isNew, topics, path }) => (
      <Card
        key={path}
        icon={icon}
        tint={tint}
        title={title}
        badge={isNew ? <Badge text="NEW" fill="#7B1FA2" /> : null}
        subtitle={text}
        onPress={() => onOpen(path)}
      >
        {topics ? (
          <View style={styles.topics}>
            {topics.map(([topic, tint]) => (
              <View key={topic} style={[styles.topic, { backgroundColor: tint }]}>
                <Text kind="tiny">{topic}</Text>
              </View>
            ))}
          </View>
        ) : null}
      </Card>
    ))}
  </Section>
);

const styles = StyleSheet.create({
  topics: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  topic: { paddingHorizontal: space.m - 2, paddingVertical: 3, borderRadius: radius.round },
});
