/*
 * Shows the relatives of the user with the genetic risks found, and opens a form to add or edit
 * one. The hook holds the data: the form and the delete dialog only hand it a relative to keep or
 * an id to remove. One piece of state tells whether the form is open and for whom. A change that
 * has not been saved is announced with a button to send it again.
 */
import { useState } from "react";
import type { FamilyHistoryMember } from "@/domain/familyHistory";
import { showAlert } from "@/platform/alert";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Spinner } from "@/widgets/kit/Spinner";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { FamilyMemberCard } from "./FamilyMemberCard";
import { GeneticRiskSummary } from "./GeneticRiskSummary";
import { type MemberFields, MemberFormModal } from "./MemberFormModal";
import { useFamilyHistory } from "./useFamilyHistory";

/** What parents, brothers, sisters and grandparents have or had, and what that means for the person. */
export function FamilyHistoryScreen() {
  // The members already include unsaved changes, whereas the risk factors shown below come from
  // history and change only when that does.
  const { history, members, keep, remove, saveAgain, saving, isUnsaved } = useFamilyHistory();
  /** "new" while a relative is being added. */
  const [edited, setEdited] = useState<FamilyHistoryMember | "new">();
  // Kept here because the condition selector is unmounted between uses. The whole pair of value
  // and setter is passed down, and one category is open at first.
  const expanded = useState<ReadonlySet<string>>(new Set(["Cardiovascular"]));
  const add = () => setEdited("new");

  // An edited relative keeps their id, so the change replaces the entry in its place. A new one
  // gets the current time in milliseconds as id and is added at the end.
  const handleSave = (fields: MemberFields) =>
    keep({ ...fields, id: edited && edited !== "new" ? edited.id : String(Date.now()) });

  const handleDeleteMember = (id: string) =>
    showAlert("Delete Family Member", "Are you sure you want to remove this family member?", [
      { text: "Cancel", style: "cancel" },
      {
        text: "Delete",
        style: "destructive",
        // Nothing is removed before this button is pressed; cancelling has no handler and leaves
        // the list as it is.
        onPress: () => remove(id),
      },
    ]);

  // Adding from the footer is possible only once the history is there. The form sits outside the
  // loading wrapper, so it does not depend on what that wrapper shows.
  return (
    <Screen
      title="Family History"
      subtitle="Genetic risk factors"
      right={saving ? <Spinner /> : null}
      footer={history.data ? <Button title="+ Add Family Member" onPress={add} /> : undefined}
    >
      <Loaded
        load={history}
        loading="Loading family history..."
        failed="Your family history could not be loaded. What you have saved is safe."
      >
        {({ geneticRiskFactors }) => (
          <>
            <Notice
              icon="💡"
              text="Family health history helps identify genetic risk factors and improves AI prediction accuracy by up to 40%."
            />
            {isUnsaved ? (
              <>
                <Notice tone="care" icon="⚠️" text="Your last change is not saved yet." />
                <Button title="Save Again" onPress={saveAgain} />
              </>
            ) : null}
            {geneticRiskFactors.length ? <GeneticRiskSummary risks={geneticRiskFactors} /> : null}
            <Section title="Family Members" right={<Text tone="dim">{`${members.length} added`}</Text>}>
              {members.length ? null : (
                <Empty
                  icon="👨‍👩‍👧‍👦"
                  title="No Family Members Added"
                  text="Add your immediate family members to identify genetic health patterns."
                  action={{ title: "+ Tap to Add Family Member", onPress: add }}
                />
              )}
              {members.map((member) => (
                <FamilyMemberCard
                  key={member.id}
                  member={member}
                  onEdit={() => setEdited(member)}
                  onDelete={() => handleDeleteMember(member.id)}
                />
              ))}
            </Section>
          </>
        )}
      </Loaded>
      {edited ? (
        <MemberFormModal
          expanded={expanded}
          member={edited === "new" ? undefined : edited}
          onClose={() => setEdited(undefined)}
          onSave={handleSave}
        />
      ) : null}
    </Screen>
  );
}
