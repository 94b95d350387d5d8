import { StyleSheet, View } from "react-native";
import type { Dependent } from "@/domain/dependent";
import { space } from "@/platform/theme";
import { Avatar } from "@/widgets/kit/Avatar";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { IconButton } from "@/widgets/kit/IconButton";
import { Row } from "@/widgets/kit/Row";
import { commaText } from "./commaList";

interface Props {
  person: Dependent;
  onRemove: () => void;
}

export const DependentCard = ({ person, onRemove }: Props) => {
  const { fullName, relationship, age, gender, bloodGroup, conditions, allergies } = person;
  return (
    <Card>
      <Row
        icon={<Avatar name={fullName} />}
        title={fullName}
        subtitle={[relationship, age === null ? "" : `${age} yrs`, gender].filter(Boolean).join(" • ")}
        right={<IconButton quiet icon="✕" label={`Remove ${fullName}`} onPress={onRemove} />}
      />
      <View style={styles.facts}>
        <Fact below label="BLOOD" value={bloodGroup} />
        {conditions.length ? <Fact below label="CONDITIONS" value={commaText(conditions)} /> : null}
        {allergies.length ? (
          <Fact below label="ALLERGIES" value={commaText(allergies)} tone="emergency" />
        ) : null}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  facts: { flexDirection: "row", flexWrap: "wrap", columnGap: space.xl, rowGap: space.s },
});
