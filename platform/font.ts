import { useFonts } from "expo-font";

/** Whether the app's own font has been dealt with: a font that cannot be loaded must not keep the app shut. */
export function useAppFont() {
  const [loaded, error] = useFonts({
    SpaceMono: require("@expo-google-fonts/space-mono/400Regular/SpaceMono_400Regular.ttf"),
  });
  return loaded || !!error;
}
