import type { Tone } from "@/platform/theme";
import { Choice, type ChoiceProps } from "./Choice";
import { Grid } from "./Grid";
import { type NamedOption, named, type Option } from "./option";
import { Tile } from "./Tile";

interface TileOption<T extends string> extends NamedOption<T> {
  /** Below the label. */
  subtitle?: string;
  /** The colour of its border while it is not chosen. */
  accent?: string;
  /** The colour of being chosen. */
  tone?: Tone;
  hue?: string;
  /** Filled with the colour of being chosen, under white words. */
  solid?: boolean;
}

interface Props<T extends string> extends ChoiceProps {
  options: readonly Option<T, TileOption<T>>[];
  /** One id, or a list where several may be chosen. */
  value: T | readonly T[] | null | undefined;
  /** Hears which tile was tapped; what that means is the screen's to say. */
  onChange: (id: T) => void;
  /** How many stand side by side where there is room, and how much each needs for its words. */
  columns?: number;
  least?: number;
}

/** A choice from a few things that an emoji makes plain. */
export function Tiles<T extends string>({
  options,
  value,
  onChange,
  columns = 2,
  least,
  ...choice
}: Props<T>) {
  const several = Array.isArray(value);
  return (
    <Choice {...choice} several={several}>
      <Grid columns={columns} least={least}>
        {named(options).map(({ id, label, ...look }) => (
          <Tile
            key={id}
            {...look}
            title={label}
            kind={columns > 2 && look.icon ? "tiny" : "label"}
            role={several ? "checkbox" : "radio"}
            value={several ? value.includes(id) : value === id}
            onPress={() => onChange(id)}
          />
        ))}
      </Grid>
    </Choice>
  );
}
