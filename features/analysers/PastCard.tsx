import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

interface Props {
  title: string;
  subtitle: string;
  lines?: number;
  /** Says that a tap opens it. */
  right: string;
  onPress: () => void;
  badges: ReactNode;
  /** Small print at the end; what is missing is left out. */
  notes: readonly (string | undefined)[];
}

/** Something that was analysed before. */
export const PastCard = ({ badges, notes, ...card }: Props) => (
  <Card {...card}>
    <View style={styles.foot}>
      {badges}
      {notes.map((note) =>
        note ? (
          <Text key={note} kind="tiny" tone="dim">
            {note}
          </Text>
        ) : null,
      )}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.m,
    rowGap: space.xs,
  },
});
