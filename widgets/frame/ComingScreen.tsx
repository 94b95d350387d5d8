import { type ReactNode, useCallback, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { color } from "@/platform/theme";
import { Arrival, useArrival } from "../kit/arrival";
import { Button } from "../kit/Button";
import { Screen } from "../kit/Screen";
import { Text } from "../kit/Text";
import { PageSaid } from "../kit/useStep";

const PATIENCE = 2000;

/**
 * What a stack shows while a screen's file is on its way: the page with an empty header, and after a while what
 * keeps it. The screen then takes its place.
 */
export function ComingScreen({ children }: { children: ReactNode }) {
  const [state, setState] = useState<"awaited" | "late" | "here">("awaited");
  const said = useRef<string>(undefined);
  const arrive = useCallback(() => setState("here"), []);
  // The layout that this belongs to was a file as well.
  useArrival();
  useEffect(() => {
    const timer = setTimeout(() => setState((now) => (now === "here" ? now : "late")), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.page}>
      {state === "late" ? (
        <Screen title="Waiting for the network">
          <Text>This page opens by itself as soon as it has come.</Text>
          <Text>In danger? A call needs no internet.</Text>
          <Button kind="emergency" title="📞 Call 112" onPress={() => dial("112")} />
        </Screen>
      ) : (
        <View aria-hidden style={styles.header} />
      )}
      <Arrival value={arrive}>
        <PageSaid value={said}>{children}</PageSaid>
      </Arrival>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.page },
  header: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: 65,
    backgroundColor: color.card,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
});
