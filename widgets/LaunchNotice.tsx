import { useEffect, useState } from "react";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { Field } from "./kit/Field";
import { Text } from "./kit/Text";

interface Props {
  title: string;
  text: string;
  placeholder: string;
  /** Said for five seconds once the address is on the list. */
  thanks: string;
}

/** Asks for a message once watches can be connected. */
export function LaunchNotice({ title, text, placeholder, thanks }: Props) {
  const userId = useUserId();
  const [email, setEmail] = useState("");
  const [isListed, setListed] = useState(false);
  const { busy, send } = useWork();

  useEffect(() => {
    if (!isListed) return;
    const timer = setTimeout(() => setListed(false), 5000);
    return () => clearTimeout(timer);
  }, [isListed]);

  const handleNotifyMe = () => {
    const address = email.trim();
    if (!address || !userId) return;
    send(async () => {
      await ask("POST /api/smartwatch/launch-notice", { body: { userId, email: address } });
      setListed(true);
      setEmail("");
    }, "Your email could not be added to the list. Please try again.");
  };

  return (
    <Card title={title} subtitle={text}>
      {isListed ? (
        <Text kind="strong" tone="good" role="status">{`✅ ${thanks}`}</Text>
      ) : (
        <>
          <Field
            hideLabel
            label="Email"
            placeholder={placeholder}
            inputMode="email"
            autoCapitalize="none"
            autoComplete="email"
            value={email}
            onChange={setEmail}
            onSubmitEditing={handleNotifyMe}
          />
          <Button title="Notify Me" busy={busy} onPress={handleNotifyMe} />
        </>
      )}
    </Card>
  );
}
