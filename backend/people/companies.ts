import type {
  CorporateEmergency,
  CorporateEmployee,
  FirstAidItem,
  HealthCamp,
  NewCorporateEmergency,
  NewCorporateEmployee,
  NewFirstAidItem,
  NewHealthCamp,
} from "@/domain/corporate";
import { type Clock, dayInIndia, hour } from "../clock";
import { progressOf } from "../progress";
import type { Records, Row } from "../store/records";

/** Nobody ends an emergency in the app: it counts as over after a while. */
const course = [{ status: "active", lasts: 2 * hour }, { status: "resolved" }] as const;

/** Who reported it owns the row. */
export type StoredEmergency = Omit<NewCorporateEmergency, "reported_by"> & { staff_told?: boolean };

const byName = new Intl.Collator("en-IN");

const shown = <T>({ id, data }: Row<T>) => ({ id, ...data });

/** What companies keep. Every row is owned by the company's administrator, and goes with their account. */
export function createCompanies(records: Records, clock: Clock) {
  const employees = records.table<NewCorporateEmployee>("employees");
  const firstAid = records.table<NewFirstAidItem>("first_aid");
  const camps = records.table<NewHealthCamp>("health_camps");
  const emergencies = records.table<StoredEmergency>("workplace_emergencies");

  return {
    employees,
    firstAid,
    camps,
    emergencies,
    employeesOf: (admin: string): CorporateEmployee[] =>
      employees
        .of(admin)
        .map(shown)
        .sort((a, b) => byName.compare(a.name, b.name)),
    firstAidOf: (admin: string): FirstAidItem[] => firstAid.of(admin).map(shown),
    /**
     * The next ones first, then the past ones from the last on. A camp is over when its day is; nobody can register in
     * the app yet.
     */
    campsOf(admin: string): HealthCamp[] {
      const today = dayInIndia(clock.now());
      const all = camps
        .of(admin)
        .map(
          (row): HealthCamp => ({
            ...shown(row),
            registered_count: 0,
            status: row.data.scheduled_date < today ? "completed" : "scheduled",
          }),
        )
        .sort((a, b) => a.scheduled_date.localeCompare(b.scheduled_date));
      const isOver = ({ status }: HealthCamp) => status === "completed";
      return [...all.filter((camp) => !isOver(camp)), ...all.filter(isOver).reverse()];
    },
    /** The newest first. */
    emergenciesOf: (admin: string): CorporateEmergency[] =>
      emergencies.of(admin).map((row) => ({
        ...shown(row),
        reported_by: row.owner,
        status: progressOf(clock, row.at, course).status,
        created_at: new Date(row.at).toISOString(),
      })),
  };
}
