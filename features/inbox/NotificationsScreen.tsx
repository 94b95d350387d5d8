import type { ServerNotification } from "@/domain/notification";
import { goBack, openFromOutside } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Notice } from "@/widgets/kit/Notice";
import { Press } from "@/widgets/kit/Press";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Failed, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { NotificationCard } from "./NotificationCard";
import { targetOf } from "./rules";
import { useInbox } from "./useInbox";

/** Everything that the person was told, whatever area it came from. */
export function NotificationsScreen() {
  const { inbox, markAsRead, markAllAsRead, deleteNotification } = useInbox(useUserId());
  const items = inbox.data ?? [];
  const unread = items.filter((item) => !item.is_read).length;

  const handleNotificationPress = (item: ServerNotification) => {
    if (!item.is_read) markAsRead(item.id);
    const target = targetOf(item);
    if (target) openFromOutside(target);
  };

  return (
    <Screen
      title="Notifications"
      onBack={goBack}
      right={
        unread ? (
          <Press onPress={markAllAsRead}>
            <Text kind="label" tone="action">
              Mark all read
            </Text>
          </Press>
        ) : undefined
      }
      onRefresh={inbox.reload}
      refreshing={inbox.refreshing}
    >
      {unread ? <Notice icon="🔔" text={`${unread} unread notification${unread > 1 ? "s" : ""}`} /> : null}
      {inbox.loading ? (
        <Loading />
      ) : inbox.failed ? (
        <Failed
          text="Your notifications could not be loaded."
          onRetry={inbox.reload}
          busy={inbox.refreshing}
        />
      ) : items.length ? null : (
        <Empty
          icon="🔕"
          title="No Notifications"
          text="You'll receive alerts about health risks in your area, emergency updates, and more."
        />
      )}
      {items.map((item) => (
        <NotificationCard
          key={item.id}
          item={item}
          onPress={() => handleNotificationPress(item)}
          onDelete={() => deleteNotification(item.id)}
        />
      ))}
    </Screen>
  );
}
