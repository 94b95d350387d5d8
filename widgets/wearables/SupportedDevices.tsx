import { Badge } from "../kit/Badge";
import { Card } from "../kit/Card";
import { Section } from "../kit/Section";
import { Tags } from "../kit/Tags";

interface Props {
  subtitle: string;
  devices: readonly {
    icon: string;
    /** The brand's, behind the icon. */
    color?: string;
    name: string;
    brand: string;
    features: readonly string[];
  }[];
  /** How many features are named; the others are counted. */
  most?: number;
}

const named = (features: readonly string[], most: number) =>
  features.length > most ? [...features.slice(0, most), `+${features.length - most}`] : features;

/** The watches and trackers that can be connected one day. */
export const SupportedDevices = ({ subtitle, devices, most = Number.POSITIVE_INFINITY }: Props) => (
  <Section title="Supported Devices" subtitle={subtitle}>
    {devices.map(({ icon, color, name, brand, features }) => (
      <Card
        key={name}
        icon={icon}
        tint={color && `${color}20`}
        title={name}
        subtitle={brand}
        right={<Badge text="Soon" tone="care" />}
      >
        <Tags words={named(features, most)} />
      </Card>
    ))}
  </Section>
);
