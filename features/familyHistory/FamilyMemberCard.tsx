/*
 * Draws one relative as a card with relationship, status, name and conditions, and passes taps on
 * the edit and delete buttons to its parent. It keeps no state.
 */
import { View } from "react-native";
import { ALL_CONDITIONS, FAMILY_RELATIONSHIPS, type FamilyHistoryMember } from "@/domain/familyHistory";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";

interface Props {
  member: FamilyHistoryMember;
  onEdit: () => void;
  onDelete: () => void;
}

/** One relative, with what they have or had. */
export function FamilyMemberCard({ member, onEdit, onDelete }: Props) {
  // Missing fields get defaults: a relative without isAlive is shown as living.
  const { name, relationship, isAlive = true, causeOfDeath, conditions = [] } = member;
  // An unknown relationship finds nothing; its raw id then serves as title, with a general icon.
  const relation = FAMILY_RELATIONSHIPS.find(({ id }) => id === relationship);
  const title = relation?.name ?? relationship;
  /** Tells two brothers apart. */
  const who = [title, name].filter(Boolean).join(", ");
  // The icon is looked up by id, and a condition outside the catalogue gets a bullet. With age
  // "45" the tag ends in "(45 yrs)"; an empty age adds nothing.
  const words = conditions.map(({ id, name, ageOfOnset }) => {
    const icon = ALL_CONDITIONS.find((condition) => condition.id === id)?.icon ?? "•";
    return `${icon} ${name}${ageOfOnset ? ` (${ageOfOnset} yrs)` : ""}`;
  });
  return (
    <Card
      icon={relation?.icon ?? "👤"}
      title={title}
      subtitle={isAlive ? "🟢 Living" : ["⚫ Deceased", causeOfDeath].filter(Boolean).join(" - ")}
      right={
        <View style={{ flexDirection: "row" }}>
          <IconButton quiet icon="✏️" label={`Edit ${who}`} onPress={onEdit} />
          <IconButton quiet icon="🗑️" label={`Delete ${who}`} onPress={onDelete} />
        </View>
      }
    >
      {name ? <Text>{name}</Text> : null}
      {words.length ? <Tags words={words} /> : <Text tone="dim">No known health conditions</Text>}
    </Card>
  );
}
