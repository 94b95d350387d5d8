/*
 * Turns the optional fields of a record's analysis into cards. A missing field falls back to an
 * empty list or stays undefined, and the part then draws nothing, title included, so a caller can
 * place the parts without checking first. Flagged values and test results share one wrapper that
 * does this for them.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { HealthRecord, RecordAnalysis } from "@/domain/healthRecord";
import { isRecent, withoutHaste } from "@/domain/records";
import { color, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import { FlaggedValueCard, TestResultCard } from "./values";

/** The parts that a record shows of what was read from it, each only where there is something. */

interface ListProps {
  title: string;
  items?: readonly string[];
  /** Counted, in place of points. */
  numbered?: boolean;
}

/**
 * The index is part of the key because a list may hold the same sentence twice: two items "Rest"
 * get the keys "0 Rest" and "1 Rest". The shown numbers start at 1.
 */
export const ListPart = ({ title, items = [], numbered }: ListProps) =>
  items.length ? (
    <Card title={title}>
      {items.map((item, i) => (
        <View key={`${i} ${item}`} style={styles.line}>
          <Text tone="dim">{numbered ? `${i + 1}.` : "•"}</Text>
          <Text style={styles.words}>{item}</Text>
        </View>
      ))}
    </Card>
  ) : null;

interface TextProps {
  title: string;
  text?: string;
  /** It begins with a danger. */
  warns?: boolean;
}

/**
 * An empty string counts as no text, so no empty card appears.
 */
export const TextPart = ({ title, text, warns }: TextProps) =>
  text ? (
    <Card title={title} edge={warns ? color.emergency : undefined}>
      <Text>{text}</Text>
    </Card>
  ) : null;

/**
 * Takes the mapped array itself as its children, so the length is the number of cards.
 */
const Values = ({ title, children }: { title: string; children: ReactNode[] }) =>
  children.length ? <Section title={title}>{children}</Section> : null;

/**
 * The age of the record decides the wording: unless it is recent, the interpretation goes through
 * `withoutHaste`. The other fields of the value reach the card unchanged.
 */
export const FlaggedValues = ({ title, record }: { title: string; record: HealthRecord }) => (
  <Values title={title}>
    {(record.aiAnalysis?.flaggedValues ?? []).map(({ interpretation = "", ...flagged }, i) => (
      <FlaggedValueCard
        key={i}
        flagged={{
          ...flagged,
          interpretation: isRecent(record) ? interpretation : withoutHaste(interpretation),
        }}
        position={i + 1}
      />
    ))}
  </Values>
);

export const TestResults = ({
  title,
  results = [],
}: {
  title: string;
  results?: RecordAnalysis["testResults"];
}) => (
  <Values title={title}>
    {results.map((result, i) => (
      <TestResultCard key={i} result={result} />
    ))}
  </Values>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
});
