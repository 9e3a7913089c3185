/** The sounds that a user can choose among, in the order shown. "default" is the phone's own. */
export const NOTIFICATION_SOUNDS = [
  'tandrel',
  'warm',
  'mech',
  'bubble',
  'press',
  'default',
] as const;
export type NotificationSound = (typeof NOTIFICATION_SOUNDS)[number];

/** What iPhones play. Android names its files otherwise. */
export const NOTIFICATION_SOUND_FILES = {
  tandrel: 'vosel-bot-task.wav',
  warm: 'vosel-bot-warm.wav',
  mech: 'vosel-bot-mech.wav',
  bubble: 'vosel-bot-bubble.wav',
  press: 'vosel-bot-press.wav',
} as const satisfies Record<Exclude<NotificationSound, 'default'>, string>;

/** In the data of a notification: it only lets the user hear a sound. No host uses this key. */
export const SOUND_PREVIEW_KEY = 'vosel-bot.sound-preview';

/** The token of an iPhone: 8 to 256 bytes in hex. */
export const NOTIFICATION_TOKEN_PATTERN = /^(?:[0-9a-f]{2}){8,256}$/;

export const NOTIFICATION_SEALED_LIMIT = 3600;
