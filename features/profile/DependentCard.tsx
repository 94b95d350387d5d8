import { StyleSheet, View } from "react-native";
import type { Dependent } from "@/domain/dependent";
import { space } from "@/platform/theme";
import { Avatar } from "@/widgets/kit/Avatar";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";
import { commaText } from "./commaList";

interface Props {
  person: Dependent;
  onRemove: () => void;
}

export const DependentCard = ({ person, onRemove }: Props) => {
  const { fullName, relationship, age, gender, bloodGroup, conditions, allergies } = person;
  return (
    <Card>
      <View style={styles.top}>
        <Avatar name={fullName} />
        <View style={styles.words}>
          <Text kind="strong">{fullName}</Text>
          <Text kind="small" tone="dim">
            {[relationship, age === null ? "" : `${age} yrs`, gender].filter(Boolean).join(" • ")}
          </Text>
        </View>
        <Press label={`Remove ${fullName}`} onPress={onRemove} style={styles.remove}>
          <Text tone="dim">✕</Text>
        </Press>
      </View>
      <View style={styles.facts}>
        <Health name="BLOOD" value={bloodGroup} />
        {conditions.length ? <Health name="CONDITIONS" value={commaText(conditions)} /> : null}
        {allergies.length ? <Health name="ALLERGIES" value={commaText(allergies)} warns /> : null}
      </View>
    </Card>
  );
};

const Health = ({ name, value, warns }: { name: string; value: string; warns?: boolean }) => (
  <View style={styles.fact}>
    <Text kind="tiny" tone="dim">
      {name}
    </Text>
    <Text kind="label" tone={warns ? "emergency" : "ink"}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1 },
  remove: { alignItems: "center" },
  facts: { flexDirection: "row", flexWrap: "wrap", columnGap: space.xl, rowGap: space.s },
  fact: { flexShrink: 1 },
});
