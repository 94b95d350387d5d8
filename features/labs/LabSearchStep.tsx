/*
 * Searches labs by name, with the text, the results and the outcome all held in the shared booking
 * and not here. Typing goes out through search.type, the results come back as rows, and tapping
 * one selects that lab.
 */
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Failed } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { kilometres, labNameOf } from "./shownLab";
import type { StepProps } from "./useLabBooking";

export function LabSearchStep({ booking: { search, go, select } }: StepProps) {
  // An empty found alone does not say whether an answer has come, so "No labs found" also waits
  // for the outcome "answered".
  const { text, type, found, outcome } = search;
  // Failed expects a load, so one is put together by hand from the outcome. Its reload calls type
  // with the unchanged text, so a retry depends on type accepting the same words again.
  return (
    <Screen title="Search Labs" onBack={() => go("selection_method")}>
      <SearchField
        autoFocus
        label="Lab name"
        placeholder="Search by lab name..."
        value={text}
        onChange={type}
      />
      {found.length ? (
        <Card>
          <Rows>
            {found.map((lab) => (
              <Row
                key={lab.id}
                icon="🏢"
                title={labNameOf(lab)}
                subtitle={lab.address}
                lines={1}
                right={kilometres(lab)}
                onPress={() => select(lab)}
              />
            ))}
          </Rows>
        </Card>
      ) : null}
      {outcome === "answered" && !found.length ? (
        <Text role="status" tone="dim" center>
          No labs found for "{text}"
        </Text>
      ) : null}
      <Failed
        load={{ failed: outcome === "failed", refreshing: false, reload: () => type(text) }}
        text="The search did not answer."
      />
    </Screen>
  );
}
