/*
 * Turns each landing config into a screen component by spreading it into the props of
 * CategoryLanding. The components take no props themselves, so whatever a router hands them is
 * dropped and a page is determined by its config alone.
 */
import { CategoryLanding } from "./CategoryLanding";
import * as chronic from "./chronicCare";
import * as life from "./lifeStages";

export const ChronicCareScreen = () => <CategoryLanding {...chronic.chronicCare} />;
export const CancerContinuumScreen = () => <CategoryLanding {...chronic.cancer} />;
export const CardiacContinuumScreen = () => <CategoryLanding {...chronic.cardiac} />;
export const DiabetesContinuumScreen = () => <CategoryLanding {...chronic.diabetes} />;
export const PostHospitalizationContinuumScreen = () => <CategoryLanding {...chronic.postHospitalization} />;
export const SurgeryRecoveryContinuumScreen = () => <CategoryLanding {...chronic.surgeryRecovery} />;
/**
 * From here on the configs come from lifeStages; those above come from chronicCare.
 */
export const GeneralCareScreen = () => <CategoryLanding {...life.generalCare} />;
export const WomenChildHealthScreen = () => <CategoryLanding {...life.womenChildHealth} />;
export const WomensHealthScreen = () => <CategoryLanding {...life.womensHealth} />;
export const PediatricCareScreen = () => <CategoryLanding {...life.pediatricCare} />;
export const ElderCareScreen = () => <CategoryLanding {...life.elderCare} />;
