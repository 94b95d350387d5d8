import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { AlertCard } from "./AlertCard";
import type { HealthAlerts } from "./useHealthAlerts";

interface Props extends HealthAlerts {
  onClose: () => void;
}

/** Every alert of the family. */
export const AlertsSheet = ({ alerts, markAlertRead, dismissAlert, onClose }: Props) => (
  <Sheet title="🔔 Family Zidezu Alerts" onClose={onClose}>
    <Loaded
      load={{ ...alerts, data: alerts.data?.alerts }}
      loading="Checking for health alerts..."
      failed="The alerts of your family could not be loaded."
      empty={{
        icon: "✅",
        title: "All Clear!",
        text: "No health alerts for your family at this time. Keep up the good work!",
      }}
    >
      {(list) =>
        list.map((alert) => (
          <AlertCard
            key={alert.id}
            alert={alert}
            onRead={() => markAlertRead(alert.id)}
            onDismiss={() => dismissAlert(alert.id)}
          />
        ))
      }
    </Loaded>
  </Sheet>
);
