import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { counted } from "@/domain/number";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Arrow, Row } from "@/widgets/kit/Row";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { toneOfScore } from "@/widgets/score/scoreColor";
import { type FamilyHealthMember, formatAssessmentDate, getRiskLevel } from "./rules";

const avatars: [words: RegExp, icon: string][] = [
  [/^(child|son|daughter)$/i, "👶"],
  [/^(spouse|wife|husband)$/i, "💑"],
  [/^(parent|mother|father)$/i, "👴"],
];

const takeAssessment = ({ id, type, name, relation, age, gender }: FamilyHealthMember) =>
  router.push(
    type === "self"
      ? "/main/health-questionnaire"
      : {
          pathname: "/main/health-questionnaire",
          params: {
            familyMemberId: id,
            familyMemberName: name,
            familyMemberRelation: relation || "Family Member",
            familyMemberAge: age === undefined ? "" : String(age),
            familyMemberGender: gender ?? "",
          },
        },
  );

interface Props {
  member: FamilyHealthMember;
  /** The assessments are known: whoever has none is asked to take one. */
  assessed: boolean;
  onPress: () => void;
}

/** How one member of the family is doing. */
export function MemberCard({ member, assessed, onPress }: Props) {
  const {
    type,
    name,
    relation = "",
    age,
    loading,
    healthSummary,
    failed,
    recordCount,
    hasAssessment,
  } = member;
  const score = healthSummary?.overallHealthScore?.score;
  const avatar = avatars.find(([words]) => words.test(relation))?.[1] ?? "👤";
  const who = type === "self" ? "Self" : relation || "Dependent";
  const isUnknown = !healthSummary && !loading && !failed && !recordCount && !hasAssessment;
  return (
    <Card>
      <Press onPress={onPress} style={styles.head}>
        <Row
          icon={type === "self" ? "👤" : avatar}
          title={name}
          subtitle={age ? `${who} • ${age} yrs` : who}
          right={
            <View style={styles.right}>
              {loading ? <Spinner /> : <Badge text={`${score ?? "--"}`} tone={toneOfScore(score)} />}
              <Arrow />
            </View>
          }
        />
        {healthSummary ? <Known member={member} /> : null}
        {failed ? <Text tone="dim">The summary could not be loaded.</Text> : null}
        {isUnknown ? (
          <Text tone="dim">No health records yet. Upload documents to see health insights.</Text>
        ) : null}
      </Press>
      {assessed ? <Assessment member={member} /> : null}
    </Card>
  );
}

function Known({ member: { healthSummary, recordCount } }: { member: FamilyHealthMember }) {
  const { currentIssues, futureRisks = [], vaccineRecommendations = [] } = healthSummary!;
  const { critical = [], generic = [] } = currentIssues ?? {};
  const risk = getRiskLevel(healthSummary!);
  const concern = critical[0] ?? generic[0];
  return (
    <>
      <View style={styles.line}>
        <Text kind="label" tone={risk.tone}>{`● ${risk.label}`}</Text>
        <Text kind="small" tone="dim" style={styles.end}>
          {counted(recordCount, "record")}
        </Text>
      </View>
      <View style={styles.line}>
        {critical.length ? <Badge text={`🚨 ${critical.length} Critical`} tone="emergency" /> : null}
        {futureRisks.length ? <Badge text={`⚠️ ${counted(futureRisks.length, "Risk")}`} tone="care" /> : null}
        {vaccineRecommendations.length ? (
          <Badge text={`💉 ${counted(vaccineRecommendations.length, "Vaccine")}`} tone="company" />
        ) : null}
      </View>
      {concern ? <Text kind="small" numberOfLines={1}>{`Top Concern: ${concern}`}</Text> : null}
    </>
  );
}

function Assessment({ member }: { member: FamilyHealthMember }) {
  const { type, name, hasAssessment, assessmentScore, lastAssessmentDate } = member;
  const take = () => takeAssessment(member);
  if (!hasAssessment)
    return (
      <View style={styles.invitation}>
        <Row
          icon="📋"
          title="Take Zidezu Assessment"
          subtitle={`Get AI-powered health score for ${type === "self" ? "yourself" : name}`}
          onPress={take}
        />
      </View>
    );
  return (
    <>
      <View style={styles.line}>
        <Text kind="label">AI Zidezu Score:</Text>
        <Badge text={`${assessmentScore || "--"}`} tone={toneOfScore(assessmentScore)} />
        <Text kind="small" tone="dim" style={styles.end}>
          {`Last assessed: ${formatAssessmentDate(lastAssessmentDate)}`}
        </Text>
      </View>
      <Button small kind="outline" title="🔄 Retake Assessment" onPress={take} />
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.s },
  right: { flexDirection: "row", alignItems: "center", gap: space.s },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  end: { marginLeft: "auto" },
  invitation: { padding: space.s, borderRadius: radius.small, backgroundColor: color.actionTint },
});
