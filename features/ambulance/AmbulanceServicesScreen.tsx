import { router } from "expo-router";
import { useState } from "react";
import type { Transport } from "@/domain/transport";
import { showAlert } from "@/platform/alert";
import { triggerLocalEmergencyCall } from "@/services/sos/emergencyAlerts";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Screen } from "@/widgets/kit/Screen";
import { Tabs } from "@/widgets/kit/Tabs";
import { PermissionDisclosure } from "@/widgets/PermissionDisclosure";
import { useCallerPosition } from "@/widgets/sos/useCallerPosition";
import { useCallOnce } from "@/widgets/sos/useCallOnce";
import type { EmergencyService } from "./arrival";
import { DispatchSheet } from "./DispatchSheet";
import { EmergencyTab } from "./EmergencyTab";
import { MortuaryTab, NonEmergencyTab } from "./TransportCards";
import { TransportSheet } from "./TransportSheet";
import { useArrival } from "./useArrival";

const CATEGORIES = [
  { id: "emergency", icon: "🚨", label: "Emergency", fill: "#D32F2F" },
  { id: "non_emergency", icon: "🏥", label: "Non-Emergency", fill: "#1976D2" },
  { id: "mortuary", icon: "⚰️", label: "Mortuary", fill: "#607D8B" },
] as const;

type Category = (typeof CATEGORIES)[number]["id"];

/** Every vehicle that can be sent: at once in an emergency, or booked. */
export function AmbulanceServicesScreen() {
  const [category, setCategory] = useState<Category>("emergency");
  const [dispatching, setDispatching] = useState<EmergencyService>();
  const [booking, setBooking] = useState<Transport>();
  const [explaining, setExplaining] = useState(false);
  const position = useCallerPosition("Fetching location...");
  const arrival = useArrival(position);
  const callOnce = useCallOnce();
  const userId = useUserId();

  const dispatch = (service: EmergencyService) =>
    callOnce(() => {
      if (position.found === null) position.find();
      setDispatching(service);
    });

  /** Who has filled in three steps must not hear only then that they have to log in. */
  const book = (service: Transport) =>
    userId
      ? setBooking(service)
      : showAlert("Please Log In", "Log in to book a transport.", [
          { text: "Cancel", style: "cancel" },
          { text: "Go to Login", onPress: () => router.replace("/") },
        ]);

  const locate = async () => {
    setExplaining(false);
    if (await position.find()) return arrival.estimate();
    showAlert(
      "Location Not Found",
      "Please check in your device settings that location is switched on and allowed for this app.",
    );
  };

  return (
    <>
      <Screen
        title="Ambulance Services"
        subtitle="Quick Medical Transport, Anytime, Anywhere"
        bar={<Tabs label="Category" options={CATEGORIES} value={category} onChange={setCategory} />}
        part={category}
        footer={
          <Button
            kind="emergency"
            title="📞 Emergency? Call 112"
            onPress={() => triggerLocalEmergencyCall()}
          />
        }
      >
        {category === "emergency" ? (
          <EmergencyTab
            arrival={arrival}
            onLocate={position.found === null ? () => setExplaining(true) : undefined}
            onDispatch={dispatch}
          />
        ) : null}
        {category === "non_emergency" ? <NonEmergencyTab onBook={book} /> : null}
        {category === "mortuary" ? <MortuaryTab onBook={book} /> : null}
      </Screen>
      {dispatching ? (
        <DispatchSheet service={dispatching} position={position} onClose={() => setDispatching(undefined)} />
      ) : null}
      {booking ? (
        <TransportSheet service={booking} position={position} onClose={() => setBooking(undefined)} />
      ) : null}
      <PermissionDisclosure
        visible={explaining}
        permissionType="location"
        onAccept={locate}
        onDecline={() => setExplaining(false)}
      />
    </>
  );
}
