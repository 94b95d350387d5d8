import type { ServerNotification } from "@/domain/notification";
import { openFromOutside } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { LongList } from "@/widgets/kit/LongList";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { NotificationCard } from "./NotificationCard";
import { targetOf } from "./rules";
import { useInbox } from "./useInbox";

/** Everything that the person was told, whatever area it came from. */
export function NotificationsScreen() {
  const { inbox, markAsRead, markAllAsRead, deleteNotification } = useInbox(useUserId());
  const unread = inbox.data?.filter((item) => !item.is_read).length;

  const handleNotificationPress = (item: ServerNotification) => {
    if (!item.is_read) markAsRead(item.id);
    const target = targetOf(item);
    if (target) openFromOutside(target);
  };

  return (
    <Screen
      title="Notifications"
      right={unread ? <Button kind="plain" title="Mark all read" onPress={markAllAsRead} /> : undefined}
      refresh={inbox}
    >
      {unread ? <Notice icon="🔔" text={`${unread} unread notification${unread > 1 ? "s" : ""}`} /> : null}
      <Loaded
        load={inbox}
        failed="Your notifications could not be loaded."
        empty={{
          icon: "🔕",
          title: "No Notifications",
          text: "You'll receive alerts about health risks in your area, emergency updates, and more.",
        }}
      >
        {(items) => (
          <LongList items={items} keyOf={({ id }) => id}>
            {(item) => (
              <NotificationCard
                item={item}
                onPress={() => handleNotificationPress(item)}
                onDelete={() => deleteNotification(item.id)}
              />
            )}
          </LongList>
        )}
      </Loaded>
    </Screen>
  );
}
