import { type ReactElement, type ReactNode, useDeferredValue, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Badge } from "../kit/Badge";
import { Chips } from "../kit/Chips";
import { LongList } from "../kit/LongList";
import { Notice } from "../kit/Notice";
import { Screen } from "../kit/Screen";
import { Empty, Loaded } from "../kit/States";
import { Switch } from "../kit/Switch";
import { Text } from "../kit/Text";
import { CannotWait } from "../sos/CannotWait";
import { ALL_FIELDS, type Directory, fitting, type Listing, type Wanted } from "./directory";
import { SmartSearch } from "./SmartSearch";
import { useNearby } from "./useNearby";

interface Props<Entry extends Listing> {
  directory: Directory<Entry>;
  /** The field of medicine that is chosen at first, in capitals or not, or whom one looks for: "Proctologist". */
  field?: string;
  /** Draws one result. Where a tap on it has no other use, it may call `onChoose`. */
  draw: (entry: Entry, chosen: boolean, onChoose: (id: string) => void) => ReactElement;
  /** Stands above the search, also while there is nothing to search: it may say whom to call. */
  banner?: (field: string) => ReactNode;
}

/** The search for doctors, hospitals and the like around the person. All narrowing happens on what was found once. */
export function NearbySearch<Entry extends Listing>({ directory, field = "", draw, banner }: Props<Entry>) {
  const { fields = [], narrowings } = directory;
  const fieldNamed = (name = "") => fields.find((one) => one.toLowerCase() === name.toLowerCase());
  const { found, isLost } = useNearby(directory);
  const [wanted, setWanted] = useState<Wanted>({
    // Of a kind that has no chip of its own, the search in plain words knows more.
    text: fieldNamed(field) ? "" : field,
    keywords: [],
    field: fieldNamed(field) ?? ALL_FIELDS,
    on: [],
  });
  const [chosen, setChosen] = useState<string>();
  const entries = found.data;
  // What is typed and tapped shows at once, also where a slow phone takes longer for hundreds of cards.
  const settled = useDeferredValue(wanted);
  const shown = useMemo(() => fitting(entries ?? [], directory, settled), [entries, directory, settled]);
  const counts = useMemo(
    () => narrowings.map(({ keeps }) => (entries ?? []).filter(keeps).length),
    [entries, narrowings],
  );

  if (!entries)
    return (
      <Screen title={directory.title}>
        {banner?.(wanted.field)}
        <Loaded load={found} loading={directory.loading}>
          {() => null}
        </Loaded>
      </Screen>
    );

  const change = (changes: Partial<Wanted>) => setWanted((now) => ({ ...now, ...changes }));
  const clear = () => change({ text: "", keywords: [], field: ALL_FIELDS });
  const toggle = (id: string) =>
    change({ on: wanted.on.includes(id) ? wanted.on.filter((one) => one !== id) : [...wanted.on, id] });
  const notes = [
    ...narrowings.map(({ id, note }) => (wanted.on.includes(id) ? note : "")),
    wanted.keywords.length ? directory.smartNote : "",
  ];

  const registered = entries.filter((entry) => entry.is_zivanta_verified).length;
  return (
    <Screen title={directory.title} right={<Badge tone="good" text={`${registered} Verified`} />}>
      {banner?.(wanted.field)}
      {isLost ? (
        <Notice icon="📍" text="Your position is not known. These are around the middle of New Delhi." />
      ) : null}
      <SmartSearch
        placeholder={directory.placeholder}
        context={directory.context}
        text={wanted.text}
        keywords={wanted.keywords}
        onChange={(text) => (text.trim() ? change({ text }) : clear())}
        onUnderstood={(query, keywords, specialty) =>
          setWanted((now) =>
            // Who has typed on meanwhile looks for something else.
            now.text === query ? { ...now, keywords, field: fieldNamed(specialty) ?? now.field } : now,
          )
        }
        onClear={clear}
      />
      <CannotWait text={settled.text} />
      {fields.length ? (
        <Chips
          strip
          label="Field of medicine"
          options={[ALL_FIELDS, ...fields]}
          value={wanted.field}
          onChange={(field) => change({ field })}
        />
      ) : null}
      <View>
        {narrowings.map(({ id, icon, label, counted }, i) => (
          <Switch key={id} label={label} value={wanted.on.includes(id)} onChange={() => toggle(id)}>
            <Text kind="small">{icon ? `${icon} ${label}` : label}</Text>
            <Text kind="small" tone="dim">
              ({counts[i]} {counted})
            </Text>
          </Switch>
        ))}
      </View>
      <Text kind="heading" aria-live="polite" style={styles.heading}>
        {directory.heading} ({shown.length}){notes.join("")}
      </Text>
      {shown.length ? (
        <LongList items={shown} keyOf={(entry) => entry.id}>
          {(entry) => draw(entry, entry.id === chosen, setChosen)}
        </LongList>
      ) : (
        <Empty {...directory.empty(wanted.keywords.length > 0)} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ heading: { marginTop: -space.xs } });
