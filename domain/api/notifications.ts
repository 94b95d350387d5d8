import type { ScheduledNotificationRequest } from "../healthRecord";
import type { ServerNotification } from "../notification";

export interface PhoneRegistration {
  expoPushToken: string;
  userId: string;
  deviceInfo: {
    platform: string;
    model?: string | null;
    osVersion?: string | null;
    deviceName?: string | null;
  };
}

export interface NotificationsApi {
  "POST /api/notifications/register-token": { body: PhoneRegistration };
  "GET /api/notifications/user/:userId": { answer: { notifications: ServerNotification[] }; plain: true };
  "GET /api/notifications/user/:userId/unread-count": { answer: { unreadCount: number }; plain: true };
  "PUT /api/notifications/user/:userId/read-all": object;
  "PUT /api/notifications/:id/read": object;
  "DELETE /api/notifications/:id": object;
  "POST /api/notifications/schedule": { body: ScheduledNotificationRequest };
}
