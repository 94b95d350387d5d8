import { useState } from "react";
import type { ServiceInterestRequest } from "@/domain/services";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { Notice } from "./kit/Notice";
import { Text } from "./kit/Text";

interface Props {
  /** What is wanted, as the backend counts it. */
  serviceType: string;
  pincode?: string;
  /** Above the button. */
  prompt: string;
  /** Below it. */
  note?: string;
  /** Said once the interest is registered, unless the backend has words of its own. */
  thanks: string;
  /** The colour of the button, where a page has one of its own. */
  fill?: string;
}

/** Asks to be told when a service comes to where the person is. Nobody needs to be signed in for it. */
export function InterestBox({ serviceType, pincode, prompt, note, thanks, fill }: Props) {
  const user = useAuthStore((state) => state.user);
  const { busy, run } = useWork();
  const [failed, setFailed] = useState(false);
  const [said, setSaid] = useState("");

  const register = () =>
    run(async () => {
      const body: ServiceInterestRequest = {
        phone: user?.phone ?? "",
        userId: user?._id,
        pincode: pincode || "unknown",
        serviceType,
      };
      try {
        const { message } = await ask("POST /api/service-interest", { body });
        setSaid(message || thanks);
      } catch (error) {
        console.error("Error submitting interest:", error);
        setFailed(true);
      }
    });

  if (said) return <Notice icon="✅" tone="good" text={said} />;
  return (
    <Card>
      <Text kind="strong" center>
        {prompt}
      </Text>
      <Button title="🙋 I'm Interested" onPress={register} busy={busy} fill={fill} />
      {failed ? (
        <Text kind="small" tone="emergency" role="alert" center>
          Failed to register interest. Please try again.
        </Text>
      ) : note ? (
        <Text kind="small" tone="dim" center>
          {note}
        </Text>
      ) : null}
    </Card>
  );
}
