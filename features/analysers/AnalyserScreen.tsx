import type { ReactNode } from "react";
import { goBack } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Spinner } from "@/widgets/kit/Spinner";
import { Empty } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { HelpNow } from "@/widgets/sos/HelpNow";
import type { Analyser } from "./useAnalyser";

interface Props<Shown> {
  title: string;
  subtitle: string;
  analyser: Analyser<Shown>;
  /** What stands there while it is analysed. */
  analysing: { title: string; text: string; steps: readonly string[] };
  input: ReactNode;
  result: (shown: Shown) => ReactNode;
  history: ReactNode;
}

const STEPS = { input: undefined, analysing: "Analysing", result: "Result", history: "History" };

/** The four parts of an analyser's page, one in the place of the other. */
export function AnalyserScreen<Shown>({
  analyser,
  analysing,
  input,
  result,
  history,
  ...head
}: Props<Shown>) {
  const { part, shown, openHistory, toInput } = analyser;
  const isLater = part === "result" || part === "history";
  return (
    <Screen
      {...head}
      part={part}
      step={STEPS[part]}
      onBack={isLater ? toInput : goBack}
      right={
        part === "history" ? null : <Button small kind="plain" title="📋 History" onPress={openHistory} />
      }
    >
      {part === "input" ? input : null}
      {part === "analysing" ? (
        <>
          <Hero title={analysing.title} text={analysing.text}>
            <Spinner large />
          </Hero>
          <Card>
            {analysing.steps.map((step) => (
              <Text key={step}>{step}</Text>
            ))}
          </Card>
        </>
      ) : null}
      {part === "result" && shown ? result(shown) : null}
      {part === "history" ? history : null}
    </Screen>
  );
}

interface TroubleProps {
  text: string;
  onRetry: () => void;
}

/** It was read, but says nothing that could be analysed. A newborn's report may still not be able to wait. */
export const NotAnalysed = ({ text, onRetry }: TroubleProps) =>
  /\bgo to a hospital now\b/i.test(text) ? (
    <>
      <HelpNow title="This should not wait" steps={[text]} />
      <Button kind="outline" title="Analyze Another Report" onPress={onRetry} />
    </>
  ) : (
    <Empty
      icon="😕"
      title="Could Not Analyze"
      text={text}
      action={{ title: "Try Again", onPress: onRetry }}
    />
  );
