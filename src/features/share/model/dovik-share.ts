import { dovikShareModule, type ShareShortcut } from '#/native/dovik-share';

/** What Android keeps of shares for the app, and the agents in its share sheet; nothing on other phones. */
export const dovikShare = {
  available: dovikShareModule !== null,
  getPendingShare: async (id: string) => (await dovikShareModule?.getPendingShare(id)) ?? null,
  clearShare: async (id: string) => dovikShareModule?.clearShare(id),
  sweepShares: async (maxAgeMs: number, keepIds: readonly string[] = []) =>
    (await dovikShareModule?.sweepShares(maxAgeMs, [...keepIds])) ?? 0,
  publishAgentShortcuts: async (shortcuts: readonly ShareShortcut[]) =>
    (await dovikShareModule?.publishAgentShortcuts([...shortcuts])) ?? false,
  removeAllShortcuts: async () => dovikShareModule?.removeAllShortcuts(),
};
