/*
 * Lets a consultant search for services, tick them and save the selection. The selection lives in
 * the offer passed in; only the search text is kept here. Ticking a result and removing a selected
 * word both go through toggleService, so the two lists cannot disagree, and nothing is handed to
 * saveServices before the button is pressed.
 */
import { useState } from "react";
import { useAnswer } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Removables } from "@/widgets/kit/Removables";
import { SearchField } from "@/widgets/kit/SearchField";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Failed } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Tick } from "@/widgets/kit/Tick";
import type { Offer } from "./useOffer";

interface Props {
  visible: boolean;
  offer: Offer;
  /** The provider for whom the sheet loads its answers. */
  owner: string;
  onClose: () => void;
}

/** Letters from which on something is looked for. */
const ENOUGH = 2;

/** Under what patients find a consultant. */
export function ServicesSheet({ visible, offer, owner, onClose }: Props) {
  const { services, toggleService, saveServices, busy } = offer;
  const [text, setText] = useState("");
  // Trimmed before its length is measured, so " a " counts as one letter and starts no search.
  const q = text.trim();
  // Below two letters the query is null; from two on, "an" gives { q: "an" }.
  const found = useAnswer(
    "GET /api/wellness/service-types",
    { query: q.length < ENOUGH ? null : { q } },
    { take: "services", doing: "searching services", steady: true, owner },
  );
  // A short text empties the list here, whatever found may still hold. Undefined means that there
  // is no answer yet, so the note about no matches waits for found.data and does not show during a
  // first search.
  const names = q.length < ENOUGH ? [] : found.data;

  return (
    <Sheet
      visible={visible}
      title="Select Services"
      onClose={onClose}
      footer={
        <Button
          title="Save Services"
          disabled={busy}
          onPress={() => {
            // Not awaited: the sheet closes at once, and busy from the offer keeps the button
            // disabled while work is under way.
            saveServices();
            onClose();
          }}
        />
      }
    >
      <SearchField
        label="Search services"
        placeholder="Search services (e.g., Anxiety, Depression)"
        value={text}
        onChange={setText}
        busy={q.length >= ENOUGH && found.loading}
      />
      <Failed load={found} text="The services could not be searched." />
      {names?.length ? (
        <Card>
          {names.map((name) => (
            <Tick
              key={name}
              label={name}
              value={services.includes(name)}
              onChange={() => toggleService(name)}
            />
          ))}
        </Card>
      ) : found.data && q.length >= ENOUGH ? (
        <Text tone="dim">No service has this in its name.</Text>
      ) : null}
      <Section title={`Selected Services (${services.length})`}>
        <Removables icon="🏷️" words={services} onRemove={(index) => toggleService(services[index]!)} />
      </Section>
    </Sheet>
  );
}
