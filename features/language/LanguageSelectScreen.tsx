/*
 * Shows the two language cards with a button that goes on into the app. A tap applies the language
 * at once; the button only records that a choice was made and then leaves. Headings and hints
 * stand there in both languages, since nobody has said yet which one they read.
 */
import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { useLanguageStore } from "@/stores/language";
import { getCurrentLanguage } from "@/translations";
import { Button } from "@/widgets/kit/Button";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { LanguageCards } from "./LanguageCards";

/** The choice of the first run, written in both languages at once. */
export function LanguageSelectScreen() {
  const { setLanguage, markLanguageSelected } = useLanguageStore();
  const { i18n } = useTranslation();
  const [tapped, setTapped] = useState<string>();
  // Until the first tap the current language is marked, so one can go on without tapping.
  // Afterwards the tap decides, without waiting for the store.
  const chosen = tapped ?? getCurrentLanguage();

  // The local state moves the mark immediately; `setLanguage` is not awaited here.
  const choose = (code: string) => {
    setTapped(code);
    setLanguage(code);
  };

  // The mark is awaited before leaving, so the start route opens only after it is done; if it
  // fails, the screen stays. `replace` keeps this screen out of the way back.
  const finish = async () => {
    await markLanguageSelected();
    router.replace("/");
  };

  // The button's label follows the chosen card. The app's name is asked for with a fixed `lng`, so
  // both versions show whatever language is active.
  return (
    <Screen footer={<Button title={`${chosen === "hi" ? "जारी रखें" : "Continue"} →`} onPress={finish} />}>
      <View style={styles.top}>
        <Text aria-hidden style={styles.icon}>
          🏥
        </Text>
        <Text kind="display">{i18n.t("app.name", { lng: "hi" })}</Text>
        <Text tone="dim">{i18n.t("app.name", { lng: "en" })}</Text>
      </View>
      <View style={styles.title}>
        <Text kind="title" center>
          Select Your Language
        </Text>
        <Text tone="dim" center>
          अपनी भाषा चुनें
        </Text>
      </View>
      <LanguageCards chosen={chosen} onChoose={choose} />
      <View>
        <Text kind="small" tone="dim" center>
          You can change this later in Settings
        </Text>
        <Text kind="small" tone="dim" center>
          आप इसे बाद में सेटिंग्स में बदल सकते हैं
        </Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: "center", paddingTop: space.xxl * 2, paddingBottom: space.l },
  icon: { fontSize: 56, lineHeight: 72 },
  title: { gap: space.xs },
});
