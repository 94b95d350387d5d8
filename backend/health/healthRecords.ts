import type { Dependent } from "@/domain/dependent";
import type {
  HealthRecord,
  PatientAssignmentRequest,
  PatientFilter,
  RecordAnalysis,
} from "@/domain/healthRecord";
import { fullNameOf } from "@/domain/profile";
import { recordsOf, relationNamed } from "@/domain/records";
import { notFound } from "../http/requests";
import type { Dependents } from "../people/dependents";
import { isFirstName, isNamed, isSameName } from "../people/names";
import type { People } from "../people/people";
import type { Files } from "../store/files";
import type { Records, Row } from "../store/records";

/** Whom a record is about; empty where nobody knows. */
type Patient = Pick<HealthRecord, "patientName" | "patientType" | "patientRelation" | "dependentId">;

/** What an area puts among a person's records. */
export interface NewHealthRecord
  extends Patient,
    Pick<HealthRecord, "documentName" | "documentType" | "day"> {
  aiAnalysis: RecordAnalysis;
  /** Ids of its pages in `files`. */
  pages?: string[];
}

/** Where records come from that nobody uploads: something that is over, such as a paramedic's visit. */
interface Source {
  name: string;
  /** All that is over, however often it is asked for. What has not arrived yet is described. */
  finished: (userId: string) => readonly { id: string; at: number; describe: () => NewHealthRecord }[];
}

interface Stored extends NewHealthRecord {
  source?: { name: string; id: string };
  /** Whose lab report it is: the health score asks whether there is one. */
  labReportOf?: string;
  /** Whose paper it is, and what its pages hold: the same for one that is sent again. */
  paper?: string;
}

const asPatient = ({ _id, fullName, relationship }: Dependent): Patient => ({
  patientName: fullName,
  patientType: "dependent",
  patientRelation: relationship,
  dependentId: _id,
});

/** Whom of the family an assignment means, if the account knows them. */
function meant(
  family: readonly Dependent[],
  { patientName, dependentId, relation }: PatientAssignmentRequest,
) {
  if (dependentId) return family.find(({ _id }) => _id === dependentId);
  if (isNamed(patientName)) return family.find(({ fullName }) => isSameName(fullName, patientName));
  const wanted = relationNamed(relation ?? "");
  const relatives = family.filter(({ relationship }) => relationNamed(relationship) === wanted);
  return relatives.length === 1 ? relatives[0] : undefined;
}

/** Whose papers are about somebody: whoever uploads one without a name mostly means their own. */
export const papersOf = (personId: string) => (personId === "self" ? ["self", "unidentified"] : [personId]);

/** The papers of each account's family, and what was read from them. Every area adds to them and reads them here. */
export function createHealthRecords(records: Records, files: Files, people: People, dependents: Dependents) {
  const table = records
    .table<Stored>("health_records", { secret: ["labReportOf", "paper"] })
    .foundBy("labReportOf", "paper");
  /** Which records have arrived from `sources`. One that somebody deleted does not arrive again. */
  const arrivals = records.table<object>("record_arrivals", { secret: true });
  const sources = new Map<string, Source>();

  const ownName = (userId: string) => fullNameOf(people.profile(userId));
  /** The last user's records, kept in memory: a page about a family reads megabytes of papers many times. */
  let held: { userId: string; all: HealthRecord[] } | undefined;

  const shown = ({ id, at, data }: Row<Stored>): HealthRecord => {
    const { labReportOf, paper, source, pages, ...record } = data;
    return {
      _id: id,
      uploadDate: new Date(at).toISOString(),
      ...record,
      patient_name: record.patientName,
      documentTypeName: record.aiAnalysis.documentTypeName,
    };
  };
  const rowOf = (userId: string, id: string) => {
    const row = table.get(id);
    if (row?.owner !== userId) throw notFound("This record");
    return row;
  };
  const store = (userId: string, record: Stored, options: { key?: string; at?: number }) => {
    held = undefined;
    // An example has no results.
    const isMeasured = record.documentType === "lab_report" && record.aiAnalysis.testResults?.length;
    const labReportOf = isMeasured ? userId : undefined;
    const hashes = (record.pages ?? []).map(files.hashOf);
    const paper = hashes.length && hashes.every(Boolean) ? [userId, ...hashes].join(" ") : undefined;
    const [same] = paper ? table.find("paper", paper, { limit: 1 }) : [];
    if (!same) return table.add(userId, { ...record, labReportOf, paper }, options);
    const { patientName, patientType, patientRelation, dependentId, pages } = same.data;
    void files.remove(...record.pages!.filter((page) => !pages?.includes(page)));
    if (record.aiAnalysis.isUnread && !same.data.aiAnalysis.isUnread) return same;
    // Whose it is may have been told by the person.
    const patient = patientType ? { patientName, patientType, patientRelation, dependentId } : {};
    const data = { ...record, ...patient, labReportOf, paper, pages };
    table.put(same.id, data);
    return { ...same, data };
  };

  const takeIn = (userId: string) => {
    for (const { name, finished } of sources.values())
      for (const { id, at, describe } of finished(userId)) {
        const key = `${name} ${id}`;
        if (arrivals.byKey(key)) continue;
        records.together(() => {
          arrivals.add(userId, {}, { key });
          store(userId, { ...describe(), source: { name, id } }, { at });
        });
      }
  };

  const healthRecords = {
    /**
     * With the request's `sendingKey`, one that comes again after its answer was lost adds no second copy. The same paper
     * uploaded anew is read anew, and stays the record that it was.
     */
    add: (userId: string, record: NewHealthRecord, key?: string): HealthRecord =>
      shown((key && table.byKey(key)) || store(userId, record, { key })),
    sentWith: (key: string) => {
      const row = table.byKey(key);
      return row && shown(row);
    },
    /** Each area says itself what else belongs here. */
    arriveFrom: (source: Source) => void sources.set(source.name, source),

    /** Newest first. */
    of(userId: string): readonly HealthRecord[] {
      takeIn(userId);
      if (held?.userId !== userId) held = { userId, all: table.of(userId).map(shown) };
      return held.all;
    },
    /** Everybody whose records the account can hold. */
    patients: (userId: string): Omit<PatientFilter, "count">[] => [
      { id: "self", type: "self", name: ownName(userId) || "Me" },
      ...dependents.of(userId).map(({ _id, fullName, relationship }) => ({
        id: _id,
        type: "dependent" as const,
        name: fullName,
        relation: relationship,
      })),
      { id: "unidentified", type: "unidentified", name: "Unidentified" },
    ],
    /** The records about one of these patients. */
    about(userId: string, id: string): readonly HealthRecord[] {
      const patient = healthRecords.patients(userId).find((one) => one.id === id);
      return patient ? recordsOf(healthRecords.of(userId), patient) : [];
    },
    one: (userId: string, id: string) => shown(rowOf(userId, id)),
    hasLabReport(userId: string) {
      takeIn(userId);
      return table.find("labReportOf", userId, { limit: 1 }).length > 0;
    },

    /** The id of one page's file, counted from 1, and how many there are. A PDF has all its pages in one. */
    page(userId: string, id: string, number = 1) {
      const { pages = [] } = rowOf(userId, id).data;
      return { page: pages[Math.min(number, pages.length) - 1], count: pages.length };
    },
    remove(userId: string, id: string) {
      const { pages = [] } = rowOf(userId, id).data;
      held = undefined;
      table.remove(id);
      return files.remove(...pages);
    },

    /** The account's holder, as the patient of a record. */
    holder: (userId: string): Patient => ({
      patientName: ownName(userId) || undefined,
      patientType: "self",
    }),
    /** Whose name stands on a paper, as far as the account knows. */
    patientNamed(userId: string, name?: string): Patient {
      if (!name) return {};
      const whoIs = (isTheirs: typeof isSameName) => [
        ...(isTheirs(name, ownName(userId)) ? [healthRecords.holder(userId)] : []),
        ...dependents
          .of(userId)
          .filter(({ fullName }) => isTheirs(name, fullName))
          .map(asPatient),
      ];
      const named = whoIs(isSameName);
      const [patient, another] = named.length ? named : whoIs(isFirstName);
      // Two people of one name are for the person to tell apart.
      return patient && !another ? patient : { patientName: name };
    },
    /** Says whom a record is about. Who is new to the family becomes a dependent. */
    assign(userId: string, id: string, to: PatientAssignmentRequest) {
      const record = rowOf(userId, id).data;
      const { patientName, patientType, dependentId } = to;
      const relation = to.relation ?? undefined;
      return records.together(() => {
        let dependentCreated = false;
        const patient = (): Patient => {
          if (patientType === "self") return { patientName: ownName(userId) || patientName, patientType };
          const known = meant(dependents.of(userId), to);
          // Asked again who that is, a person mends their first answer.
          const isMended =
            relation &&
            !dependentId &&
            known?._id === record.dependentId &&
            relationNamed(relation) !== relationNamed(known?.relationship);
          if (known) return asPatient(isMended ? dependents.relate(known, relation) : known);
          if (dependentId) throw notFound("This family member");
          if (!isNamed(patientName))
            return { patientName: relation ?? patientName, patientType, patientRelation: relation };
          dependentCreated = true;
          return asPatient(dependents.addNamed(userId, patientName, relation ?? "Other"));
        };
        held = undefined;
        const { patientName: _, patientType: __, patientRelation, dependentId: ___, ...rest } = record;
        table.put(id, { ...rest, ...patient() });
        return { dependentCreated };
      });
    },
  };
  return healthRecords;
}

export type HealthRecords = ReturnType<typeof createHealthRecords>;
