/*
 * Binds each legal text to a component without props, so that a screen can be shown without
 * knowing its text. The screens differ only in the constant that they hand to `LegalPage`.
 */
import { AI_DISCLAIMER, EMERGENCY_DISCLAIMER, MEDICAL_DISCLAIMER } from "./disclaimers";
import { LegalPage } from "./LegalPage";
import { PRIVACY_POLICY } from "./privacyPolicy";
import { TERMS_OF_SERVICE } from "./termsOfService";

export const PrivacyPolicyScreen = () => <LegalPage text={PRIVACY_POLICY} />;
export const TermsOfServiceScreen = () => <LegalPage text={TERMS_OF_SERVICE} />;
export const MedicalDisclaimerScreen = () => <LegalPage text={MEDICAL_DISCLAIMER} />;
export const EmergencyDisclaimerScreen = () => <LegalPage text={EMERGENCY_DISCLAIMER} />;
export const AIDisclaimerScreen = () => <LegalPage text={AI_DISCLAIMER} />;
