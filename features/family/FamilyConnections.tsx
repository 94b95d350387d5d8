import { useState } from "react";
import { allOf, useAnswer } from "@/services/load";
import { useProfile } from "@/services/profile";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Failed, Loading } from "@/widgets/kit/States";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { LinkSheet } from "./LinkSheet";
import { PatientIdCard } from "./PatientIdCard";
import { PendingCard } from "./PendingCard";

const STEPS = [
  {
    title: "Share Your Patient ID",
    text: "Share your unique Patient ID with your spouse or family member",
  },
  {
    title: "They Send a Request",
    text: "They enter your ID to request access to your health journeys",
  },
  {
    title: "Approve & Connect",
    text: "Once approved, they can view and support your Mom & Baby journey",
  },
];

/** Links between the accounts of a family: asked for by Patient ID, granted by whom it belongs to. */
export function FamilyConnections() {
  const userId = useUserId();
  const profile = useProfile(userId);
  const requests = useAnswer(
    "GET /api/mom-baby/link-requests/:userId",
    { userId },
    { doing: "fetching data" },
  );
  const [linking, setLinking] = useState(false);

  if (profile.loading || requests.loading)
    return (
      <Screen title="Family Connections">
        <Loading />
      </Screen>
    );
  const record = profile.data as { patientId?: string; patient_id?: string } | null | undefined;
  const patientId = record?.patientId ?? record?.patient_id;
  const { incoming = [], outgoing = [] } = requests.data ?? {};

  return (
    <Screen title="Family Connections" subtitle="Link accounts to share health journeys">
      <Failed load={allOf({ profile, requests })} text="Your connections could not be loaded." />
      {profile.failed ? null : (
        <Section title="My Patient ID">
          <PatientIdCard patientId={patientId} />
          <Text kind="small" tone="dim">
            Share this ID with family members to connect your health journeys
          </Text>
        </Section>
      )}
      <Section title="Connect with Family">
        <Button title="🔗 Link Family Member" label="Link Family Member" onPress={() => setLinking(true)} />
        <Text kind="small" tone="dim">
          Enter a family member's Patient ID to access their Mom & Baby ZaveRoz journeys
        </Text>
      </Section>
      {incoming.length ? (
        <Section title="Pending Requests" subtitle="These people want to connect with you">
          {incoming.map((request) => (
            <PendingCard key={request.link_id} request={request} onAnswered={requests.reload} />
          ))}
        </Section>
      ) : null}
      {outgoing.length ? (
        <Section title="Sent Requests" subtitle="Waiting for approval from these people">
          <Card>
            <Rows>
              {outgoing.map(({ link_id, target_name }) => (
                <Row key={link_id} icon="⏳" title={target_name || "User"} subtitle="Pending approval" />
              ))}
            </Rows>
          </Card>
        </Section>
      ) : null}
      <Section title="How It Works">
        <Card>
          <Steps steps={STEPS} />
        </Card>
      </Section>
      <Notice
        icon="💡"
        title="Partner Access:"
        text="Fathers can link to their wife's account to track pregnancy together and receive all updates!"
      />
      <LinkSheet
        visible={linking}
        patientId={patientId}
        onClose={() => setLinking(false)}
        onSent={requests.reload}
      />
    </Screen>
  );
}
