/*
 * Lets the user choose a type of journey, collects the answers for it and sends them to the
 * backend. While no known type is chosen, the screen shows the types; after that it shows the
 * form, whose edits come back through change as partial answers and are merged into one state. The
 * button at the foot runs the check first, then sends the request, and a confirmation leads back
 * to the overview of journeys.
 */
import { router } from "expo-router";
import { useState } from "react";
import { dateOf } from "@/domain/date";
import { calculateDueDate } from "@/domain/journey";
import type { JourneyType } from "@/domain/motherBaby";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { color } from "@/platform/theme";
import { useParams } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import { useCheck } from "@/widgets/kit/useCheck";
import { Followers } from "./Followers";
import { JourneyAnswers } from "./JourneyAnswers";
import { JOURNEY_TYPES, type JourneyForm, journeyRequestOf } from "./journeyTypes";

const inFull = new Intl.DateTimeFormat("en-IN", { day: "numeric", month: "long", year: "numeric" });

/** Begins to follow a pregnancy, the time before or after it, or a baby. */
export function CreateJourney() {
  const userId = useUserId();
  // The route may name the type already, which skips the choice. The cast proves nothing: a
  // missing or unknown value matches no entry of JOURNEY_TYPES, and the choice is shown.
  const [type, setType] = useState<JourneyType | undefined>(useParams("type").type as JourneyType);
  const [form, setForm] = useState<JourneyForm>({});
  const { busy, send, keyFor, isShown } = useWork();
  const chosen = JOURNEY_TYPES.find(({ id }) => id === type);

  const change = (answers: JourneyForm) => {
    const { lmp_date, due_date } = form;
    // A due date that was worked out goes with its period.
    const isWorkedOut = !!lmp_date && due_date === calculateDueDate(lmp_date);
    // The order of the spreads decides, as later ones win. A new period date replaces the due
    // date, even one typed by hand. Clearing the period empties the due date if it was the
    // calculated one, while one taken from a scan stays. The answers come last, so a due date
    // entered directly is kept as it is.
    setForm({
      ...form,
      ...(answers.lmp_date === "" && isWorkedOut && { due_date: "" }),
      ...(answers.lmp_date && { due_date: calculateDueDate(answers.lmp_date) }),
      ...answers,
    });
  };

  // An entry is a message when something is missing and false otherwise. Cleared dates are empty
  // strings and count as missing. For a pregnancy either date is enough.
  const check = useCheck({
    pregnancy:
      chosen?.id === "pregnancy" &&
      !form.lmp_date &&
      !form.due_date &&
      "Please enter your Last Menstrual Period date or Due Date",
    birth: chosen?.id === "baby_tracking" && !form.baby_dob && "Please enter your baby's date of birth",
  });

  const handleCreateJourney = (journeyType: JourneyType) =>
    check.passes() &&
    send(
      async () => {
        // Built once, so that the key is made from the very body that is sent.
        const body = journeyRequestOf(journeyType, form);
        const { current_week } = await ask("POST /api/mom-baby/journey/create", {
          query: { user_id: userId! },
          body,
          key: keyFor(body),
        });
        // The due date that was sent goes before one worked out from the period. With neither, the
        // message stays general.
        const due = body.due_date ?? (body.lmp_date && calculateDueDate(body.lmp_date));
        const message = due
          ? `Your pregnancy journey has started!\n\nYou're currently at Week ${current_week}.\nDue Date: ${inFull.format(dateOf(due))}`
          : "Your journey has been created successfully!";
        // Asked at the press, not when the alert opens, because the user may have left the screen
        // by then.
        const leave = () => isShown() && router.dismissTo("/main/mom-baby");
        showAlert("Journey Created! 🎉", message, [{ text: "Continue", onPress: leave }]);
      },
      "Failed to create journey",
      "Error creating journey:",
    );

  // Going back to this choice clears the type but not the form, so earlier answers are still there
  // when a type is chosen again.
  if (!chosen)
    return (
      <Screen title="Choose Journey Type" tint="#FCE4EC">
        <Text>What would you like to track?</Text>
        {JOURNEY_TYPES.map(({ id, tint, icon, title, subtitle }) => (
          <Card
            key={id}
            icon={icon}
            tint={color.card}
            title={title}
            subtitle={subtitle}
            onPress={() => setType(id)}
            style={{ backgroundColor: tint }}
          />
        ))}
      </Screen>
    );
  return (
    <Screen
      title="Setup Your Journey"
      tint={chosen.tint}
      footer={
        <Button
          title="Start My Journey 🚀"
          fill="#C2185B"
          busy={busy}
          onPress={() => handleCreateJourney(chosen.id)}
        />
      }
    >
      <Hero icon={chosen.icon} title={chosen.title} />
      <JourneyAnswers type={chosen.id} form={form} onChange={change} check={check} />
      {/* Whoever was let in for the last child may not be meant to know of the next one yet. */}
      <Section title="Who Will See It">
        <Followers />
      </Section>
      <Button
        kind="plain"
        title="← Choose Different Journey"
        disabled={busy}
        onPress={() => setType(undefined)}
      />
    </Screen>
  );
}
