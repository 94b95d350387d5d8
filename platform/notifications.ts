import * as Device from "expo-device";
import * as Notifications from "expo-notifications";
import { defineTask } from "expo-task-manager";
import { Platform } from "react-native";
import type { NotificationPayload } from "@/domain/notification";

/** What a notification says and carries. */
export interface Notice {
  title: string;
  body: string;
  data?: NotificationPayload;
  /** The set of buttons that it has. */
  category?: string;
  silent?: boolean;
}

/** After some seconds, or every day at a time of the device's clock. */
export type When = { seconds: number } | { hour: number; minute: number };

/** A notification that arrived: the same one comes again on another date. */
export interface Arrived {
  id: string;
  date: number;
  notice: Notice;
}

export interface Answered extends Arrived {
  /** The button's id; nothing when the notification itself was tapped. */
  button?: string;
}

export interface NoticeButton {
  id: string;
  title: string;
  opensApp?: boolean;
}

/** How notifications of one kind sound and look on Android; people can change it in the settings. */
export interface Channel {
  id: string;
  name: string;
  description?: string;
  importance: "default" | "high" | "max";
  vibration?: number[];
  light?: string;
  /** Comes through "Do not disturb", and is readable on the locked screen. */
  urgent?: boolean;
}

/** Pushes reach real phones only, no emulator. */
export const takesPushes = Device.isDevice;

export const deviceFacts = () => ({
  platform: Platform.OS,
  model: Device.modelName,
  osVersion: Device.osVersion,
  deviceName: Device.deviceName,
});

export const mayNotify = async () => (await Notifications.getPermissionsAsync()).granted;

let asking: Promise<boolean> | undefined;

/** Asks the person where that is still open. Several who ask at once share one question. */
export const askToNotify = () => {
  asking ??= (async () => (await mayNotify()) || (await Notifications.requestPermissionsAsync()).granted)();
  return asking.finally(() => {
    asking = undefined;
  });
};

export const pushToken = async (projectId?: string) =>
  (await Notifications.getExpoPushTokenAsync({ projectId })).data;

/** The default sound is the one of a channel that names none. */
export async function createChannel({ id, light, urgent, ...channel }: Channel) {
  const { AndroidImportance, AndroidNotificationVisibility } = Notifications;
  const importance = {
    default: AndroidImportance.DEFAULT,
    high: AndroidImportance.HIGH,
    max: AndroidImportance.MAX,
  };
  await Notifications.setNotificationChannelAsync(id, {
    name: channel.name,
    description: channel.description,
    importance: importance[channel.importance],
    vibrationPattern: channel.vibration,
    lightColor: light,
    enableLights: !!light,
    ...(urgent && { bypassDnd: true, lockscreenVisibility: AndroidNotificationVisibility.PUBLIC }),
  });
}

export const setButtons = (category: string, buttons: NoticeButton[]) =>
  Notifications.setNotificationCategoryAsync(
    category,
    buttons.map(({ id, title, opensApp = false }) => ({
      identifier: id,
      buttonTitle: title,
      options: { opensAppToForeground: opensApp },
    })),
  );

/** While the app is open, notifications appear as they do otherwise. */
export const showWhileOpen = () =>
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: true,
    }),
  });

const triggerOf = (when?: When): Notifications.NotificationTriggerInput => {
  const { DAILY, TIME_INTERVAL } = Notifications.SchedulableTriggerInputTypes;
  if (!when) return null;
  return "seconds" in when ? { type: TIME_INTERVAL, ...when } : { type: DAILY, ...when };
};

/** Shows a notification at once, or when it is time; one with the same id takes its place. Gives the id. */
export const notify = ({ title, body, data, category, silent }: Notice, when?: When, id?: string) =>
  Notifications.scheduleNotificationAsync({
    identifier: id,
    content: {
      title,
      body,
      data: { ...data },
      categoryIdentifier: category,
      sound: silent ? false : "default",
    },
    trigger: triggerOf(when),
  });

export const scheduledIds = async () =>
  (await Notifications.getAllScheduledNotificationsAsync()).map(({ identifier }) => identifier);
export const cancel = (id: string) => Notifications.cancelScheduledNotificationAsync(id);
export const cancelAll = () => Notifications.cancelAllScheduledNotificationsAsync();
/** Takes a notification that is on view away. */
export const dismiss = (id: string) => Notifications.dismissNotificationAsync(id);

const arrived = ({ date, request }: Notifications.Notification): Arrived => {
  const { title, body, data, categoryIdentifier } = request.content;
  return {
    id: request.identifier,
    date,
    notice: { title: title ?? "", body: body ?? "", data, category: categoryIdentifier ?? undefined },
  };
};

export const onArrival = (listener: (notification: Arrived) => void) =>
  Notifications.addNotificationReceivedListener((notification) => listener(arrived(notification)));

const answered = ({ notification, actionIdentifier }: Notifications.NotificationResponse): Answered => {
  const tapped = actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER;
  return { ...arrived(notification), button: tapped ? undefined : actionIdentifier };
};

/** Taps and buttons, also the one that was pressed before anybody listened, such as the one that opened the app. */
export function onAnswer(listener: (answer: Answered) => void) {
  const hear = (response: Notifications.NotificationResponse) => {
    Notifications.clearLastNotificationResponse();
    listener(answered(response));
  };
  const subscription = Notifications.addNotificationResponseReceivedListener(hear);
  const earlier = Notifications.getLastNotificationResponse();
  if (earlier) hear(earlier);
  return subscription;
}

const WHILE_CLOSED = "notification-buttons";

/**
 * Buttons that are pressed while the app is closed: Android then starts its code without a screen. To be called
 * before anything else.
 */
export function onAnswerWhileClosed(listener: (answer: Answered) => Promise<unknown>) {
  defineTask<Notifications.NotificationTaskPayload>(WHILE_CLOSED, async ({ data }) => {
    if (!("actionIdentifier" in data)) return;
    const { content } = data.notification.request as { content: { data?: object; dataString?: string } };
    // Here the library leaves it as the phone keeps it.
    content.data ??= JSON.parse(content.dataString ?? "{}");
    await listener(answered(data));
  });
  Notifications.registerTaskAsync(WHILE_CLOSED).catch((error) =>
    console.error("[Notifications] Buttons work only while the app runs:", error),
  );
}

export const getBadge = () => Notifications.getBadgeCountAsync();
export const setBadge = (count: number) => Notifications.setBadgeCountAsync(count);
