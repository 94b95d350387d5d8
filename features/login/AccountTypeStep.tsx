/*
 * Shows the login step in which a person goes on either as an individual or as the administrator
 * of a company. A press is remembered here and handed to one of two functions, which get the
 * shared login object and take over from there. The login's busy flag then comes back through the
 * props and is combined with the remembered press to mark the right card.
 */
import { useState } from "react";
import { Button } from "@/widgets/kit/Button";
import { chooseCompany, chooseIndividual } from "./accountType";
import { ChoiceCard } from "./ChoiceCard";
import { StepCard } from "./StepCard";
import type { Login } from "./useLogin";

export function AccountTypeStep({ login }: { login: Login }) {
  // Undefined until a card is pressed. login.busy belongs to the whole login and does not say
  // which card started the work.
  const [choice, setChoice] = useState<"patient" | "company">();
  const toPhone = () => login.show("phone");

  // The branch tests next, not choice: setChoice takes effect with the next render, so choice
  // still holds the earlier value here. Whatever is not "company" goes the individual way.
  const choose = (next: typeof choice) => {
    setChoice(next);
    if (next === "company") chooseCompany(login);
    else chooseIndividual(login);
  };

  // After a press on the company card, choice is "company": while login.busy is true, that card
  // gets busy = true and the other one false. With login.busy alone, both would show a spinner.
  return (
    <StepCard title="Choose Account Type" subtitle="Select how you want to use Yorva Zidezu" onBack={toPhone}>
      <ChoiceCard
        icon="👤"
        title="Individual User"
        subtitle="Personal health management, emergency SOS, medical records & family health tracking"
        onPress={() => choose("patient")}
        busy={login.busy && choice === "patient"}
      />
      <ChoiceCard
        company
        icon="🏢"
        title="Corporate Admin"
        subtitle="Employee health programs, workplace emergencies, health camps & bulk management"
        onPress={() => choose("company")}
        busy={login.busy && choice === "company"}
      />
      <Button kind="plain" title="← Back to Phone" onPress={toPhone} />
    </StepCard>
  );
}
