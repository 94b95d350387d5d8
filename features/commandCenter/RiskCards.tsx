/*
 * Shows a strip with a small card for each of `AREAS`, all leading to the detailed predictions.
 * Figures come from the center's predictions or, if there are none, from fixed examples, and the
 * subtitle then says that they are not the person's own.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import type { CommandCenterData, RiskKey } from "@/domain/commandCenter";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Progress } from "@/widgets/kit/Progress";
import { Section } from "@/widgets/kit/Section";
import { Strip } from "@/widgets/kit/Strip";
import { Text } from "@/widgets/kit/Text";
import { AREAS, riskBand } from "./bands";

/**
 * Plain percentages, where real predictions are objects with a `score`; `percentOf` tells them
 * apart by that. The record type demands an example for each risk key.
 */
const examples: Record<RiskKey, number> = {
  cardiovascular: 15,
  diabetes: 25,
  respiratory: 10,
  mentalHealth: 20,
};

const open = () => router.push("/main/health-command-center/risk-predictions");

/** What threatens the person; examples until something is known of them. */
export function RiskCards({ center }: { center?: CommandCenterData }) {
  const risks = center?.riskPredictions;
  const why = center
    ? "These are examples: too little is known of you for your own."
    : "These are examples until your own figures are loaded.";
  // The choice between real and example figures is made for the whole set. An area missing from
  // real predictions gives undefined and never borrows its example, which would pass for a real
  // figure.
  const percentOf = (key: RiskKey) => {
    const risk = (risks ?? examples)[key];
    return typeof risk === "object" ? risk.score : risk;
  };
  return (
    <Section
      title="🧬 Predictive Risk Analysis"
      subtitle={risks ? undefined : why}
      right={<Button small kind="plain" title="See Details →" onPress={open} />}
    >
      <Strip gap={12}>
        {AREAS.map(({ key, icon, title, accent }) => {
          const percent = percentOf(key);
          // Undefined is kept apart from 0: a score of 0 reads "0%" and "Low", an unknown one "--"
          // and "Not known". The example 25 for diabetes gives "Moderate".
          const band = percent === undefined ? undefined : riskBand(percent);
          return (
            <Card key={key} onPress={open} style={styles.card}>
              <Text>{`${icon} ${title}`}</Text>
              <Text kind="large">{percent === undefined ? "--" : `${Math.round(percent)}%`}</Text>
              <View aria-hidden>
                <Progress label={title} value={(percent ?? 0) / 100} fill={accent} />
              </View>
              <Badge text={band?.label ?? "Not known"} hue={band?.hue} />
            </Card>
          );
        })}
      </Strip>
    </Section>
  );
}

const styles = StyleSheet.create({ card: { width: 142, gap: 8 } });
