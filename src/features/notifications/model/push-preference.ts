import { create } from 'zustand';
import {
  type AgentNotificationLevelsSnapshot,
  isServerNotificationLevel,
  type ServerNotificationLevel,
} from '#/contracts/hosts/notification-levels';
import { NOTIFICATION_SOUNDS, type NotificationSound } from '#/contracts/hosts/notification-sounds';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { NotificationPermission } from '#/platform/push-notifications';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { savePreference } from '#/platform/stored-preference';
import { withEntry } from '#/shared/lib/read-only-maps';

/** What this phone wants to hear of one server. */
export type ServerNotificationSetting = {
  level: ServerNotificationLevel;
  /** Until a time in milliseconds, or until the user turns it off. */
  mute: { until: number | null } | null;
};

type StoredPreference = {
  enabled: boolean;
  /** Notifications may show what a message says. */
  preview: boolean;
  playSound: boolean;
  sound: NotificationSound;
  /** By the server's id. */
  servers: ReadonlyMap<string, ServerNotificationSetting>;
};

export type PushNotificationPreference = StoredPreference & {
  ready: boolean;
  saving: boolean;
  /** What the phone has said last; null until it was asked. */
  permission: NotificationPermission | null;
};

export const usePushNotificationPreference = create<PushNotificationPreference>()(() => ({
  enabled: true,
  preview: true,
  playSound: true,
  sound: 'tandrel',
  servers: new Map(),
  ready: false,
  saving: false,
  permission: null,
}));

function decodeMute(mute: unknown): ServerNotificationSetting['mute'] {
  if (!isDynamicRecord(mute)) return null;
  return { until: typeof mute.until === 'number' ? mute.until : null };
}

function decodeServers(servers: unknown): StoredPreference['servers'] {
  const settings = new Map<string, ServerNotificationSetting>();
  if (!isDynamicRecord(servers)) return settings;
  for (const [serverId, setting] of Object.entries(servers)) {
    if (!isDynamicRecord(setting) || !isServerNotificationLevel(setting.level)) continue;
    settings.set(serverId, { level: setting.level, mute: decodeMute(setting.mute) });
  }
  return settings;
}

/** What is missing or malformed has its default. */
function decodePreference(stored: string | null): Partial<StoredPreference> {
  const choice = parseJson(stored ?? '');
  if (!isDynamicRecord(choice)) return {};
  return {
    enabled: choice.enabled !== false,
    preview: choice.preview !== false,
    // Silence was a sound once.
    playSound: choice.sound !== 'none' && choice.playSound !== false,
    sound: NOTIFICATION_SOUNDS.find((sound) => sound === choice.sound) ?? 'tandrel',
    servers: decodeServers(choice.servers),
  };
}

/** Fails when the phone can't read it, and can then be called again: until it has worked, nothing is saved. */
export async function loadPushNotificationPreference(): Promise<void> {
  const { getState, setState } = usePushNotificationPreference;
  if (getState().ready) return;
  const stored = await secureStore.getItemAsync(STORAGE_KEYS.pushNotifications);
  if (!getState().ready) setState({ ...decodePreference(stored), ready: true });
}

/** As `savePreference`: a failed save keeps the choice until the app ends. */
export function savePushNotificationPreference(change: Partial<StoredPreference>): Promise<void> {
  const { enabled, preview, playSound, sound, servers } = {
    ...usePushNotificationPreference.getState(),
    ...change,
  };
  const stored = { enabled, preview, playSound, sound, servers: Object.fromEntries(servers) };
  return savePreference(
    usePushNotificationPreference,
    STORAGE_KEYS.pushNotifications,
    change,
    JSON.stringify(stored),
  );
}

export function saveServerNotificationSetting(
  serverId: string,
  change: Partial<ServerNotificationSetting>,
): Promise<void> {
  const preference = usePushNotificationPreference.getState();
  const setting = { ...serverNotificationSetting(preference, serverId), ...change };
  return savePushNotificationPreference({
    servers: withEntry(preference.servers, serverId, setting),
  });
}

/** Who signs in next may be on the same servers, and would miss what the user before did not want to hear. */
export async function forgetServerNotificationSettings(): Promise<void> {
  await loadPushNotificationPreference();
  if (usePushNotificationPreference.getState().servers.size === 0) return;
  await savePushNotificationPreference({ servers: new Map() });
}

export function setNotificationPermission(permission: NotificationPermission): void {
  usePushNotificationPreference.setState({ permission });
}

const DEFAULT_SETTING: ServerNotificationSetting = { level: 'all', mute: null };

export const serverNotificationSetting = (
  { servers }: Pick<PushNotificationPreference, 'servers'>,
  serverId: string,
): ServerNotificationSetting => servers.get(serverId) ?? DEFAULT_SETTING;

/** Infinity for a mute that the user has to turn off, and null for none. */
export function mutedUntil({ mute }: ServerNotificationSetting, now: number): number | null {
  if (mute === null) return null;
  const until = mute.until ?? Number.POSITIVE_INFINITY;
  return until > now ? until : null;
}

export const showsInLiveActivity = (setting: ServerNotificationSetting, now: number): boolean =>
  setting.level !== 'nothing' && mutedUntil(setting, now) === null;

/** What servers are told to play. */
export const registeredSound = ({
  playSound,
  sound,
}: Pick<PushNotificationPreference, 'playSound' | 'sound'>): NotificationSound | 'none' =>
  playSound ? sound : 'none';

/** The level that the user has stored on the server itself counts more than this phone's. */
export const effectiveServerLevel = (
  synced: AgentNotificationLevelsSnapshot | undefined,
  { level }: ServerNotificationSetting,
): ServerNotificationLevel => synced?.server ?? level;

export function effectiveServerNotificationSetting(
  preference: Pick<PushNotificationPreference, 'servers'>,
  synced: AgentNotificationLevelsSnapshot | undefined,
  serverId: string,
): ServerNotificationSetting {
  const setting = serverNotificationSetting(preference, serverId);
  return { ...setting, level: effectiveServerLevel(synced, setting) };
}
