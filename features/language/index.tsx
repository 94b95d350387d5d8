import { lazy } from "react";

/**
 * Both screens come in one file with the texts: what the files of two screens share is downloaded before
 * anybody can sign in.
 */
const load = () => import("./screens");
const Select = lazy(async () => ({ default: (await load()).LanguageSelectScreen }));
const Settings = lazy(async () => ({ default: (await load()).LanguageSettingsScreen }));

export const LanguageSelectScreen = () => <Select />;
export const LanguageSettingsScreen = () => <Settings />;
