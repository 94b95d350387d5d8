import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";

/** The later taps of a hasty finger must not choose something on the next step: a style that takes no touch yet. */
export function useArmed(step: string) {
  const [armed, setArmed] = useState("");
  useEffect(() => {
    const timer = setTimeout(() => setArmed(step), 600);
    return () => clearTimeout(timer);
  }, [step]);
  return armed === step ? null : styles.asleep;
}

const styles = StyleSheet.create({ asleep: { pointerEvents: "none" } });
