import {
  addPushTokenListener,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { createStepQueue } from '#/base/step-queue';
import {
  NOTIFICATION_SOUND_FILES,
  NOTIFICATION_TOKEN_PATTERN,
  type NotificationSound,
  SOUND_PREVIEW_KEY,
} from '#/contracts/hosts/notification-sounds';
import { ANDROID_PUSH_TOKEN_PATTERN } from '#/contracts/team-protocol/features/hosts/push-notifications-android-v1';
import {
  androidChannelId,
  type ChannelNames,
  createAndroidChannels,
} from './android-notification-channels';
import { fileAddress } from './file-addresses';
import { files } from './files';
import { hasNotifications } from './notification-support';
import { isAndroid } from './platform-flags';
import { secureStore } from './secure-store';
import { APP_GROUP_ID, STORAGE_KEYS } from './storage-keys';

export type NotificationPermission = 'granted' | 'denied' | 'undetermined';

/** By these the phone opens what a host has sealed, also while the app is ended. */
export type HostPushKeys = {
  serverId: string;
  /** What a notification calls the host. */
  name: string;
  /** Both in base64url, as `encodeLiveActivityBytes` writes them. */
  seal: string;
  tag: string;
};

export type PushNotifications = {
  /**
   * Whether the app may notify. Asks the user who has never been asked, and then tells `answered` too.
   * Only Android shows the names of channels, in its settings.
   */
  permission(
    channels: ChannelNames,
    answered?: (permission: NotificationPermission) => void,
  ): Promise<NotificationPermission>;
  /** Where hosts send to; null when the phone gives none that they accept. Fails when it can't give any. */
  deviceToken(): Promise<string | null>;
  /** Nobody reaches this phone any more, until it is asked for its token again. */
  forgetToken(): Promise<void>;
  /** Tells each new token. The function that it returns ends that. */
  onDeviceToken(listener: (token: string | null) => void): () => void;
  /** Fails when the phone can't write the file. */
  writeKeys(hosts: readonly HostPushKeys[]): void;
  removeKeys(): void;
  /** Plays the sound, and shows nothing. Ends when the phone has taken it. */
  previewSound(sound: NotificationSound): Promise<void>;
};

function permissionFrom({
  granted,
  status,
}: NotificationPermissionsStatus): NotificationPermission {
  if (granted) return 'granted';
  return status === 'undetermined' ? 'undetermined' : 'denied';
}

/**
 * Since Android 13 the phone says "denied" before it has ever asked, and just the same after the first
 * refusal. Only the app can tell the one from the other.
 */
async function wasAsked({ status, canAskAgain }: NotificationPermissionsStatus): Promise<boolean> {
  if (!isAndroid || status !== 'denied' || !canAskAgain) return status !== 'undetermined';
  return (await secureStore.getItemAsync(STORAGE_KEYS.notificationsAsked)) !== null;
}

async function ask(): Promise<NotificationPermission> {
  const answer = permissionFrom(await requestPermissionsAsync());
  const noted = secureStore.setItemAsync(STORAGE_KEYS.notificationsAsked, 'yes');
  // Else the user is asked once more, and after that the phone itself refuses.
  await noted.catch(() => {});
  return answer;
}

const TOKEN = isAndroid ? ANDROID_PUSH_TOKEN_PATTERN : NOTIFICATION_TOKEN_PATTERN;

const validToken = (token: unknown): string | null =>
  typeof token === 'string' && TOKEN.test(token) ? token : null;

/** Where the part of the app that runs without it looks. An iPhone's extension can't see its documents. */
function keysFile(): string {
  const folder = isAndroid ? files.documents : files.sharedFolder(APP_GROUP_ID);
  if (folder === null) throw new Error('The app has no folder that it shares with its extensions.');
  return fileAddress(folder, 'push-notifications.json');
}

/** On Android the question takes the app out of the foreground: whoever asks on the return waits for its end. */
const inOrder = createStepQueue();
/** A new session must not get the token that the last one is still giving up. */
let forgetting = Promise.resolve();

const phone: PushNotifications = {
  permission: (channels, answered) =>
    inOrder(async () => {
      if (isAndroid) await createAndroidChannels(channels);
      const known = await getPermissionsAsync();
      if (await wasAsked(known)) return permissionFrom(known);
      const permission = await ask();
      answered?.(permission);
      return permission;
    }),

  async deviceToken() {
    await forgetting;
    return validToken((await getDevicePushTokenAsync()).data);
  },

  forgetToken() {
    const end = unregisterForNotificationsAsync();
    forgetting = end.catch(() => {});
    return end;
  },

  onDeviceToken(listener) {
    const subscription = addPushTokenListener(({ data }) => listener(validToken(data)));
    return () => subscription.remove();
  },

  writeKeys(hosts) {
    const file = keysFile();
    const servers = hosts.map(({ serverId, name, seal, tag }) => ({ serverId, name, seal, tag }));
    const text = JSON.stringify({ version: 1, servers });
    if (!files.exists(file) || files.readText(file) !== text) files.writeText(file, text);
  },

  removeKeys: () => files.delete(keysFile()),

  async previewSound(sound) {
    await scheduleNotificationAsync({
      content: {
        data: { [SOUND_PREVIEW_KEY]: true },
        // Android plays the sound of the channel instead.
        sound: sound === 'default' ? 'default' : NOTIFICATION_SOUND_FILES[sound],
      },
      trigger: isAndroid ? { channelId: androidChannelId(sound) } : null,
    });
  },
};

/** Null where the app gets no notifications, as in a browser. */
export const pushNotificationsNative: PushNotifications | null = hasNotifications ? phone : null;
