/*
 * Heads the dashboard with the company's name and plan, a refresh control and the logout button.
 * It holds no state and can be drawn before the company is known.
 */
import { StyleSheet, View } from "react-native";
import type { CorporateCompany } from "@/domain/corporate";
import { color, column, space } from "@/platform/theme";
import type { Load } from "@/services/load";
import { signOut } from "@/services/signOut";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Refresh } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";

interface Props {
  /**
   * While it is missing, the header reads "Company" and "TRIAL PLAN". An empty name or plan gets
   * the same words, as the fallbacks use || and not ??.
   */
  company?: CorporateCompany;
  refresh: Load;
}

/** Which company this is, and the way out: nothing lies beneath its dashboard. */
export const DashboardHeader = ({ company, refresh }: Props) => (
  <View style={styles.header}>
    <View style={styles.line}>
      <View style={styles.words}>
        <Text kind="small" tone="dim">
          Welcome back,
        </Text>
        <Text kind="title" aria-level={1} numberOfLines={2}>
          {company?.name || "Company"}
        </Text>
        <Badge tone="company" text={`${(company?.subscription_plan || "trial").toUpperCase()} PLAN`} />
      </View>
      <Refresh load={refresh} />
      <Button small kind="outline" title="Logout" onPress={signOut} />
    </View>
  </View>
);

/**
 * The words take the free width but ask for at least 160, so in a narrow header the buttons wrap
 * onto the next line instead of squeezing the name.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: color.card, borderBottomWidth: 1, borderColor: color.line },
  line: {
    ...column,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.s,
    padding: space.l,
  },
  words: { flex: 1, minWidth: 160, gap: space.xs },
});
