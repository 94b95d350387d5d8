import { useState } from "react";
import { showAlert } from "@/platform/alert";
import { withReason } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { AddDependentSheet } from "./AddDependentSheet";
import { removeDependent } from "./calls";
import { DependentCard } from "./DependentCard";
import { isProfileComplete, type ProfileForm } from "./profileForm";
import type { Info } from "./useInfo";

type Props = Pick<Info, "userId" | "dependents"> & { form: ProfileForm };

/** The family members that a patient cares for. */
export function DependentsSection({ userId, dependents, form }: Props) {
  const [adding, setAdding] = useState(false);
  const complete = isProfileComplete(form);
  const { send } = useWork();

  const handleAddDependent = () => {
    if (complete) return setAdding(true);
    showAlert(
      "Complete Your Profile First",
      "Please fill in your Name, Age, Gender, and Blood Group before adding dependents.",
    );
  };

  const handleDeleteDependent = (id: string) => {
    const remove = async () => {
      await send(
        () => removeDependent(id),
        (error) => withReason("Failed to remove dependent", error),
        "Error deleting dependent:",
      );
      // Also after a failure: another device may have removed the person already.
      dependents.reload();
    };
    showAlert("Remove Dependent", "Are you sure you want to remove this dependent?", [
      { text: "Cancel", style: "cancel" },
      { text: "Remove", style: "destructive", onPress: remove },
    ]);
  };

  return (
    <Section
      title="👨‍👩‍👧‍👦 My Dependents"
      subtitle="Family members you care for"
      right={
        <Button small kind="outline" title="+ Add" label="+ Add a dependent" onPress={handleAddDependent} />
      }
    >
      {complete ? null : <Notice tone="care" icon="⚠️" text="Complete your profile below to add dependents" />}
      <Loaded load={dependents}>
        {(people) =>
          people.length ? (
            people.map((person) => (
              <DependentCard
                key={person._id}
                person={person}
                onRemove={() => handleDeleteDependent(person._id)}
              />
            ))
          ) : (
            <Card>
              <Row
                icon="👥"
                title="No dependents added"
                subtitle="Add family members to track their health too"
              />
            </Card>
          )
        }
      </Loaded>
      {adding ? (
        <AddDependentSheet
          userId={userId}
          holder={form}
          onClose={() => setAdding(false)}
          onAdded={dependents.reload}
        />
      ) : null}
    </Section>
  );
}
