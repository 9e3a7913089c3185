import { create } from 'zustand';
import { isBoolean, isDynamicRecord, isNumber } from '#/contracts/values/value-guards';
import { secureStore } from '#/platform/secure-store';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { mobileAnalytics } from './mobile-analytics';

type AnalyticsPreference = {
  /** The consent in force. */
  enabled: boolean;
  ready: boolean;
  saving: boolean;
};

/**
 * Writes a choice of a given age, in milliseconds, to the account. Gives the account's choice
 * afterwards, or null when it holds none.
 */
export type SendAnalyticsChoice = (enabled: boolean, age: number) => Promise<boolean | null>;

/** The last choice on this phone that the account has not taken yet. */
type UnsentChoice = { enabled: boolean; at: number };

const LAST_EVENT_LIMIT_MS = 2000;

export const useAnalyticsPreference = create<AnalyticsPreference>()(() => ({
  enabled: false,
  ready: false,
  saving: false,
}));

let loading: Promise<void> | undefined;
let sending = false;

/** Never fails; the choice is read once in the life of the process. */
export function loadAnalyticsPreference(): Promise<void> {
  loading ??= load();
  return loading;
}

async function load(): Promise<void> {
  let enabled = false;
  try {
    const stored = await secureStore.getItemAsync(STORAGE_KEYS.analytics);
    enabled = stored === null || stored === 'true';
  } catch {
    // The user may have said no, so a choice that can't be read counts as one.
  }
  mobileAnalytics.setEnabled(enabled);
  useAnalyticsPreference.setState({ enabled, ready: true });
}

/** Fails when the phone could not store the choice; analytics is then off. */
export async function saveAnalyticsPreference(enabled: boolean): Promise<void> {
  const { ready, saving, enabled: wasEnabled } = useAnalyticsPreference.getState();
  if (!ready || saving) return;
  useAnalyticsPreference.setState({ saving: true });
  try {
    if (!enabled) {
      useAnalyticsPreference.setState({ enabled });
      if (wasEnabled) {
        await mobileAnalytics.sendLast(
          'analytics_preference_changed',
          { enabled },
          LAST_EVENT_LIMIT_MS,
        );
      }
      mobileAnalytics.setEnabled(enabled);
    }
    await savePreference(enabled, await keepsOff());
    mobileAnalytics.setEnabled(enabled);
    useAnalyticsPreference.setState({ enabled });
    const choice: UnsentChoice = { enabled, at: Date.now() };
    await secureStore.setItemAsync(STORAGE_KEYS.analyticsAccountPending, JSON.stringify(choice));
  } finally {
    useAnalyticsPreference.setState({ saving: false });
  }
}

/** Brings the unsent choice to the account that is signed in now; fails when the sender fails. */
export async function sendAnalyticsChoice(send: SendAnalyticsChoice): Promise<void> {
  if (sending) return;
  sending = true;
  try {
    let choice = await readUnsentChoice();
    while (choice !== null) {
      const answer = await send(choice.enabled, Math.max(0, Date.now() - choice.at));
      // A choice made meanwhile is newer than this answer, and goes out next. While it is being stored,
      // the phone may still read the older one, and a deletion would take the newer.
      const isNewest = (await readUnsentChoice())?.at === choice.at;
      if (isNewest && !useAnalyticsPreference.getState().saving) {
        await secureStore.deleteItemAsync(STORAGE_KEYS.analyticsAccountPending);
        if (answer !== null) await followAnswer(answer);
      }
      await untilSaved();
      choice = await readUnsentChoice();
    }
  } finally {
    sending = false;
  }
}

/** Resolves as soon as no choice is being stored. */
function untilSaved(): Promise<void> {
  return new Promise((resolve) => {
    const look = () => {
      if (useAnalyticsPreference.getState().saving) return;
      stop();
      resolve();
    };
    const stop = useAnalyticsPreference.subscribe(look);
    look();
  });
}

/** Takes over the account's choice, unless this phone has one that the account doesn't know yet. */
export async function followAccountAnalytics(
  accountChoice: boolean | null | undefined,
  send: SendAnalyticsChoice,
): Promise<void> {
  await loadAnalyticsPreference();
  if ((await readUnsentChoice()) !== null) return sendAnalyticsChoice(send);
  if (isBoolean(accountChoice)) await followAnswer(accountChoice);
}

async function followAnswer(enabled: boolean): Promise<void> {
  const { saving, enabled: current } = useAnalyticsPreference.getState();
  if (saving || enabled === current) return;
  const keepOff = await keepsOff();
  if ((enabled && keepOff) || useAnalyticsPreference.getState().saving) return;
  await savePreference(enabled, keepOff);
  mobileAnalytics.setEnabled(enabled);
  useAnalyticsPreference.setState({ enabled });
}

/** Whether this phone stays off when the account says on. In doubt it does. */
async function keepsOff(): Promise<boolean> {
  try {
    const [choice, keepOff] = await Promise.all([
      secureStore.getItemAsync(STORAGE_KEYS.analytics),
      secureStore.getItemAsync(STORAGE_KEYS.analyticsKeepOff),
    ]);
    return choice === 'false' && keepOff !== 'false';
  } catch {
    return true;
  }
}

async function savePreference(enabled: boolean, keepOff: boolean): Promise<void> {
  await secureStore.setItemAsync(STORAGE_KEYS.analytics, String(enabled));
  await secureStore.setItemAsync(STORAGE_KEYS.analyticsKeepOff, String(!enabled && keepOff));
}

async function readUnsentChoice(): Promise<UnsentChoice | null> {
  try {
    const stored = await secureStore.getItemAsync(STORAGE_KEYS.analyticsAccountPending);
    const choice: unknown = stored === null ? null : JSON.parse(stored);
    return isDynamicRecord(choice) && isBoolean(choice.enabled) && isNumber(choice.at)
      ? { enabled: choice.enabled, at: choice.at }
      : null;
  } catch {
    return null;
  }
}
