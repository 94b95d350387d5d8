/*
 * Lays out one vaccine as a row: the caller's content on the left, and on the right either a badge
 * for its status or a button to book it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { VaccinationRecord } from "@/domain/vaccination";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";

interface Props {
  name: string;
  /**
   * Undefined brings the Book button; "taken" reads "✓ Taken", and any other status reads
   * "Booked".
   */
  status: VaccinationRecord["status"] | undefined;
  onBook: () => void;
  children: ReactNode;
}

/** A vaccine with what became of it, or else the way to book it. */
export const VaccineRow = ({ name, status, onBook, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.words}>{children}</View>
    {status ? (
      <Badge tone={status === "taken" ? "good" : "action"} text={status === "taken" ? "✓ Taken" : "Booked"} />
    ) : (
      <Button small kind="soft" title="Book" label={`Book ${name}`} onPress={onBook} />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1 },
});
