import { router } from "expo-router";
import type { ComponentProps } from "react";
import { Screen } from "@/widgets/kit/Screen";

export const DASHBOARD = "/main/corporate/dashboard";

const goBack = () => (router.canGoBack() ? router.back() : router.replace(DASHBOARD));

/** A page about the company. Opened by its address, it leads back to the dashboard, not to a patient's home. */
export const CompanyScreen = (page: ComponentProps<typeof Screen>) => <Screen onBack={goBack} {...page} />;
