/*
 * Lists diagnostic centres and narrows them by text or to the registered ones. Filtering happens
 * in memory on the loaded list, so typing does not change the request. Tapping a card opens a
 * sheet for that lab; the button on the card opens the same sheet for a verified lab and the map
 * for any other. Until there is data, Loaded takes the place of the search and the list.
 */
import { memo, useMemo, useState } from "react";
import type { Lab } from "@/domain/lab";
import { useAnswer } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Chips } from "@/widgets/kit/Chips";
import { LongList } from "@/widgets/kit/LongList";
import { ResultCard } from "@/widgets/kit/ResultCard";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { centreAddressOf, fitting, openInMaps } from "./diagnosticCentres";
import { LabSheet } from "./LabSheet";

/** Every lab that is known: those that are registered can be booked, the others found on a map. */
export function FindLabsScreen() {
  // The parameters stay empty because neither the search text nor the filter is sent to the
  // server.
  const labs = useAnswer("GET /api/find-labs/search", {}, { take: "labs", doing: "loading labs" });
  const [text, setText] = useState("");
  const [registeredOnly, setRegisteredOnly] = useState(false);
  // Holds the lab itself, and undefined means that the sheet is closed. The sheet therefore stays
  // open even when a new filter drops its lab from the list.
  const [open, setOpen] = useState<Lab>();
  const all = labs.data;
  // Runs on the first render too, before anything is loaded, hence the empty fallback. The memo
  // spares the filtering when only the sheet opens or closes.
  const shown = useMemo(() => fitting(all ?? [], text, registeredOnly), [all, text, registeredOnly]);
  // Counted over all labs and not the shown ones, so the number on the chip stays put while the
  // person types.
  const registered = useMemo(() => all?.filter(({ isVerified }) => isVerified).length ?? 0, [all]);

  const title = "Find Diagnostic Centres";
  // Has to stay below the hooks, which React needs to run in the same order on every render. An
  // empty array is truthy, so an answer with no labs goes on to the full screen and its "No labs
  // found".
  if (!all)
    return (
      <Screen title={title}>
        <Loaded load={labs} failed="The labs could not be loaded.">
          {() => null}
        </Loaded>
      </Screen>
    );
  // There is a single chip, so its handler ignores what was picked and just flips the flag.
  return (
    <>
      <Screen title={title} subtitle={`${all.length} labs available`}>
        <SearchField
          label="Search"
          placeholder="Search by lab name, test type, location..."
          value={text}
          onChange={setText}
        />
        <Chips
          hideLabel
          label="Which labs"
          options={[{ id: "registered", label: `✅ Yorva Zidezu Registered (${registered})` }]}
          value={registeredOnly ? ["registered"] : []}
          onChange={() => setRegisteredOnly(!registeredOnly)}
        />
        <Text kind="heading" aria-live="polite">
          Diagnostic Centres ({shown.length})
        </Text>
        {shown.length ? (
          <LongList items={shown} keyOf={(lab) => lab.id}>
            {(lab) => <LabCard lab={lab} onOpen={setOpen} />}
          </LongList>
        ) : (
          <Empty icon="🔬" title="No labs found" text="Try a different search term" />
        )}
      </Screen>
      {open ? <LabSheet lab={open} onClose={() => setOpen(undefined)} /> : null}
    </>
  );
}

/**
 * The memo pays off because onOpen is a state setter, which React keeps the same between renders.
 * An inline function in its place would redraw the cards on each key press.
 */
const LabCard = memo(({ lab, onOpen }: { lab: Lab; onOpen: (lab: Lab) => void }) => {
  const { name, isVerified, nablAccredited, rating, distance, homeCollectionAvailable } = lab;
  // Blanks stand for facts to leave out and are filtered away below. A rating of 0 is dropped and
  // 4 reads "4.0", while distance is tested only for undefined and null, so that a lab 0 km away
  // still shows it.
  const facts = [
    rating > 0 ? `⭐ ${rating.toFixed(1)}` : "",
    distance === undefined || distance === null ? "" : `📏 ${distance} km`,
    homeCollectionAvailable ? "🏠 Home Collection" : "",
  ];
  // Label and action are chosen as a pair, so they cannot drift apart. The const assertions make
  // them tuples; plain arrays would lose which element is the text and which the function.
  const [title, onPress] = isVerified
    ? (["📋 View Tests & Book", () => onOpen(lab)] as const)
    : (["🧭 Navigate", () => openInMaps(lab)] as const);
  return (
    <ResultCard
      icon="🔬"
      title={name}
      badge={
        <>
          {isVerified ? <Badge tone="good" text="✅ Verified" /> : null}
          {nablAccredited ? <Badge tone="action" text="NABL" /> : null}
        </>
      }
      details={[centreAddressOf(lab)]}
      facts={facts.filter(Boolean)}
      onPress={() => onOpen(lab)}
      actions={[{ title, label: `${title}: ${name}`, onPress }]}
    />
  );
});
