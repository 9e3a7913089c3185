import { supportLog, supportLogValue } from '#/base/support-log';

/** Keeps what the phone outside the app shows in step, without handing over the same thing twice. */
export type HandOver = {
  /**
   * Calls `give` unless this very text was handed over last. When that fails, or gives false, the same text
   * goes out again the next time. What `give` has to prepare may be out of date afterwards: it can ask.
   */
  update(text: string, give: (isCurrent: () => boolean) => Promise<boolean>): Promise<void>;
  forget(): void;
};

/** The log entry of a failure begins with `failure`. */
export function createHandOver(failure: string): HandOver {
  let last: { text: string } | null = null;
  return {
    async update(text, give) {
      if (last?.text === text) return;
      // Before waiting, and as an object: a late failure must not undo what a newer call has handed over.
      const own = { text };
      last = own;
      let isTaken = false;
      try {
        isTaken = await give(() => last === own);
      } catch (error) {
        supportLog.add('warn', 'app', `${failure}: ${supportLogValue(error)}`);
      }
      if (!isTaken && last === own) last = null;
    },
    forget() {
      last = null;
    },
  };
}
