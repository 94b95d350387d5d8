import { View } from "react-native";
import { Grid } from "./Grid";
import { legible } from "./legible";
import { Text, type Props as TextProps } from "./Text";

interface Props {
  figures: readonly {
    label: string;
    value: string | number;
    tone?: TextProps["tone"];
    /** A colour of its own, where a table of data names it. */
    hue?: string;
  }[];
  /** All of it is white. */
  onColor?: boolean;
}

/** Two to four numbers side by side, each above what it counts. */
export const Figures = ({ figures, onColor }: Props) => (
  <Grid columns={figures.length}>
    {figures.map(({ label, value, tone, hue }) => (
      <View key={label}>
        <Text
          kind="large"
          center
          tone={onColor ? "onColor" : tone}
          style={hue ? { color: legible(hue) } : null}
        >
          {value}
        </Text>
        <Text kind="tiny" center tone={onColor ? "onColor" : "dim"}>
          {label}
        </Text>
      </View>
    ))}
  </Grid>
);
