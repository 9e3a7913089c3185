import {
  AndroidImportance,
  type NotificationChannelInput,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { NOTIFICATION_SOUNDS, type NotificationSound } from '#/contracts/hosts/notification-sounds';
import { SOUND_CHANNEL_PREFIX } from './storage-keys';

/** How the phone's own settings call the channels: each by its sound, and the silent one. */
export type ChannelNames = Record<NotificationSound | 'none', string>;

/** Resources of Android can't have hyphens in their names. Left out, a sound is the phone's own. */
const SOUNDS: Record<NotificationSound, Pick<NotificationChannelInput, 'sound'>> = {
  tandrel: { sound: 'vosel_bot_task.wav' },
  warm: { sound: 'vosel_bot_warm.wav' },
  mech: { sound: 'vosel_bot_mech.wav' },
  bubble: { sound: 'vosel_bot_bubble.wav' },
  press: { sound: 'vosel_bot_press.wav' },
  default: {},
};

/** Android ties a sound to a channel. Without one: the silent channel. */
export const androidChannelId = (sound?: NotificationSound | 'none' | null): string =>
  `${SOUND_CHANNEL_PREFIX}.${sound ?? 'none'}`;

/** Makes the channels, or names them anew. What the user has set for one stays. */
export async function createAndroidChannels(names: ChannelNames): Promise<void> {
  const create = (sound: NotificationSound | 'none', channel: Partial<NotificationChannelInput>) =>
    setNotificationChannelAsync(androidChannelId(sound), {
      name: names[sound],
      importance: AndroidImportance.HIGH,
      ...channel,
    });
  for (const sound of NOTIFICATION_SOUNDS) await create(sound, SOUNDS[sound]);
  await create('none', { sound: null, enableVibrate: false });
}
