/*
 * Hands AddSheet what it needs to add a family member: the empty form, the check, the request and
 * the fields. Each field binds by name through at, and the names are the keys of empty that
 * faultsIn and send read as well, so a renamed key must change in all of them.
 */
import { wholeNumberIn } from "@/domain/number";
import { GENDERS } from "@/domain/profile";
import type { VaccinationFamilyMember } from "@/domain/vaccination";
import { ask } from "@/platform/request";
import { useUserId } from "@/stores/auth";
import { AddSheet, type Opened } from "@/widgets/AddSheet";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";

/**
 * Age stays text until it is sent; the cast on gender lets it start unchosen.
 */
const empty = { name: "", age: "", gender: undefined as VaccinationFamilyMember["gender"], relation: "" };

const error = (sentence: string) => ["Error", sentence] as const;

/**
 * Each entry is false or an error pair. Age is tested as text, so "0" for a baby passes and ""
 * fails; a name or relation of mere spaces fails too.
 */
const faultsIn = ({ name, age, gender, relation }: typeof empty) => ({
  name: !name.trim() && error("Please enter a name"),
  age: !age && error("Please enter the age"),
  gender: !gender && error("Please choose one"),
  relation: !relation.trim() && error("Please enter the relation"),
});

/** Adds somebody whose vaccinations are followed. */
export function MemberSheet(opened: Opened) {
  const userId = useUserId();
  return (
    <AddSheet
      {...opened}
      title="Add Family Member"
      action="Add Member"
      empty={empty}
      faultsIn={faultsIn}
      incomplete="Please fill all fields"
      send={({ name: memberName, age, gender, relation }, key) => {
        // The ! marks only quiet the type checker; the one on gender rests on faultsIn having
        // found no fault.
        const body = { userId: userId!, memberName, age: wholeNumberIn(age)!, gender: gender!, relation };
        return ask("POST /api/vaccination/family/add", { body, key });
      }}
      added="Family member added"
      trouble="Failed to add family member"
    >
      {(at) => (
        <>
          <Field {...at("name")} required label="Full Name" autoCapitalize="words" autoComplete="off" />
          <Field {...at("age")} required label="Age" hint="In years; 0 for a baby" inputMode="numeric" />
          <Chips {...at("gender")} required label="Gender" options={GENDERS} />
          <Field {...at("relation")} required label="Relation" placeholder="e.g., Spouse, Child, Parent" />
        </>
      )}
    </AddSheet>
  );
}
