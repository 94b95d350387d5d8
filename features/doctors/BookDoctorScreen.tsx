/*
 * Offers two ways to a booking, by doctor or by hospital, and opens the search that is tapped. The
 * screen books nothing and holds no state; its cards are drawn from one fixed list.
 */
import { router } from "expo-router";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Tags } from "@/widgets/kit/Tags";

/**
 * The path serves as the React key too, so each entry needs its own. Whatever is not features or
 * path is spread onto the Card, so a new field here becomes a prop there.
 */
const WAYS = [
  {
    icon: "👨‍⚕️",
    title: "Find a Doctor",
    subtitle: "Search by specialty, name, or symptoms. AI-powered smart search.",
    features: ["🤖 AI Search", "📍 Nearby"],
    path: "/main/find-doctors",
  },
  {
    icon: "🏥",
    title: "Find a Hospital",
    subtitle: "Locate hospitals, check bed availability, and view services.",
    features: ["🛏️ Beds", "🚨 Emergency"],
    path: "/main/find-hospitals",
  },
] as const;

/** Leads to the search for doctors and to that for hospitals. */
export const BookDoctorScreen = () => (
  <Screen title="Book Doctor's Appointment">
    <Hero
      icon="🩺"
      title="Find & Book"
      text="Search for doctors or hospitals near you and book an appointment"
    />
    {WAYS.map(({ features, path, ...way }) => (
      <Card key={path} {...way} onPress={() => router.push(path)}>
        <Tags tone="action" words={features} />
      </Card>
    ))}
    <Notice icon="💡" text="Select a doctor to book an in-person visit or teleconsultation" />
  </Screen>
);
