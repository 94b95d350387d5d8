import { type ReactElement, type ReactNode, useDeferredValue, useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ask } from "@/platform/request";
import { space } from "@/platform/theme";
import { logged } from "@/services/load";
import { Badge } from "../kit/Badge";
import { Chips } from "../kit/Chips";
import { LongList } from "../kit/LongList";
import { Notice } from "../kit/Notice";
import { Screen } from "../kit/Screen";
import { Empty, Loaded, Loading } from "../kit/States";
import { Switch } from "../kit/Switch";
import { Text } from "../kit/Text";
import { CannotWait } from "../sos/CannotWait";
import { ALL_FIELDS, type Directory, fitting, type Listing, type Wanted } from "./directory";
import { SmartSearch } from "./SmartSearch";
import { useNearby } from "./useNearby";

const everybody = { text: "", keywords: [], field: ALL_FIELDS };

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
export function NearbySearch<Entry extends Listing>({
  directory,
  field: opened = "",
  draw,
  banner,
}: Props<Entry>) {
  const { fields = [], narrowings, context } = directory;
  const fieldNamed = (name = "") => fields.find((one) => one.toLowerCase() === name.toLowerCase());
  const { found, isLost } = useNearby(directory);
  const [wanted, setWanted] = useState<Wanted>({
    text: "",
    keywords: [],
    field: fieldNamed(opened) ?? ALL_FIELDS,
    on: [],
  });
  /** The text that was last looked up, also in vain. */
  const [lookedUp, setLookedUp] = useState("");
  const [chosen, setChosen] = useState<string>();
  const entries = found.data;
  // A field that nobody here has would leave an empty page.
  const field = entries?.some(({ specialty }) => specialty === wanted.field) ? wanted.field : ALL_FIELDS;
  // What is typed and tapped shows at once, also where a slow phone takes longer for hundreds of cards.
  const settled = useDeferredValue(useMemo(() => ({ ...wanted, field }), [wanted, field]));
  const shown = useMemo(() => fitting(entries ?? [], directory, settled), [entries, directory, settled]);
  const counts = useMemo(
    () => narrowings.map(({ keeps }) => (entries ?? []).filter(keeps).length),
    [entries, narrowings],
  );

  /** Looks for what plain words mean, unless somebody has typed on meanwhile, or it would find nobody. */
  const understand = async (query: string, typed = query) => {
    const meant = await ask("POST /api/places/smart-search-interpret", { body: { query, context } }).finally(
      () => setLookedUp(query),
    );
    setWanted((now) => {
      const field = meant.specialty ? (fieldNamed(meant.specialty) ?? ALL_FIELDS) : now.field;
      const next = { ...now, text: query, keywords: meant.keywords ?? [], field };
      const isFound = fitting(entries ?? [], directory, { ...next, on: [] }).length > 0;
      return now.text === typed && isFound ? next : now;
    });
  };
  const isReady = !!entries;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a kind without a chip of its own is looked up once
  useEffect(() => {
    if (isReady && opened && !fieldNamed(opened))
      logged("understanding a search", understand(opened, "")).catch(() => {});
  }, [isReady]);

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
  /** What the former text was found to mean goes with it. */
  const begin = (changes: Partial<Wanted>) =>
    change(wanted.keywords.length ? { ...everybody, ...changes } : changes);
  const toggle = (id: string) =>
    change({ on: wanted.on.includes(id) ? wanted.on.filter((one) => one !== id) : [...wanted.on, id] });
  const notes = [
    ...narrowings.map(({ id, note }) => (wanted.on.includes(id) ? note : "")),
    wanted.keywords.length ? directory.smartNote : "",
  ];

  const isUnknown = !shown.length && !wanted.keywords.length;
  const registered = entries.filter((entry) => entry.is_zivanta_verified).length;
  return (
    <Screen title={directory.title} right={<Badge tone="good" text={`${registered} Verified`} />}>
      {banner?.(field)}
      {isLost ? (
        <Notice icon="📍" text="Your position is not known. These are around the middle of New Delhi." />
      ) : null}
      <SmartSearch
        placeholder={directory.placeholder}
        text={wanted.text}
        keywords={wanted.keywords}
        isUnknown={isUnknown}
        onChange={(text) => (text.trim() ? begin({ text }) : change(everybody))}
        understand={understand}
        onClear={() => change(everybody)}
      />
      <CannotWait text={settled.text} />
      {fields.length ? (
        <Chips
          strip
          label="Field of medicine"
          options={[ALL_FIELDS, ...fields]}
          value={field}
          onChange={(field) => begin({ field })}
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
      ) : isUnknown && wanted.text.trim() && wanted.text !== lookedUp ? (
        <Loading text={directory.loading} />
      ) : (
        <Empty {...directory.empty(wanted.keywords.length > 0)} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ heading: { marginTop: -space.xs } });
