import { useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { errorReference } from '#/base/error-reference';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText, useText } from '#/i18n/text-bundle';
import type { TextParams } from '#/source-texts/translate';
import { showFailureAlert } from '../errors/failure-alert';
import {
  type ChangeRules,
  type ChangeRunner,
  createChangeRunner,
  isInTheWay,
  type Running,
} from './change-runner';
import { haptics } from './haptics';
import { useHasLeft } from './use-has-left';
import { watchAccount } from './watch-account';

export type ChangeOptions = ChangeRules & {
  /** What the user is told where a failure has no better words of its own. */
  failed: MobileKey;
  /** What those words name, and `page`. */
  failedParams?: TextParams;
  /** The title of an alert that tells it, where the page has no place for a sentence. */
  alert?: MobileKey;
  /** What that title names. */
  alertParams?: TextParams;
  /** Names the page, where `failed` alone tells nobody who has left it what has failed. */
  page?: MobileKey;
  /** No alert for whoever has left the page: it alone needed this, or this asks for them elsewhere too. */
  endsWithPage?: boolean;
  /** For a server that may answer that it won't: the caller then tells why. */
  isGranted?: () => boolean;
  /** Whether the user is to feel that it has ended so: not once they have left, or have called it off. */
  isFelt?: (end: 'success' | 'error') => boolean;
};

export type Change = {
  /** True once the server has it. False when it failed, or when something was still being changed. */
  run(send: () => unknown, options: ChangeOptions): Promise<boolean>;
  isBusy: boolean;
  /** The thing, or everything, is being changed. */
  isBusyWith(about: string): boolean;
  /** Why the last change failed, as a sentence for the user. A page of several shows their `lastError`. */
  error: string | null;
  /** When a change was last asked for, or failed. */
  newsAt: number;
  /** What the user can quote to support about it. */
  reference: string | null;
  forgetError(): void;
};

type Failure = { error: unknown } & Pick<ChangeOptions, 'failed' | 'failedParams'>;
type News = { failure: Failure | null; newsAt: number };

const NOTHING: Running = new Set();

/** Changes that several screens offer. Each knows what was begun on another one, also after that has gone. */
export type SharedChanges = { runner: ChangeRunner; running: StoreApi<Running> };

export function createSharedChanges(): SharedChanges {
  const running = createStore<Running>()(() => NOTHING);
  return { runner: createChangeRunner((next) => running.setState(next, true)), running };
}

const NOT_SHARED = createStore<Running>()(() => NOTHING);

/**
 * Changes something on a server: one thing at a time, felt and told. Whoever has left the page hears of a failure
 * by an alert: they would take it for done.
 *
 * ```tsx
 * const { run, isBusyWith, error } = useChange();
 * const remove = (id: string) =>
 *   run(() => removeMember(serverId, id), {
 *     failed: 'mobile.server.members.updateFailed',
 *     about: id,
 *     hasHappened: async () => !(await readMembers()).some((member) => member.id === id),
 *   });
 * ```
 */
export function useChange(shared?: SharedChanges): Change {
  const { t, errorMessage } = useText();
  const [ownRunning, setOwnRunning] = useState(NOTHING);
  const [ownRunner] = useState(() => createChangeRunner(setOwnRunning));
  const sharedRunning = useStore(shared?.running ?? NOT_SHARED);
  const running = shared ? sharedRunning : ownRunning;
  const runner = shared?.runner ?? ownRunner;
  const [{ failure, newsAt }, setNews] = useState<News>({ failure: null, newsAt: 0 });
  const tell = (news: Failure | null) => setNews({ failure: news, newsAt: Date.now() });
  const hasLeft = useHasLeft();

  return {
    async run(send, options) {
      const { failed, failedParams, alert, alertParams, page, endsWithPage, ...others } = options;
      const { isGranted = () => true, isFelt, ...rules } = others;
      tell(null);
      const account = watchAccount();
      const outcome = await runner.run(send, rules);
      account.stop();
      if (outcome === 'dropped') return false;
      if (outcome === 'done') {
        const hasWorked = isGranted();
        if (!isFelt || isFelt('success')) haptics.notification(hasWorked ? 'success' : 'warning');
        return hasWorked;
      }
      const isFailureFelt = !isFelt || isFelt('error');
      if (isFailureFelt) haptics.notification('error');
      const { error } = outcome;
      const isMissed = hasLeft.current && isFailureFelt && !endsWithPage;
      if ((alert || isMissed) && !account.hasGone()) {
        const text = currentText();
        const title = alert ? text.t(alert, alertParams) : text.t(page ?? failed, failedParams);
        const message = text.errorMessage(error, text.t(failed, failedParams));
        // Nothing is said twice.
        showFailureAlert(error, 'other', title, message === title ? undefined : message);
      } else tell({ error, failed, failedParams });
      return false;
    },
    isBusy: running.size > 0,
    isBusyWith: (about) => isInTheWay(running, about),
    error: failure && errorMessage(failure.error, t(failure.failed, failure.failedParams)),
    newsAt,
    reference: failure && errorReference(failure.error),
    forgetError: () => setNews((news) => ({ ...news, failure: null })),
  };
}
