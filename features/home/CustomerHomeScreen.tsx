import { useState } from "react";
import { BottomTabBar } from "@/widgets/BottomTabBar";
import { Screen } from "@/widgets/kit/Screen";
import { HomeHeader } from "./HomeHeader";
import { SosButton } from "./SosButton";

/** Where a signed-in patient lands. */
export function CustomerHomeScreen() {
  const [, setSosOpen] = useState(false);
  return (
    <>
      <Screen header={<HomeHeader />}>
        <SosButton active={false} onPress={() => setSosOpen(true)} />
      </Screen>
      <BottomTabBar />
    </>
  );
}
