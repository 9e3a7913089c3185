import type { MobileBrowserTab } from '#/features/workspace/model/live-types';

/** A page may need a moment before it opens what was pressed, and so may the way to the phone. */
const PRESS_MS = 3000;

type OpenTabs = {
  tabs: readonly MobileBrowserTab[];
  /** The one that is shown. */
  tab: MobileBrowserTab | null;
  /** Otherwise the agent opens them, whatever was pressed just before. */
  isDriving: boolean;
};

/**
 * Where the user goes on after a press that opened another tab, as that of a sign-in with another account
 * does: there, and back once that tab has closed. Null when nothing of it happened.
 */
export function createOpenedTabs(now: () => number = Date.now) {
  let before: OpenTabs = { tabs: [], tab: null, isDriving: false };
  let pressedAt = Number.NEGATIVE_INFINITY;
  /** By the tab that was opened, the one in which it was pressed. */
  const openers = new Map<string, string>();

  return {
    pressed(): void {
      pressedAt = now();
    },
    next(current: OpenTabs): string | null {
      const { tabs, tab: shown } = before;
      before = current;
      if (!shown || tabs === current.tabs) return null;
      const isOpen = (tabId?: string) => current.tabs.some(({ id }) => id === tabId);
      if (!isOpen(shown.id)) {
        const opener = openers.get(shown.id);
        return opener !== undefined && isOpen(opener) ? opener : null;
      }
      if (!current.isDriving || now() - pressedAt > PRESS_MS) return null;
      // The agent's other threads may open tabs at any time. Not every server knows whose one is that a page opens.
      const opened = current.tabs.find(
        ({ id, ownerThreadId }) =>
          (ownerThreadId === null || ownerThreadId === shown.ownerThreadId) &&
          !tabs.some((known) => known.id === id),
      );
      if (!opened) return null;
      openers.set(opened.id, shown.id);
      return opened.id;
    },
  };
}
