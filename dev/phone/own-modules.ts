/*
 * Plays the app's own native modules: one table declares the functions that each system offers,
 * the other holds makers of the objects that answer the calls, under the same module names. A
 * maker gets the phone's context and keeps its state in the phone's memory. Phone hands that one
 * memory to each app it starts, so shares, secrets and shortcuts outlast a restart.
 */
import { pbkdf2Sync } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';
import { removeShare } from './modules/expo-sharing';
import { LIVE_ACTIVITY_SHAPE, liveActivity } from './modules/live-activity';
import { SPEECH_SHAPE, speech } from './modules/speech';
import type { ModuleShape } from './native-shapes';
import type { PlayModule } from './native-side';
import type { PhoneSystem } from './phone-system';

/*
 * The app's own native modules. Their code is no package that a build links, so the phone offers what the app's
 * bindings in `src/native` expect.
 */

const module = (...functions: string[]): ModuleShape => ({
  functions: Object.fromEntries(
    functions.map((name) => [name, { parameters: null, isAsync: true }]),
  ),
  properties: [],
  classes: {},
  views: {},
  hasMoreConstants: false,
});

const VoselBotQuickActions = module('setItems');
const VoselBotAppLock = module('configure', 'takeAway', 'derivePin');

/**
 * DovikShare is declared for Android alone, VoselBotShareExtension and VoselBotLiveActivity for
 * iOS alone, although OWN_MODULES holds the makers for both systems.
 */
export const OWN_SHAPES: Readonly<Record<PhoneSystem, Readonly<Record<string, ModuleShape>>>> = {
  android: {
    VoselBotAppLock,
    VoselBotQuickActions,
    VoselBotSpeech: SPEECH_SHAPE,
    DovikShare: module(
      ...['getPendingShare', 'clearShare', 'sweepShares'],
      ...['publishAgentShortcuts', 'removeAllShortcuts'],
    ),
  },
  ios: {
    VoselBotAppLock,
    VoselBotQuickActions,
    VoselBotSpeech: SPEECH_SHAPE,
    VoselBotShareExtension: module('setSession', 'donate', 'forget'),
    VoselBotLiveActivity: LIVE_ACTIVITY_SHAPE,
  },
};

export const OWN_MODULES: Readonly<Record<string, PlayModule>> = {
  VoselBotLiveActivity: liveActivity,
  VoselBotSpeech: speech,

  VoselBotAppLock: ({ memory, engine }) => ({
    configure: () => {},
    async takeAway() {
      const { absence } = memory;
      // An absence is told once: it is cleared before the wait, so a second call gets null and
      // false.
      memory.absence = null;
      // Read before the pause, which therefore does not count: away since 1000 and asked at 61000
      // gives 60000. Without an absence this stays null.
      const awayMs = absence && engine.now() - absence.since;
      // Meanwhile the app is in front, and draws.
      await pause(50);
      return { awayMs, phoneLocked: absence?.wasLocked ?? false };
    },
    // The salt is hex text, and the 32 derived bytes come back as 64 hex digits.
    derivePin: (pin: string, salt: string, iterations: number) =>
      pbkdf2Sync(pin, Buffer.from(salt, 'hex'), iterations, 32, 'sha256').toString('hex'),
  }),

  VoselBotQuickActions: ({ memory }) => ({
    setItems(items: readonly { id: string; title: string }[]) {
      // Both lists keep the order of the items, so an id and its title share an index.
      memory.quickActions = Array.from(items, ({ id }) => id);
      memory.quickActionTitles = Array.from(items, ({ title }) => title);
      return true;
    },
  }),

  DovikShare: ({ memory }) => ({
    getPendingShare: (id: string) => memory.pendingShares.get(id) ?? null,
    clearShare: (id: string) => removeShare(memory, id),
    // Ages are not compared: 0 sweeps the shares outside keepIds, another age removes nothing and
    // gives 0. With shares a and b and only b kept, 0 removes a and gives 1.
    sweepShares(maxAgeMs: number, keepIds: readonly string[]) {
      const old = [...memory.pendingShares.keys()].filter(
        (id) => maxAgeMs === 0 && !keepIds.includes(id),
      );
      for (const id of old) removeShare(memory, id);
      return old.length;
    },
    publishAgentShortcuts(shortcuts: readonly { name: string }[]) {
      memory.shareSheet = Array.from(shortcuts, ({ name }) => name);
      return true;
    },
    removeAllShortcuts() {
      memory.shareSheet = [];
    },
  }),

  VoselBotShareExtension({ memory }) {
    const session = 'vosel-bot.share-extension:session';
    return {
      setSession(text: string | null) {
        if (text === null) memory.secrets.delete(session);
        else memory.secrets.set(session, text);
      },
      donate({ agentName }: { agentName: string }) {
        // The set keeps a name's first place, so donating A to a sheet of A, B leaves A, B.
        memory.shareSheet = [...new Set([...memory.shareSheet, agentName])];
      },
      forget(ids: readonly string[] | null) {
        if (ids === null) memory.shareSheet = [];
      },
    };
  },
};
