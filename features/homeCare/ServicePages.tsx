/*
 * Gives each kind of at-home care a page of its own by passing its description to the shared
 * AtHomeServiceScreen. The pages hold no logic, so whatever sets one kind of care apart belongs in
 * its service object.
 */
import { AtHomeServiceScreen } from "./AtHomeServiceScreen";
import { advancedCare } from "./advancedCare";
import { labTests } from "./labTests";
import { nursing } from "./nursing";
import { physiotherapy } from "./physiotherapy";
import { teleconsultation } from "./teleconsultation";
import { therapy } from "./therapy";

export const NursingPage = () => <AtHomeServiceScreen service={nursing} />;
export const PhysiotherapyPage = () => <AtHomeServiceScreen service={physiotherapy} />;
export const TherapyPage = () => <AtHomeServiceScreen service={therapy} />;
export const LabTestsPage = () => <AtHomeServiceScreen service={labTests} />;
export const AdvancedCarePage = () => <AtHomeServiceScreen service={advancedCare} />;
export const TeleconsultationPage = () => <AtHomeServiceScreen service={teleconsultation} />;
