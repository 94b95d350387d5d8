/*
 * Lists what surrounds a journey as cards: the scanner, medicines, guideline sources, records and
 * vaccinations. The scanner is left to the parent through `onScan`, while the cards drawn by `Way`
 * push a route themselves. What is shown depends on one thing only, whether the journey is shared
 * by someone else.
 */
import { type Href, router } from "expo-router";
import { StyleSheet } from "react-native";
import type { MomBabyJourney } from "@/domain/motherBaby";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import type { RowProps } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { GuidelineSources } from "./GuidelineBadge";
import { vaccinesFor } from "./tasks";

interface Props {
  journey: MomBabyJourney;
  onScan: () => void;
}

/** What else helps along the way. Whoever only follows a journey has no papers or medicines in it. */
export function ResourcesTab({ journey, onScan }: Props) {
  // A missing, null or empty `shared_by` counts as the viewer's own journey. Once it holds a name,
  // the scanner, medicines and records cards drop out, and the guideline sources, the vaccination
  // card and the notice remain.
  const isOwn = !journey.shared_by;
  return (
    <>
      {isOwn ? (
        <>
          <Card
            icon="📸"
            title="Smart Prescription Scanner"
            subtitle="Upload prescriptions to auto-create medication reminders & follow-up tasks"
            onPress={onScan}
            style={styles.scanner}
          />
          <Way
            icon="💊"
            title="My Medications"
            subtitle="View and manage medication reminders auto-created from prescriptions"
            action="View Medications →"
            path="/main/medications"
          />
        </>
      ) : null}
      <Card title="📖 Guideline Sources">
        <Text>Our recommendations are based on trusted medical guidelines:</Text>
        <GuidelineSources />
      </Card>
      {isOwn ? (
        <Way
          icon="📁"
          title="Zidezu Records"
          subtitle="View all uploaded documents and medical records"
          action="View Records →"
          path="/main/health-records"
        />
      ) : null}
      <Way
        icon="💉"
        title="Vaccination Schedule"
        subtitle="Complete IAP-recommended vaccination timeline"
        action="View Schedule →"
        path={{ pathname: "/main/vaccination", params: vaccinesFor(journey) }}
      />
      <Notice text="⚕️ This app provides educational information only. Always consult your healthcare provider for medical decisions." />
    </>
  );
}

/**
 * The heading props come from `Row`, so they keep the same types there and here; `Way` spreads
 * them onto the card unchanged.
 */
interface WayProps extends Pick<RowProps, "icon" | "title" | "subtitle"> {
  action: string;
  /**
   * Either a plain path or an object with `pathname` and `params`, as the vaccination card needs
   * it to pass on details of the journey.
   */
  path: Href;
}

/**
 * The whole card takes the press, and the action text is only its label. `right` is given as null
 * on purpose: leaving it out would make it undefined, which is what lets a default value step in.
 */
const Way = ({ action, path, ...head }: WayProps) => (
  <Card {...head} right={null} onPress={() => router.push(path)}>
    <Text kind="label" tone="action">
      {action}
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  scanner: { backgroundColor: "#E8F5E9" },
});
