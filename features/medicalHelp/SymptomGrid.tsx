import { color } from "@/platform/theme";
import { Tiles } from "@/widgets/kit/Tiles";
import { SYMPTOMS, type Symptom } from "./symptoms";

interface Props {
  chosen: readonly Symptom[];
  onToggle: (symptom: Symptom) => void;
}

const options = SYMPTOMS.map((symptom) =>
  symptom.severity === "critical"
    ? ({ ...symptom, accent: color.emergency, tone: "emergency" } as const)
    : symptom,
);

export const SymptomGrid = ({ chosen, onToggle }: Props) => (
  <Tiles
    hideLabel
    label="Symptoms"
    options={options}
    columns={3}
    // "Unconsciousness" must fit.
    least={126}
    value={chosen.map(({ id }) => id)}
    onChange={(id) => onToggle(SYMPTOMS.find((symptom) => symptom.id === id)!)}
  />
);
