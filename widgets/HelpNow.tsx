import { useState } from "react";
import { dial } from "@/platform/links";
import { color } from "@/platform/theme";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { Grid } from "./kit/Grid";
import { Text } from "./kit/Text";
import { SosSheet } from "./sos/SosSheet";

interface Props {
  title: string;
  /** What to do, in this order. */
  steps: readonly string[];
}

/** Stands before all else on a page that has heard of danger to somebody's life. */
export function HelpNow({ title, steps }: Props) {
  const [isCalling, setCalling] = useState(false);
  return (
    <>
      <Card edge={color.emergency} title={`🚨 ${title}`}>
        {steps.map((step) => (
          <Text key={step}>{step}</Text>
        ))}
        <Grid columns={2}>
          <Button kind="emergency" title="📞 Call 112" onPress={() => dial("112")} />
          <Button kind="danger" title="🆘 Send SOS" onPress={() => setCalling(true)} />
        </Grid>
      </Card>
      <SosSheet visible={isCalling} onClose={() => setCalling(false)} />
    </>
  );
}
