import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import type { Relation } from "./relations";

interface Props {
  relations: readonly Relation[];
  onChoose: (relation: Relation) => void;
}

export const RelationGrid = ({ relations, onChoose }: Props) => (
  <>
    <Text tone="dim">Who would you like to add as a dependent?</Text>
    <Grid columns={3}>
      {relations.map((relation) => (
        <Tile
          key={relation.id}
          icon={relation.icon}
          title={relation.label}
          onPress={() => onChoose(relation)}
        />
      ))}
    </Grid>
  </>
);
