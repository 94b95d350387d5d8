import { Text } from "@/widgets/kit/Text";

/** Sentences in which the parts between asterisks are bold. */
export const Emphasised = ({ text }: { text: string }) => (
  <Text kind="small">
    {text.split("*").map((part, i) => (
      <Text key={i} kind="small" style={i % 2 ? { fontWeight: "700" } : undefined}>
        {part}
      </Text>
    ))}
  </Text>
);
