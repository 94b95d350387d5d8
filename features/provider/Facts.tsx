import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Rows } from "@/widgets/kit/Rows";

/** What a provider has said of themselves. What may be left blank and was is `undefined` or empty. */
export const Facts = ({ facts }: { facts: Record<string, string | undefined> }) => (
  <Card>
    <Rows>
      {Object.entries(facts).map(([label, value]) => (
        <Fact key={label} label={label} value={value || "Not set"} />
      ))}
    </Rows>
  </Card>
);
