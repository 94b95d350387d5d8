import { useEffect, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { reveal } from "@/widgets/kit/Scroller";
import type { NameSearch } from "./useNameSearch";

interface Props {
  search: NameSearch;
  onAdd: (name: string) => void;
  onAddTyped: () => void;
}

/** A name that is typed, or chosen from those that hold what is typed. */
export function AddMedication({ search, onAdd, onAddTyped }: Props) {
  const field = useRef<TextInput>(null);
  const suggesting = search.suggestions.length > 0;

  // They stand below it, where a phone has its keyboard.
  useEffect(() => {
    if (suggesting) reveal(field.current);
  }, [suggesting]);

  return (
    <>
      <View style={styles.line}>
        <View style={styles.field}>
          <Field
            ref={field}
            label="Add Medication"
            placeholder="Search or type medication name..."
            returnKeyType="done"
            submitBehavior="submit"
            autoCorrect={false}
            maxLength={200}
            value={search.text}
            onChange={search.type}
            onFocus={search.open}
            onSubmitEditing={onAddTyped}
          />
        </View>
        {search.text.trim() ? <Button kind="soft" title="Add" onPress={onAddTyped} /> : null}
      </View>
      {suggesting ? (
        <Card>
          <Rows>
            {search.suggestions.map((name) => (
              <Row key={name} icon="💊" title={name} right="+ Add" onPress={() => onAdd(name)} />
            ))}
          </Rows>
        </Card>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-end", gap: space.s },
  field: { flex: 1 },
});
