/*
 * Shows a searchable list of nearby hospitals under an emergency notice, and opens a sheet for one
 * of them. NearbySearch draws each result through `draw`, where a card can report that it was
 * opened.
 */
import { useState } from "react";
import { dial } from "@/platform/links";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { NearbySearch } from "@/widgets/nearby/NearbySearch";
import { HospitalCard } from "./HospitalCard";
import { HospitalSheet } from "./HospitalSheet";
import { type FoundHospital, hospitalDirectory } from "./hospitalDirectory";

/** The hospitals around a person. */
export function FindHospitalsScreen() {
  // The hospital whose sheet is open, or undefined for none. The cards set it and closing the
  // sheet clears it, so one sheet at most is shown.
  const [opened, setOpened] = useState<FoundHospital>();
  return (
    <>
      <NearbySearch
        directory={hospitalDirectory}
        banner={() => (
          <Notice
            tone="emergency"
            icon="🚨"
            text="In an emergency, call 112. Bed figures say how many a hospital has, not how many are free."
            right={<Button small kind="emergency" title="📞 112" onPress={() => dial("112")} />}
          />
        )}
        draw={(hospital, chosen, onChoose) => (
          <HospitalCard hospital={hospital} chosen={chosen} onChoose={onChoose} onOpen={setOpened} />
        )}
      />
      {opened ? <HospitalSheet hospital={opened} onClose={() => setOpened(undefined)} /> : null}
    </>
  );
}
