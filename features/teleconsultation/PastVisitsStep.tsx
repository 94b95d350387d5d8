/*
 * Lists the patient's past visits of all kinds, so that one can be followed up. The answer comes
 * grouped by kind, is put into one list by `inOrder`, and each visit becomes a card whose tap
 * hands it to the parent. With no visits the screen offers a new consultation instead.
 */
import { StyleSheet, View } from "react-native";
import type { PastInteraction } from "@/domain/teleconsultation";
import { capital } from "@/domain/text";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { inOrder } from "./rules";

interface Props {
  onBack: () => void;
  onNew: () => void;
  onChoose: (visit: PastInteraction) => void;
}

/** What a patient may come back to. */
export function PastVisitsStep({ onBack, onNew, onChoose }: Props) {
  const userId = useUserId();
  const visits = useAnswer(
    "GET /api/teleconsultation/user/:userId/past-interactions",
    { userId },
    { take: "pastInteractions", doing: "fetching past interactions" },
  );
  // Sorted only once the data is there; until then it stays undefined, so `Loaded` can tell
  // waiting from an empty list. `refresh` gets the unsorted `visits`, since only the data differs.
  const all = { ...visits, data: visits.data && inOrder(visits.data) };
  return (
    <Screen title="Past Visits" onBack={onBack} refresh={visits}>
      <Section title="Your Past Healthcare Interactions" subtitle="Select a visit to book a follow-up">
        <Loaded
          load={all}
          failed="Your past visits could not be loaded."
          empty={{
            icon: "📂",
            title: "No past interactions found",
            action: { title: "Start New Consultation", onPress: onNew },
          }}
        >
          {(list) =>
            list.map((visit) => <VisitCard key={visit.id} visit={visit} onPress={() => onChoose(visit)} />)
          }
        </Loaded>
      </Section>
    </Screen>
  );
}

/**
 * The keys are the icon names of a visit. `home` also stands in for a name that is not listed
 * here.
 */
const ICONS = { videocam: "📹", medkit: "⛑️", flask: "🧪", business: "🏥", home: "🏠" };

/**
 * Only two statuses have a tone of their own; anything else, such as "in_progress", gets "care".
 */
const toneOf = (status: string) =>
  status === "completed" ? "good" : status === "cancelled" ? "emergency" : "care";

/**
 * Every card can be tapped, also one without "Book Follow-up". `canBookFollowUp` decides later, in
 * `openingFor`, whether the new consultation starts with that doctor or with the chat.
 */
const VisitCard = ({ visit, onPress }: { visit: PastInteraction; onPress: () => void }) => {
  const { icon, typeLabel, date, doctorName, chiefComplaint, status, canBookFollowUp } = visit;
  // Turns a status into words: "in_progress" becomes "in progress". The tone is still taken from
  // the raw `status`.
  const words = status.replaceAll("_", " ");
  // Empty parts are filtered out before joining, so a visit without a doctor shows just its date
  // and no blank second line.
  return (
    <Card
      icon={ICONS[icon] ?? ICONS.home}
      title={typeLabel}
      subtitle={[date, doctorName && `Dr. ${doctorName}`].filter(Boolean).join("\n")}
      right={
        <View style={styles.end}>
          <Badge tone={toneOf(status)} text={capital(words)} />
          {canBookFollowUp ? (
            <Text kind="label" tone="action">
              Book Follow-up
            </Text>
          ) : null}
        </View>
      }
      onPress={onPress}
    >
      {chiefComplaint ? (
        <Text kind="small" numberOfLines={1}>
          {chiefComplaint}
        </Text>
      ) : null}
    </Card>
  );
};

/**
 * Aligns badge and follow-up label at the right edge of the card, though their widths differ.
 */
const styles = StyleSheet.create({ end: { alignItems: "flex-end", gap: 2 } });
