import { useEffect, useState } from 'react';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { type Change, useChange } from '#/shared/lib/use-change';

const SHOWN_MS = 2200;

export type BrowserNotice = {
  text: string | null;
  /** Null ends what is shown. */
  show(text: string | null): void;
  /** Also felt. */
  fail(text: string): void;
};

/** Whoever begins to drive learns how, instead of reading on that they only watch. */
export function useDrivingHint(
  notice: BrowserNotice,
  isDriving: boolean,
  /** Null where something else says it. */
  hint: string | null,
): void {
  const say = useLatestCallback(notice.show);
  const latestHint = useLatestCallback(() => hint);
  useEffect(() => {
    if (!isDriving) return;
    say(latestHint());
    return () => say(null);
  }, [isDriving]);
}

/** One short sentence over the picture, for a moment. */
export function useBrowserNotice(): BrowserNotice {
  const [text, show] = useState<string | null>(null);
  useEffect(() => {
    if (text === null) return;
    const timer = setTimeout(() => show(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [text]);
  return {
    text,
    show,
    fail(reason) {
      haptics.notification('error');
      show(reason);
    },
  };
}

/** As `useChange`, for a screen that tells what failed in its notice. */
export function useNoticedChange(show: BrowserNotice['show']): Change {
  const change = useChange();
  const { error } = change;
  useEffect(() => {
    if (error !== null) show(error);
  }, [error, show]);
  return {
    ...change,
    run: (send, options) => change.run(send, { ...options, endsWithPage: true }),
  };
}

/** What has worked can be seen: only a failure is felt. */
export const onlyFailure = (end: 'success' | 'error'): boolean => end === 'error';
