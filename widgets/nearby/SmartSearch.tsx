import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { logged } from "@/services/load";
import { useWork } from "@/services/work";
import { Button } from "../kit/Button";
import { IconButton } from "../kit/IconButton";
import { SearchField } from "../kit/SearchField";
import { Tags } from "../kit/Tags";
import { Text } from "../kit/Text";

interface Props {
  placeholder: string;
  text: string;
  keywords: readonly string[];
  /** Nobody is called what was typed. */
  isUnknown: boolean;
  onChange: (text: string) => void;
  /** Finds out what a text means. */
  understand: (text: string) => Promise<void>;
  onClear: () => void;
}

/** Looks for a name as it is typed, and for what a few plain words mean when asked to, or when nobody has that name. */
export function SmartSearch({
  placeholder,
  text,
  keywords,
  isUnknown,
  onChange,
  understand,
  onClear,
}: Props) {
  const { busy, send } = useWork();
  const search = () => {
    if (text.trim())
      send(
        () => understand(text),
        "The AI search did not answer. You can search by name meanwhile.",
        "Smart search error:",
      );
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each text is looked up once, when nobody types on
  useEffect(() => {
    if (!isUnknown || !text.trim()) return;
    const timer = setTimeout(() => logged("understanding a search", understand(text)).catch(() => {}), 500);
    return () => clearTimeout(timer);
  }, [isUnknown, text]);

  return (
    <View style={styles.search}>
      <View style={styles.row}>
        <View style={styles.field}>
          <SearchField
            label="Search"
            placeholder={placeholder}
            value={text}
            onChange={onChange}
            onSubmitEditing={search}
          />
        </View>
        <Button
          kind="soft"
          title="🤖 AI"
          label="🤖 AI search"
          onPress={search}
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
