import { useState } from "react";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

interface Props {
  question: string;
  answer: string;
}

/** A question that opens and closes by itself. */
export function FAQ({ question, answer }: Props) {
  const [open, setOpen] = useState(false);
  return (
    <Card>
      <Row title={question} expanded={open} onPress={() => setOpen(!open)} />
      {open ? <Text kind="small">{answer}</Text> : null}
    </Card>
  );
}
