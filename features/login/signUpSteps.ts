/** The forms, which are downloaded when somebody is about to fill one in. */
export { CompanySignUpStep } from "./CompanySignUpStep";
export { PatientSignUpStep } from "./PatientSignUpStep";
