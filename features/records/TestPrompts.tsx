import { router } from "expo-router";
import { useState } from "react";
import type { RecommendedTest } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Dialog } from "@/widgets/kit/Dialog";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";

interface Props {
  userId: string;
  tests: readonly RecommendedTest[];
  onClose: () => void;
}

const moments = [
  { title: "Tomorrow", days: 1 },
  { title: "In 3 Days", days: 3 },
  { title: "In 1 Week", days: 7 },
];

/** Offers to book the tests that a doctor has asked for, or to be reminded of them. */
export function TestPrompts({ userId, tests, onClose }: Props) {
  const [later, setLater] = useState(false);
  const { busy, send } = useWork();
  const names = tests.map(({ name }) => name);

  const handleBookLabTests = () => {
    onClose();
    router.push({ pathname: "/main/lab-tests", params: { preselectedTests: names.join(",") } });
  };

  const handleSetReminder = async (days: number) => {
    const moment = new Date();
    moment.setDate(moment.getDate() + days);
    const body = {
      userId,
      type: "lab_test_reminder" as const,
      title: "🧪 Lab Test Reminder",
      message: `Don't forget to book your lab tests: ${names.join(", ")}`,
      scheduledFor: moment.toISOString(),
      data: { tests: [...tests] },
    };
    await send(
      async () => {
        await ask("POST /api/notifications/schedule", { body });
        const length = `${days} day${days > 1 ? "s" : ""}`;
        showAlert("Reminder Set! ⏰", `We'll remind you in ${length} to book your lab tests.`);
      },
      "The reminder could not be set. Please try again later.",
      "Error setting reminder:",
    );
    onClose();
  };

  if (!later)
    return (
      <Dialog visible firm icon="🧪" title="Lab Tests Recommended" onClose={() => {}}>
        <Text center>Your doctor has recommended the following tests. Would you like to book them now?</Text>
        <Card>
          <Rows>
            {names.map((name, i) => (
              <Row key={i} icon="🔬" title={name} />
            ))}
          </Rows>
        </Card>
        <Button title="📅 Book Lab Tests Now" onPress={handleBookLabTests} />
        <Button kind="plain" title="Not Now" onPress={() => setLater(true)} />
      </Dialog>
    );
  return (
    <Dialog visible firm icon="⏰" title="Set a Reminder?" onClose={() => {}}>
      <Text center>When would you like us to remind you to book these tests?</Text>
      {moments.map(({ title, days }) => (
        <Button
          key={days}
          kind="outline"
          title={title}
          disabled={busy}
          onPress={() => handleSetReminder(days)}
        />
      ))}
      {busy ? <Spinner /> : null}
      <Button kind="plain" title="Skip" disabled={busy} onPress={onClose} />
    </Dialog>
  );
}
