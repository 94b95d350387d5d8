import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Removables } from "@/widgets/kit/Removables";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Section } from "@/widgets/kit/Section";
import { AddMedication } from "./AddMedication";
import { PRESETS } from "./list";
import type { NameSearch } from "./useNameSearch";

interface Props {
  list: readonly string[];
  onList: (list: readonly string[]) => void;
  search: NameSearch;
  onAdd: (name: string) => void;
  onAddTyped: () => void;
  /** The prescriptions are being fetched. */
  fetching: boolean;
  onPrescriptions: () => void;
  onScan: (camera: boolean) => void;
}

/** The medicines to be checked, and the ways to name them. */
export const ListView = ({ list, onList, search, fetching, onPrescriptions, onScan, ...adding }: Props) => (
  <>
    <Hero
      icon="💊"
      title="Drug Interaction Checker"
      text="Add your medications below and our AI will check for potentially dangerous interactions between them."
    />
    <Card
      title="📋 Import from Prescription"
      subtitle="Select a prescription from your Zidezu Records to automatically import all medications for interaction check."
    >
      <Button kind="soft" title="📄 Select from My Prescriptions" busy={fetching} onPress={onPrescriptions} />
    </Card>
    <Card
      title="📸 Scan Medicine"
      subtitle="Upload or take a photo of any medicine to identify it, learn its purpose, dosage instructions, and check expiry."
    >
      <Grid columns={2}>
        <Button kind="soft" title="📷 Take Photo" onPress={() => onScan(true)} />
        <Button kind="soft" title="🖼️ From Gallery" onPress={() => onScan(false)} />
      </Grid>
    </Card>
    {list.length ? (
      <Section title={`Your Medications (${list.length})`}>
        <Removables
          icon="💊"
          words={list}
          onRemove={(index) => onList(list.filter((_, other) => other !== index))}
        />
      </Section>
    ) : null}
    <AddMedication search={search} {...adding} />
    <Section title="Common Combinations to Check">
      <Card>
        <Rows>
          {PRESETS.map(({ names, ...preset }) => (
            <Row key={preset.title} {...preset} onPress={() => onList(names)} />
          ))}
        </Rows>
      </Card>
    </Section>
  </>
);
