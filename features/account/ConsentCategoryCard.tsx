/*
 * Draws one category of consents as a header row with a count and, while open, a switch for each
 * item. Values are read from and written to the consent store directly, whereas the parent decides
 * which card is open.
 */
import { isEssential, useConsentStore } from "@/stores/consent";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Switch } from "@/widgets/kit/Switch";
import type { ConsentCategory } from "./consentItems";

interface Props extends Pick<ConsentCategory, "icon" | "title" | "items"> {
  /**
   * Held by the parent, so that opening one card can close another.
   */
  open: boolean;
  onToggle: () => void;
}

/** One kind of consents; its switches show while it is open. */
export function ConsentCategoryCard({ icon, title, items, open, onToggle }: Props) {
  const { consents, updateConsent } = useConsentStore();
  // Essential consents count too: with three items of which two are on, it reads "2/3 enabled",
  // also while the card is closed.
  const enabled = `${items.filter(({ key }) => consents[key]).length}/${items.length} enabled`;
  return (
    <Card>
      <Rows>
        <Row icon={icon} title={title} subtitle={enabled} expanded={open} onPress={onToggle} />
        {open &&
          items.map(({ key, label, description }) => (
            <Row
              key={key}
              kind="label"
              title={label}
              badge={isEssential(key) ? <Badge tone="action" text="Required" /> : null}
              subtitle={description}
              right={
                <Switch
                  label={label}
                  value={consents[key]}
                  disabled={isEssential(key)}
                  onChange={(on) => updateConsent(key, on)}
                />
              }
            />
          ))}
      </Rows>
    </Card>
  );
}
