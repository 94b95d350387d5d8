import type { ReactNode } from "react";
import { color } from "@/platform/theme";
import { Card } from "../kit/Card";
import { Text } from "../kit/Text";
import { HelpButtons } from "./HelpButtons";

interface Props {
  title: string;
  /** What to do, in this order. */
  steps: readonly string[];
  /** More help, below the steps. */
  children?: ReactNode;
}

/** Stands before all else on a page that has heard of danger to somebody's life. */
export function HelpNow({ title, steps, children }: Props) {
  return (
    <Card edge={color.emergency} title={`🚨 ${title}`}>
      <HelpButtons />
      {steps.map((step) => (
        <Text key={step}>{step}</Text>
      ))}
      {children}
    </Card>
  );
}
