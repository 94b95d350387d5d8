import { router } from "expo-router";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useHealthScoreStore } from "@/services/healthScore";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useNudges } from "@/services/nudges";
import { useAuthStore } from "@/stores/auth";
import { BottomTabBar } from "@/widgets/frame/BottomTabBar";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Failed, Loading } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { AchievementsSection } from "@/widgets/score/AchievementsSection";
import { HealthScoreWidget } from "@/widgets/score/HealthScoreWidget";
import { SmartNudgeCards } from "@/widgets/score/SmartNudgeCards";
import { UnlockedCapabilities } from "@/widgets/score/UnlockedCapabilities";
import { InfoTab } from "./InfoTab";
import { useInfo } from "./useInfo";

const TABS = [
  { id: "score", icon: "📊", label: "Score" },
  { id: "nudges", icon: "⚡", label: "Boost" },
  { id: "achievements", icon: "🏆", label: "Badges" },
  { id: "info", icon: "👤", label: "Info" },
] as const;

/** How well the app knows a person, what would make it know more, and all that it knows. */
export function ProfileScreen() {
  const { user, isLoading } = useAuthStore();
  if (user) return <Profile key={user._id} userId={user._id} />;
  return (
    <Screen scroll={false}>
      {isLoading ? (
        <Loading />
      ) : (
        <Empty
          title="Please log in to view your profile"
          action={{ title: "Go to Login", onPress: () => router.replace("/") }}
        />
      )}
    </Screen>
  );
}

function Profile({ userId }: { userId: string }) {
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>("score");
  // Whoever is sent here to add somebody to the family begins where that is done.
  const { part } = useParams("part");
  useEffect(() => {
    if (part !== "info") return;
    setTab(part);
    router.setParams({ part: undefined });
  }, [part]);
  const score = useHealthScoreStore();
  const nudges = useNudges(userId);
  const achievements = useAnswer(
    "GET /api/gamification/achievements/:userId",
    { userId },
    { doing: "loading gamification data" },
  );
  const info = useInfo(userId);
  const shown = { score, nudges, achievements, info: null }[tab];

  if (info.draft.profile.loading)
    return (
      <Screen scroll={false}>
        <Loading />
      </Screen>
    );
  return (
    <View style={styles.screen}>
      <Screen
        title="My Zidezu Profile"
        subtitle="Keep your information updated"
        right={<HomeButton />}
        bar={<Tabs label="Parts of your profile" options={TABS} value={tab} onChange={setTab} />}
        part={tab}
      >
        {tab === "score" ? (
          <>
            <HealthScoreWidget scoreData={score.data} loading={score.loading} />
            {score.data ? (
              <UnlockedCapabilities
                capabilities={score.data.unlockedCapabilities ?? []}
                nextUnlock={score.data.nextUnlock}
              />
            ) : null}
          </>
        ) : null}
        {tab === "nudges" ? (
          <SmartNudgeCards
            nudges={nudges.data?.nudges ?? []}
            totalPointsAvailable={nudges.data?.totalPointsAvailable ?? 0}
            loading={nudges.loading}
          />
        ) : null}
        {tab === "achievements" && achievements.data ? (
          <AchievementsSection {...achievements.data} loading={false} />
        ) : null}
        {tab === "info" ? <InfoTab {...info} /> : null}
        {shown ? <Failed load={shown} /> : null}
      </Screen>
      <BottomTabBar />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
