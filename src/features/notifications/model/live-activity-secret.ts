import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { createStepQueue } from '#/base/step-queue';
import { pushNotificationsNative } from '#/platform/push-notifications';
import { random } from '#/platform/random';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { untilForeground } from '#/shared/lib/app-foreground';
import {
  LIVE_ACTIVITY_SECRET_BYTES,
  type LiveActivityKeys,
  liveActivityHostSecret,
  liveActivityKeys,
} from '#/team-client/live-activity-seal';

const STORED_SECRET = new RegExp(`^[0-9a-f]{${2 * LIVE_ACTIVITY_SECRET_BYTES}}$`);

/** What one server is told, and the keys that follow from it. */
export type LiveActivityHostKeys = { secret: Uint8Array; keys: LiveActivityKeys };

let deviceSecret: Uint8Array | null = null;
let loading: Promise<Uint8Array> | null = null;
const hostKeys = new Map<string, LiveActivityHostKeys>();

/** A new session must not read the secret that the last one is still deleting. */
const inOrder = createStepQueue();
/** Whether the stored secret is that of an ended session: the phone may fail to delete it. */
let isOutdated = false;

async function readOrMakeSecret(): Promise<Uint8Array> {
  const stored = await secureStore.getItemAsync(STORAGE_KEYS.liveActivitySecret);
  if (!isOutdated && stored !== null && STORED_SECRET.test(stored)) return hexToBytes(stored);
  const secret = random.bytes(LIVE_ACTIVITY_SECRET_BYTES);
  await secureStore.setItemAsync(STORAGE_KEYS.liveActivitySecret, bytesToHex(secret));
  isOutdated = false;
  return secret;
}

/**
 * The secret of this phone, made when there is none. Waits until the app is in the foreground, and
 * fails when the phone can't read or store it; the next call then tries again.
 */
export function loadLiveActivitySecret(): Promise<Uint8Array> {
  if (deviceSecret) return Promise.resolve(deviceSecret);
  if (loading) return loading;
  const load: Promise<Uint8Array> = untilForeground()
    .then(() => inOrder(readOrMakeSecret))
    .then((secret) => {
      if (loading === load) deviceSecret = secret;
      return secret;
    })
    .finally(() => {
      if (loading === load) loading = null;
    });
  loading = load;
  return load;
}

export function liveActivityHostKeys(secret: Uint8Array, hostId: string): LiveActivityHostKeys {
  const known = hostKeys.get(hostId);
  if (known) return known;
  const hostSecret = liveActivityHostSecret(secret, hostId);
  const entry = { secret: hostSecret, keys: liveActivityKeys(hostSecret) };
  // Whoever still holds the secret of an ended session leaves nothing for the next one.
  if (secret === deviceSecret) hostKeys.set(hostId, entry);
  return entry;
}

function removeKeysFile(): void {
  try {
    pushNotificationsNative?.removeKeys();
  } catch {
    // Tried again whenever the app starts without a session.
  }
}

/** After this, nobody can read what servers still send to the session that has ended. */
export function resetLiveActivitySecret(): Promise<void> {
  deviceSecret = null;
  loading = null;
  hostKeys.clear();
  removeKeysFile();
  return inOrder(async () => {
    isOutdated = true;
    await secureStore.deleteItemAsync(STORAGE_KEYS.liveActivitySecret);
    isOutdated = false;
  });
}
