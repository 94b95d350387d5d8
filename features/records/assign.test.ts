import type { HealthRecord } from "@/domain/healthRecord";
import { nameOn } from "./assign";

test.each([
  [{ patientName: "Meena Rao", patientRelation: "Mother" }, "Meena Rao"],
  // Given to her without a name, and then to the father: nobody is called "Mother".
  [{ patientName: "Mother", patientRelation: "Mother" }, ""],
  [{ patientName: "Unidentified" }, ""],
  [{}, ""],
])("the name on %p is %p", (patient, name) => expect(nameOn(patient as HealthRecord)).toBe(name));
