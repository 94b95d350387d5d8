import { router } from "expo-router";
import { View } from "react-native";
import { color } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Glyph";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Text } from "@/widgets/kit/Text";
import { AT_HOME } from "./careHub";

/** Care that comes to the patient, after a stay or in place of one. */
export const AtHomeView = () => (
  <>
    <Card
      icon="🏥"
      tint={color.goodTint}
      title="Post-Discharge Recovery"
      subtitle="AI-powered recovery plan, daily check-ins & medication tracking"
      onPress={() => router.push("/main/post-discharge-care")}
    />
    <Hero icon="🏠" title="At-Home Care" text="Quality healthcare at your doorstep" />
    <Grid columns={2}>
      {AT_HOME.map(({ icon, title, text, path }) => (
        <Card key={path} onPress={() => router.push(path)}>
          <Glyph icon={icon} />
          <View>
            <Text kind="strong">{title}</Text>
            <Text kind="small" tone="dim">
              {text}
            </Text>
          </View>
        </Card>
      ))}
    </Grid>
    <Card
      icon="🧘"
      tint={color.companyTint}
      title="Mental Wellness Hub"
      subtitle="Retreats, Therapists, Mindfulness & Crisis Support"
      onPress={() => router.push("/main/mental-wellness")}
    />
    <Button title="View All At-Home Services →" onPress={() => router.push("/main/at-home-care")} />
    <Button
      kind="outline"
      title="📋 My Bookings →"
      onPress={() => router.push("/main/at-home-care/my-bookings")}
    />
  </>
);
