import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { reveal } from "@/widgets/kit/Scroller";
import { Text } from "@/widgets/kit/Text";
import { Tiles } from "@/widgets/kit/Tiles";
import type { DependentForm } from "./dependentForm";
import type { ProfileForm } from "./profileForm";

interface Props {
  form: DependentForm;
  onChange: (changes: Partial<DependentForm>) => void;
  holder: ProfileForm;
}

const ANSWERS = [
  { id: "same", label: "✓ Yes, Same Policy", tone: "good" },
  { id: "other", label: "✗ No, Different", tone: "care" },
] as const;

/** Whose policy covers a dependent. */
export function InsuranceFields({ form, onChange, holder }: Props) {
  const section = useRef<View>(null);

  const { sameInsurance } = form;

  const answer = (id: (typeof ANSWERS)[number]["id"]) => {
    onChange({ sameInsurance: id === "same" });
    // What it opens lies below the edge of most phones.
    requestAnimationFrame(() => reveal(section.current));
  };

  return (
    <View ref={section} style={styles.section}>
      <Text kind="heading">🏥 Insurance Coverage</Text>
      <Tiles
        label="Covered under same insurance policy?"
        options={ANSWERS}
        value={sameInsurance === null ? null : sameInsurance ? "same" : "other"}
        onChange={answer}
      />
      {sameInsurance === true ? <HolderPolicy holder={holder} /> : null}
      {sameInsurance === false ? (
        <>
          <Field
            label="Insurance Provider"
            placeholder="e.g., Star Health, New India Assurance"
            value={form.insuranceProvider}
            onChange={(insuranceProvider) => onChange({ insuranceProvider })}
            autoComplete="off"
          />
          <Field
            label="Policy Number"
            placeholder="Enter policy number"
            value={form.insurancePolicy}
            onChange={(insurancePolicy) => onChange({ insurancePolicy })}
            autoComplete="off"
            autoCapitalize="characters"
          />
        </>
      ) : null}
    </View>
  );
}

const HolderPolicy = ({ holder }: Pick<Props, "holder">) =>
  holder.insuranceProvider ? (
    <Card title="Using Your Policy">
      <Fact label="Provider:" value={holder.insuranceProvider} />
      <Fact label="Policy:" value={holder.insurancePolicy || "Not specified"} />
    </Card>
  ) : (
    <Card title="Using Your Policy">
      <Notice
        tone="care"
        icon="⚠️"
        text="You haven't added insurance to your profile yet. Please update your profile first."
      />
    </Card>
  );

const styles = StyleSheet.create({
  section: { gap: space.m, paddingTop: space.l, borderTopWidth: 1, borderColor: color.line },
});
