/*
 * Lets the user pick conditions from a catalogue, search it, or type one that it lacks, with an
 * optional age of onset for each. All changes go to a local selection, which reaches the caller
 * only through the save button; closing the sheet otherwise drops them. The search text decides
 * which of two bodies is shown: the matches, or the folded categories followed by the custom
 * conditions. The field for a condition of one's own can appear in either.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  type CatalogueCondition,
  CONDITION_CATEGORIES,
  type FamilyHistoryCondition,
} from "@/domain/familyHistory";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Fold } from "@/widgets/kit/Fold";
import { SearchField } from "@/widgets/kit/SearchField";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import { customCondition, getFilteredConditions } from "./conditions";

interface Props {
  /** The categories that stand open: they stay so from one relative to the next. */
  expanded: readonly [open: ReadonlySet<string>, setOpen: (open: ReadonlySet<string>) => void];
  selectedConditions: readonly FamilyHistoryCondition[];
  onClose: () => void;
  onSave: (conditions: FamilyHistoryCondition[]) => void;
}

/** What a relative has or had, from a long list or in one's own words. */
export function ConditionSelectorModal({ expanded, selectedConditions, onClose, onSave }: Props) {
  // A copy taken when the sheet is mounted; later changes to the prop do not reach it.
  const [selected, setSelected] = useState([...selectedConditions]);
  const [search, setSearch] = useState("");
  const [open, setOpen] = expanded;
  /** What is being typed as a condition of one's own; closed without it. */
  const [other, setOther] = useState<string>();

  // Compared by id, because a selected entry is a different object from its catalogue condition:
  // it also carries ageOfOnset.
  const isSelected = ({ id }: { id: string }) => selected.some((one) => one.id === id);
  // Taking a tick away drops the entry together with its age, so ticking the condition again
  // starts with an empty age.
  const toggleCondition = (condition: CatalogueCondition) =>
    setSelected(
      isSelected(condition)
        ? selected.filter(({ id }) => id !== condition.id)
        : [...selected, { ...condition, ageOfOnset: "" }],
    );
  const toggleCategory = (name: string) => {
    // The set is shared state owned by the caller, so a copy is changed and handed back; the new
    // object is also what makes React render again.
    const next = new Set(open);
    // Set.delete returns false if the name was not there, which means the category was closed and
    // has to be opened.
    if (!next.delete(name)) next.add(name);
    setOpen(next);
  };
  const addOtherCondition = () => {
    // Submitting from the keyboard bypasses the disabled "Add" button, so blank text is refused
    // here too.
    if (!other?.trim()) return;
    setSelected([...selected, customCondition(other)]);
    setOther(undefined);
    // Emptying the search brings back the categories, where the new entry is visible under "Custom
    // Conditions".
    setSearch("");
  };

  // Used for matches, categories and custom conditions alike. The category is printed only where
  // the condition carries one.
  const renderConditionItem = (condition: CatalogueCondition & { category?: string }) => {
    // The age field below finds its entry by identity, so only that one object is replaced and the
    // order of the selection stays. Without an entry there is no age field.
    const entry = selected.find(({ id }) => id === condition.id);
    return (
      <View key={condition.id}>
        <Tick
          label={[condition.name, condition.category].filter(Boolean).join(", ")}
          value={!!entry}
          onChange={() => toggleCondition(condition)}
        >
          <Text>{`${condition.icon} ${condition.name}`}</Text>
          {condition.category ? (
            <Text kind="tiny" tone="dim">
              {condition.category}
            </Text>
          ) : null}
        </Tick>
        {entry ? (
          <View style={styles.age}>
            <Field
              label="Age at diagnosis (optional):"
              placeholder="e.g., 45"
              inputMode="numeric"
              maxLength={3}
              value={entry.ageOfOnset}
              onChange={(ageOfOnset) =>
                setSelected(selected.map((one) => (one === entry ? { ...one, ageOfOnset } : one)))
              }
            />
          </View>
        ) : null}
      </View>
    );
  };

  // Blanks alone count as no search, but otherwise the text is passed on untrimmed. A search
  // without matches gives an empty array, which is still truthy, so the "0 results found" section
  // appears and not the categories.
  const found = search.trim() ? getFilteredConditions(search) : undefined;
  // They belong to no category, so without a section of their own they could not be seen or
  // unticked again.
  const custom = selected.filter(({ isCustom }) => isCustom);
  // Undefined and "" differ here: undefined keeps the field closed, while "" is an open field with
  // nothing typed yet. Testing for truthiness would close it as soon as the text was deleted.
  const otherField =
    other === undefined ? null : (
      <>
        <Field
          autoFocus
          label="Enter condition name:"
          placeholder="e.g., Rare genetic disorder"
          maxLength={200}
          value={other}
          onChange={setOther}
          onSubmitEditing={addOtherCondition}
        />
        <View style={styles.actions}>
          <Button small title="Add" disabled={!other.trim()} onPress={addOtherCondition} />
          <Button small kind="plain" title="Cancel" onPress={() => setOther(undefined)} />
        </View>
      </>
    );

  return (
    <Sheet
      firm
      title="Select Zidezu Conditions"
      onClose={onClose}
      footer={
        <Button
          title={selected.length ? `Save (${selected.length}) Conditions` : "Save Conditions"}
          onPress={() => {
            // What was typed counts without a tap on "Add" too.
            onSave(other?.trim() ? [...selected, customCondition(other)] : selected);
            // Closing comes after saving, as the selection is gone once the caller unmounts the
            // sheet.
            onClose();
          }}
        />
      }
    >
      <SearchField
        label="Search conditions"
        placeholder="Search conditions..."
        autoCapitalize="none"
        value={search}
        onChange={setSearch}
      />
      {selected.length ? (
        <Text kind="label" tone="good">
          {`✓ ${selected.length} condition${selected.length > 1 ? "s" : ""} selected`}
        </Text>
      ) : null}
      {found ? (
        <Section title={`${found.length} result${found.length === 1 ? "" : "s"} found`}>
          {found.map(renderConditionItem)}
          {found.length ? null : (
            <>
              <Text tone="dim">No conditions match your search</Text>
              <Button
                kind="outline"
                title={`+ Add "${search}" as custom condition`}
                onPress={() => setOther(search)}
              />
            </>
          )}
          {otherField}
        </Section>
      ) : (
        <>
          {CONDITION_CATEGORIES.map(({ name, conditions }) => (
            <Fold
              key={name}
              title={name}
              subtitle={`${conditions.filter(isSelected).length}/${conditions.length}`}
              open={open.has(name)}
              onToggle={() => toggleCategory(name)}
            >
              {conditions.map(renderConditionItem)}
            </Fold>
          ))}
          {custom.length ? (
            <Section title="Custom Conditions">{custom.map(renderConditionItem)}</Section>
          ) : null}
          {otherField ?? (
            <Button kind="outline" title="➕ Add Other Condition" onPress={() => setOther("")} />
          )}
        </>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  age: { paddingLeft: 38, paddingBottom: space.s },
  actions: { flexDirection: "row", gap: space.s },
});
