/*
 * Holds the modules through which the app handles notifications. They share the phone's
 * `notifications` object, which keeps the token, the channels, the last response and the count of
 * permission requests, while the permission itself lies in the phone's memory. The emitter module
 * has to be created before `notifications` can send the app events through it, and its `end` cuts
 * that tie again.
 */
import { existsSync } from 'node:fs';
import { requireDeclared } from '../app-configuration';
import type { PlayModule } from '../native-side';
import type { Behavior } from '../notifications';

const emitter: PlayModule = ({ notifications, emit }) => {
  notifications.emit = emit;
  return {
    getLastNotificationResponse: () => notifications.lastResponse,
    clearLastNotificationResponse() {
      notifications.lastResponse = null;
    },
    end() {
      notifications.emit = null;
      notifications.lastResponse = null;
    },
  };
};

const handler: PlayModule = ({ notifications }) => ({
  handleNotificationAsync: (id: string, behavior: Behavior) => notifications.decide(id, behavior),
});

const tokens: PlayModule = ({ notifications, emit }) => ({
  getDevicePushTokenAsync() {
    const { token } = notifications;
    // The token goes out twice, as an event to listeners and as the result to the caller.
    emit('ExpoPushTokenManager', 'onDevicePushToken', { devicePushToken: token });
    return token;
  },
  unregisterForNotificationsAsync: () => notifications.forgetToken(),
});

/** Android asks twice at most, an iPhone once. */
const permissions: PlayModule = (side) => {
  const { system, memory, notifications } = side;
  const isAndroid = system === 'android';
  const answer = () => memory.permissions.get('notifications') ?? 'undetermined';
  // After one refusal Android can still ask, as 1 is below 2, but an iPhone can't, as its answer
  // is no longer `undetermined`.
  const canAsk = () => {
    if (answer() === 'granted') return false;
    return isAndroid ? notifications.timesAsked < 2 : answer() === 'undetermined';
  };
  const describe = () => {
    const granted = answer() === 'granted';
    return {
      // Android doesn't know whether it has asked before.
      status: isAndroid && !granted ? 'denied' : answer(),
      granted,
      canAskAgain: granted || canAsk(),
      expires: 'never',
    };
  };
  return {
    getPermissionsAsync: describe,
    requestPermissionsAsync() {
      requireDeclared(side, 'POST_NOTIFICATIONS');
      if (canAsk()) {
        notifications.timesAsked += 1;
        // Takes the answer prepared for this permission, or grants it if there is none.
        memory.permissions.set('notifications', memory.answers.get('notifications') ?? 'granted');
      }
      // Described after the answer is stored. If Android is refused twice, the first result still
      // has `canAskAgain` true and the second has it false.
      return describe();
    },
  };
};

type Channel = { name: string; sound?: string | null };

const channels: PlayModule = ({ notifications, engine }) => ({
  setNotificationChannelAsync(id: string, channel: Channel) {
    const { name, sound } = channel;
    // A new channel keeps `sound` only if the caller named it, so a null stays distinct from a
    // sound left out.
    const known = notifications.channels.get(id);
    // Of a channel that exists, only the name can change.
    if (known) known.name = name;
    else notifications.channels.set(id, 'sound' in channel ? { name, sound } : { name });
    // `soft_bell.wav` is looked for as `assets/sounds/soft-bell.wav`, from the working directory.
    // A missing file is reported as a fault, but the channel stays.
    if (sound && !existsSync(`assets/sounds/${sound.replaceAll('_', '-')}`)) {
      engine.fault(`The app has no sound ${sound}.`);
    }
    return null;
  },
});

type LocalContent = { title?: string; body?: string; sound?: string; data?: object };

const scheduler: PlayModule = ({ system, notifications }) => ({
  scheduleNotificationAsync(id: string, content: LocalContent, trigger: { channelId?: string }) {
    const { title = '', body = '', sound = 'default', data = {} } = content;
    // Delivers right away and reads nothing but the channel from the trigger. The trip through
    // JSON detaches `data` from the app's object and drops what JSON can't hold, such as
    // functions.
    notifications.deliver({
      ...{ id, title, body, sound },
      data: JSON.parse(JSON.stringify(data)),
      channel: system === 'android' ? (trigger?.channelId ?? null) : null,
    });
    return id;
  },
});

export const NOTIFICATION_MODULES: Readonly<Record<string, PlayModule>> = {
  ExpoNotificationsEmitter: emitter,
  ExpoNotificationsHandlerModule: handler,
  ExpoPushTokenManager: tokens,
  ExpoNotificationPermissionsModule: permissions,
  ExpoNotificationChannelManager: channels,
  ExpoNotificationScheduler: scheduler,
  ExpoNotificationPresenter: ({ notifications }) => ({
    dismissAllNotificationsAsync: () => notifications.putAllAway(),
    dismissNotificationAsync: (id: string) => notifications.putAway(id),
    getPresentedNotificationsAsync: () => notifications.describeShown(),
  }),
  NotificationsServerRegistrationModule: () => ({ getRegistrationInfoAsync: () => null }),
};
