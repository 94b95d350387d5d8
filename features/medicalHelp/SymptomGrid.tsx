import { View } from "react-native";
import { color } from "@/platform/theme";
import { Grid } from "@/widgets/kit/Grid";
import { Tile } from "@/widgets/kit/Tile";
import { SYMPTOMS, type Symptom } from "./symptoms";

interface Props {
  chosen: readonly Symptom[];
  onToggle: (symptom: Symptom) => void;
}

export const SymptomGrid = ({ chosen, onToggle }: Props) => (
  <View role="group" aria-label="Symptoms">
    {/* "Unconsciousness" must fit. */}
    <Grid columns={3} least={126}>
      {SYMPTOMS.map((symptom) => (
        <Tile
          key={symptom.id}
          icon={symptom.icon}
          title={symptom.label}
          kind="tiny"
          accent={symptom.severity === "critical" ? color.emergency : undefined}
          tone="emergency"
          role="checkbox"
          value={chosen.includes(symptom)}
          onPress={() => onToggle(symptom)}
        />
      ))}
    </Grid>
  </View>
);
