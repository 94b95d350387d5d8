import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { isEssential, useConsentStore } from "@/stores/consent";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Glyph } from "@/widgets/kit/Row";
import { Switch } from "@/widgets/kit/Switch";
import { Text } from "@/widgets/kit/Text";
import type { ConsentCategory } from "./consentItems";

interface Props extends Pick<ConsentCategory, "icon" | "title" | "items"> {
  open: boolean;
  onToggle: () => void;
}

/** One kind of consents; its switches show while it is open. */
export function ConsentCategoryCard({ icon, title, items, open, onToggle }: Props) {
  const { consents, updateConsent } = useConsentStore();
  const enabled = `${items.filter(({ key }) => consents[key]).length}/${items.length} enabled`;
  return (
    <Card style={styles.card}>
      <Press label={`${title}, ${enabled}`} aria-expanded={open} onPress={onToggle} style={styles.row}>
        <Glyph icon={icon} />
        <View style={styles.words}>
          <Text kind="strong">{title}</Text>
          <Text kind="small" tone="dim">
            {enabled}
          </Text>
        </View>
        <Text kind="title" role="none" tone="dim">
          {open ? "−" : "+"}
        </Text>
      </Press>
      {open
        ? items.map(({ key, label, description }) => (
            <View key={key} style={[styles.row, styles.item]}>
              <View style={styles.words}>
                <View style={styles.label}>
                  <Text kind="label">{label}</Text>
                  {isEssential(key) ? <Badge tone="action" text="Required" /> : null}
                </View>
                <Text kind="small" tone="dim">
                  {description}
                </Text>
              </View>
              <Switch
                label={label}
                on={consents[key]}
                disabled={isEssential(key)}
                onChange={(on) => updateConsent(key, on)}
              />
            </View>
          ))
        : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: space.s },
  row: { flexDirection: "row", alignItems: "center", gap: space.m, paddingVertical: space.s },
  item: { borderTopWidth: 1, borderColor: color.line, paddingVertical: space.m },
  words: { flex: 1, gap: 2 },
  label: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
});
