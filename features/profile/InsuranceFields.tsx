import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Press } from "@/widgets/kit/Press";
import { useReveal } from "@/widgets/kit/Scroller";
import { Text } from "@/widgets/kit/Text";
import type { DependentForm } from "./dependentForm";
import type { ProfileForm } from "./profileForm";

interface Props {
  form: DependentForm;
  onChange: (changes: Partial<DependentForm>) => void;
  holder: ProfileForm;
}

const ANSWERS = [
  { same: true, text: "✓ Yes, Same Policy", tint: color.goodTint, ink: "good" },
  { same: false, text: "✗ No, Different", tint: color.careTint, ink: "care" },
] as const;

/** Whose policy covers a dependent. */
export function InsuranceFields({ form, onChange, holder }: Props) {
  const section = useRef<View>(null);
  const reveal = useReveal();

  const answer = (sameInsurance: boolean) => {
    onChange({ sameInsurance });
    // What it opens lies below the edge of most phones.
    requestAnimationFrame(() => reveal(section.current));
  };

  return (
    <View ref={section} style={styles.section}>
      <Text kind="heading">🏥 Insurance Coverage</Text>
      <Text>Covered under same insurance policy?</Text>
      <View role="radiogroup" aria-label="Covered under same insurance policy?" style={styles.answers}>
        {ANSWERS.map(({ same, text, tint, ink }) => {
          const chosen = form.sameInsurance === same;
          return (
            <Press
              key={text}
              role="radio"
              aria-checked={chosen}
              onPress={() => answer(same)}
              style={[styles.answer, chosen && { backgroundColor: tint, borderColor: color[ink] }]}
            >
              <Text kind="label" tone={chosen ? ink : "ink"} center>
                {text}
              </Text>
            </Press>
          );
        })}
      </View>
      {form.sameInsurance === true ? <HolderPolicy holder={holder} /> : null}
      {form.sameInsurance === false ? (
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
      <Fact name="Provider:" value={holder.insuranceProvider} />
      <Fact name="Policy:" value={holder.insurancePolicy || "Not specified"} />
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
  answers: { flexDirection: "row", gap: space.s },
  answer: {
    flex: 1,
    padding: space.s,
    borderWidth: 1.5,
    borderColor: color.line,
    borderRadius: 12,
  },
});
