import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { ask } from "@/platform/request";
import { space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { Button } from "../kit/Button";
import { IconButton } from "../kit/IconButton";
import { SearchField } from "../kit/SearchField";
import { Tags } from "../kit/Tags";
import { Text } from "../kit/Text";

interface Props {
  placeholder: string;
  context: "doctor" | "hospital";
  text: string;
  keywords: readonly string[];
  onChange: (text: string) => void;
  /** Hears what a text was found to mean. */
  onUnderstood: (text: string, keywords: readonly string[], specialty?: string) => void;
  onClear: () => void;
}

/** Looks for a name as it is typed, and for what a few plain words mean when asked to. */
export function SmartSearch({
  placeholder,
  context,
  text,
  keywords,
  onChange,
  onUnderstood,
  onClear,
}: Props) {
  const { busy, send } = useWork();
  const understand = () => {
    if (!text.trim()) return;
    send(
      async () => {
        const body = { query: text, context };
        const meant = await ask("POST /api/places/smart-search-interpret", { body });
        onUnderstood(text, meant.keywords ?? [], meant.specialty);
      },
      "The AI search did not answer. You can search by name meanwhile.",
      "Smart search error:",
    );
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: what another screen has handed over is looked up once
  useEffect(understand, []);

  return (
    <View style={styles.search}>
      <View style={styles.row}>
        <View style={styles.field}>
          <SearchField
            label="Search"
            placeholder={placeholder}
            value={text}
            onChange={onChange}
            onSubmitEditing={understand}
          />
        </View>
        <Button
          kind="soft"
          title="🤖 AI"
          label="🤖 AI search"
          onPress={understand}
          busy={busy}
          disabled={!text.trim()}
        />
      </View>
      {keywords.length ? (
        <View style={styles.row}>
          <Text kind="small" tone="dim">
            AI filtering by:
          </Text>
          <View style={styles.field}>
            <Tags tone="action" words={keywords.slice(0, 4)} />
          </View>
          <IconButton quiet icon="✕" label="Clear AI search" onPress={onClear} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  search: { gap: space.s },
  row: { flexDirection: "row", alignItems: "center", gap: space.s },
  field: { flex: 1 },
});
