import type { SecureStoreOptions } from './secure-store';

/** The secure-store keys of what belongs to this phone. */
export const STORAGE_KEYS = {
  session: 'vosel-bot.mobile.session.v1',
  pendingRevocations: 'vosel-bot.mobile.pending-revocations.v1',
  deviceId: 'vosel-bot.mobile.device-id.v1',
  analytics: 'vosel-bot.mobile.analytics.v1',
  analyticsAccountPending: 'vosel-bot.mobile.analytics.account-pending.v1',
  analyticsKeepOff: 'vosel-bot.mobile.analytics.keep-off.v1',
  // These three held the lock of whoever was signed in, before each account had its own.
  appLockConfig: 'vosel-bot.mobile.app-lock.v1',
  appLockPin: 'vosel-bot.mobile.app-lock.pin.v1',
  appLockAttempts: 'vosel-bot.mobile.app-lock.attempts.v1',
  appUpdateDismissed: 'vosel-bot.mobile.appUpdate.dismissed.v1',
  liveActivitySecret: 'vosel-bot.mobile.live-activity-secret.v1',
  onboarding: 'vosel-bot.mobile.onboarding.v1',
  appLanguage: 'vosel-bot.mobile.app-language.v1',
  appearance: 'vosel-bot.mobile.appearance.v1',
  dictationLanguage: 'vosel-bot.mobile.dictation-language.v1',
  haptics: 'vosel-bot.mobile.haptics.v1',
  liveActivities: 'vosel-bot.mobile.live-activities.v1',
  agentColorMessages: 'vosel-bot.mobile.agent-color-messages.v1',
  motion: 'vosel-bot.mobile.motion.v1',
  pushNotifications: 'vosel-bot.mobile.push-notifications.v1',
  notificationsAsked: 'vosel-bot.mobile.notifications-asked.v1',
  voiceSettings: 'vosel-bot.mobile.voice-settings.v1',
  elevenLabsKey: 'vosel-bot.mobile.elevenlabs-key.v1',
  shareShortcutServer: 'vosel-bot.mobile.share-shortcut-server.v1',
  splitPane: 'vosel-bot.mobile.split-pane.v1',
  cacheKey: 'vosel-bot.mobile.cache-key.v1',
  accountDataOwner: 'vosel-bot.mobile.account-data-owner.v1',
  /** Whose data was cleared last. Tells whether the next user is the same one. */
  lastAccount: 'vosel-bot.mobile.last-account.v1',
  accountEntries: 'vosel-bot.mobile.account-entries.v1',
  returningEntries: 'vosel-bot.mobile.returning-entries.v1',
} as const;

/** What belongs to one account: the prefix, a dot and the account's fingerprint make the key. */
export const SCOPED_KEY_PREFIXES = {
  recentAgents: 'vosel-bot.recent-agents.v1',
  workspace: 'vosel-bot.workspace.v1',
  shareTarget: 'vosel-bot.share-target.v1',
  serverOrder: 'vosel-bot.server-order.v1',
  defaultServer: 'vosel-bot.default-server.v1',
  hostKey: 'vosel-bot.host-key.v1',
  appLockConfig: 'vosel-bot.app-lock.v1',
  appLockPin: 'vosel-bot.app-lock.pin.v1',
  appLockAttempts: 'vosel-bot.app-lock.attempts.v1',
} as const;

/** Ordinary secrets of the app: push messages need them before the user unlocks the phone again. */
export const AFTER_FIRST_UNLOCK_KEYCHAIN = {
  service: 'vosel-bot.after-first-unlock',
  access: 'after-first-unlock',
} as const satisfies SecureStoreOptions;

export const APP_LOCK_KEYCHAIN = {
  service: 'vosel-bot.app-lock',
  access: 'while-unlocked',
} as const satisfies SecureStoreOptions;

/** What the app shares with its share extension: secrets, and files in the group's folder. */
export const SHARE_EXTENSION_KEYCHAIN_SERVICE = 'vosel-bot.share-extension';
export const APP_GROUP_ID = 'group.bot.vosel.mobile';

/** Android ties a sound to a notification channel: prefix, dot and the sound's name, or "none". */
export const SOUND_CHANNEL_PREFIX = 'vosel-bot.sound';
