import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAwake } from "@/platform/awake";
import { space } from "@/platform/theme";
import { triggerLocalEmergencyCall } from "@/services/sos/emergencyAlerts";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Loading } from "@/widgets/kit/States";

const SLOW_AFTER = 8000;
/** Longer than an SOS can take. */
const AT_MOST = 300_000;

/** Shown under "Dispatching Help..." while the request runs. On a poor network that can take a minute. */
export function DispatchingView() {
  const [slow, setSlow] = useState(false);
  // Phones stop what an app is sending when the screen goes dark.
  useAwake(AT_MOST);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SLOW_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      <Loading text="Creating emergency request..." />
      {slow ? (
        <View role="alert" style={styles.slow}>
          <Notice
            tone="care"
            text="The connection is poor. Keep the app open: we keep trying. You can call 112 in the meantime."
          />
          <Button kind="danger" title="Call 112" onPress={() => triggerLocalEmergencyCall()} />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ slow: { gap: space.m } });
