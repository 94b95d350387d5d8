/*
 * Lets the person switch consents one by one or all together. The two buttons and the switches
 * inside the category cards write to the same consent store, so a bulk change shows at once in the
 * counts and switches of the cards. This screen itself keeps only which category is open.
 */
import { router } from "expo-router";
import { useState } from "react";
import { showAlert } from "@/platform/alert";
import { useConsentStore } from "@/stores/consent";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { ConsentCategoryCard } from "./ConsentCategoryCard";
import { CONSENT_CATEGORIES, type ConsentCategory } from "./consentItems";

/** What the person allows the app to collect, send and share. */
export function ConsentManagementScreen() {
  const { consents, acceptAllConsents, rejectOptionalConsents } = useConsentStore();
  // A single id, so at most one category is open, at first "data". Pressing the header of the open
  // card sets undefined and closes it; pressing another one moves the id there, which closes the
  // former.
  const [open, setOpen] = useState<ConsentCategory["id"] | undefined>("data");

  // Nothing is asked beforehand: the press changes the store and the alert only reports it.
  const acceptAll = () => {
    acceptAllConsents();
    showAlert("Consents Updated", "All optional consents have been enabled.");
  };
  // The counterpart of acceptAll. Essential consents cannot be switched off in the cards either,
  // where their switches are disabled.
  const essentialOnly = () => {
    rejectOptionalConsents();
    showAlert("Consents Updated", "Optional consents have been disabled.");
  };

  // The id is split off from each category because the card does not take it; it serves as the key
  // and is compared with open. The line with the last update is left out while the store has no
  // such time.
  return (
    <Screen title="Privacy & Consent">
      <Hero
        icon="🔐"
        title="Manage Your Consent"
        text="Control how Yorva Zidezu collects, uses, and shares your data. Essential permissions are required for the app to function."
      />
      <Grid columns={2}>
        <Button kind="good" title="✓ Accept All" label="Accept All" onPress={acceptAll} />
        <Button kind="outline" title="✕ Essential Only" label="Essential Only" onPress={essentialOnly} />
      </Grid>
      {CONSENT_CATEGORIES.map(({ id, ...category }) => (
        <ConsentCategoryCard
          key={id}
          {...category}
          open={open === id}
          onToggle={() => setOpen(open === id ? undefined : id)}
        />
      ))}
      <Notice
        icon="ℹ️"
        text="Changes take effect immediately. You can update your preferences at any time. Some changes may require you to restart the app."
      />
      {consents.lastUpdated ? (
        <Text kind="small" tone="dim" center>
          Last updated: {new Date(consents.lastUpdated).toLocaleDateString()}
        </Text>
      ) : null}
      <Card>
        <Rows>
          <Row icon="📄" title="Read Privacy Policy" onPress={() => router.push("/main/privacy-policy")} />
          <Row icon="📊" title="Manage My Data" onPress={() => router.push("/main/data-management")} />
        </Rows>
      </Card>
    </Screen>
  );
}
