import {
  addNotificationResponseReceivedListener,
  DEFAULT_ACTION_IDENTIFIER,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getLastNotificationResponse,
  getPresentedNotificationsAsync,
  type NotificationResponse as PhoneResponse,
  setNotificationHandler,
} from 'expo-notifications';
import { hasNotifications } from './notification-support';

/** What the open app lets a notification do. */
export type NotificationPresentation = { banner: boolean; list: boolean; sound: boolean };

/** What the user did with a notification. */
export type NotificationResponse = {
  /** Of the notification. */
  id: string;
  /** It was tapped: not one of its buttons, and it wasn't put away. */
  isTap: boolean;
  /** What the notification carries beside its text. Anybody's server may have written it. */
  data: unknown;
};

export type NotificationEvents = {
  /**
   * Decides about each notification that arrives in the open app. Null leaves it to the phone, which
   * then shows nothing.
   */
  setHandler(present: ((data: unknown) => NotificationPresentation) | null): void;
  /** The phone remembers it, also when it has started the app. */
  lastResponse(): NotificationResponse | null;
  /** Tells each response that comes from now on. The function that it returns ends that. */
  onResponse(listener: (response: NotificationResponse) => void): () => void;
  /** Takes back all that the phone still shows. */
  dismissAll(): Promise<void>;
  /** Takes back those that carry such data. */
  dismissWhere(isMeant: (data: unknown) => boolean): Promise<void>;
};

const response = ({ actionIdentifier, notification }: PhoneResponse): NotificationResponse => ({
  id: notification.request.identifier,
  isTap: actionIdentifier === DEFAULT_ACTION_IDENTIFIER,
  data: notification.request.content.data,
});

const phone: NotificationEvents = {
  setHandler(present) {
    setNotificationHandler(
      present && {
        async handleNotification({ request }) {
          const { banner, list, sound } = present(request.content.data);
          return {
            shouldShowBanner: banner,
            shouldShowList: list,
            shouldPlaySound: sound,
            shouldSetBadge: false,
          };
        },
      },
    );
  },
  lastResponse() {
    const last = getLastNotificationResponse();
    return last && response(last);
  },
  onResponse(listener) {
    const subscription = addNotificationResponseReceivedListener((received) =>
      listener(response(received)),
    );
    return () => subscription.remove();
  },
  dismissAll: dismissAllNotificationsAsync,
  async dismissWhere(isMeant) {
    const shown = await getPresentedNotificationsAsync();
    const meant = shown.filter(({ request }) => isMeant(request.content.data));
    await Promise.all(meant.map(({ request }) => dismissNotificationAsync(request.identifier)));
  },
};

/** Null where the app gets no notifications. */
export const notificationEvents: NotificationEvents | null = hasNotifications ? phone : null;
