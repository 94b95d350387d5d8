import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

interface Props {
  question: string;
  answer: string;
}

/** A question that opens and closes by itself. */
export function FAQ({ question, answer }: Props) {
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.card}>
      <Press label={question} aria-expanded={open} onPress={() => setOpen(!open)} style={styles.row}>
        <Text kind="strong" style={styles.question}>
          {question}
        </Text>
        <Text aria-hidden kind="title" role="none" tone="good">
          {open ? "−" : "+"}
        </Text>
      </Press>
      {open ? (
        <Text kind="small" style={styles.answer}>
          {answer}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: space.l,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: 60 },
  question: { flex: 1 },
  answer: { paddingBottom: space.l },
});
