import { View } from "react-native";
import { useColumnRoom } from "@/platform/room";
import { space } from "@/platform/theme";
import { Grid } from "./Grid";
import { legible } from "./legible";
import { Text, type Props as TextProps } from "./Text";
import { textWidth } from "./wordWidth";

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
export function Figures({ figures, onColor }: Props) {
  // Within a card
  const room = (useColumnRoom() - 4 * space.l) / figures.length - space.s;
  const isWide = figures.some(({ value }) => textWidth("large", `${value}`) > room);
  return (
    <Grid columns={figures.length}>
      {figures.map(({ label, value, tone, hue }) => (
        <View key={label}>
          <Text
            kind={isWide ? "lead" : "large"}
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
}
