import { useEffect, useState } from 'react';
import { orCheckInput } from '#/features/workspace/api/check-input';
import { currentText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { askFirst } from '#/shared/lib/ask-first';
import { requestFate } from '#/shared/lib/request-fate';
import type { SignInPhase } from '../model/connector-states';
import type { ConnectorPageProps } from './use-connector-change';

type Options<Status> = Pick<
  ConnectorPageProps<Status>,
  'server' | 'status' | 'readNow' | 'change'
> & {
  id: 'onepassword' | 'bitwarden';
  phaseOf: (status: Status) => SignInPhase;
  disconnect: () => Promise<unknown>;
  /** The server is signed in, whatever became of the answer. */
  onConnected?: () => void;
};

/** Signs a server in to a password manager, which may take it minutes, and out again. */
export function useManagerSignIn<Status extends { error: string | null }>({
  id,
  server,
  status,
  readNow,
  change: { run, isBusyWith, forgetError },
  phaseOf,
  disconnect,
  onConnected,
}: Options<Status>) {
  /** Counts up when one is over or called off: nobody waits for its answer then. */
  const [attempt, setAttempt] = useState(0);
  const isAwaited = useLatestCallback((one: number) => one === attempt);
  const phase = phaseOf(status);
  const isIdle = async () => phaseOf(await readNow()) === 'idle';

  // The server's state tells how it ended, also when the answer is lost.
  const end = { idle: status.error, connecting: null, connected: phase }[phase];
  const settle = useLatestCallback(() => {
    setAttempt(attempt + 1);
    forgetError();
    if (phase === 'connected') onConnected?.();
  });
  useEffect(() => {
    if (end !== null) settle();
  }, [end]);

  const isLeaving = isBusyWith('disconnect');
  return {
    phase,
    isBusy: isBusyWith(`sign-in ${attempt}`) || isLeaving,
    isLeaving,
    forgetError,

    /** True once the server is signed in, or goes on with it. */
    async signIn(send: () => Promise<Status>): Promise<boolean> {
      let answer: Status | undefined;
      const hasWorked = await run(
        async () => {
          try {
            answer = await orCheckInput(send());
          } catch (failure) {
            if (!isAwaited(attempt)) return;
            // Only the answer may be lost. The server itself goes on.
            const isLost = requestFate(failure) === 'unknown';
            if (!isLost || (await isIdle().catch(() => true))) throw failure;
          }
        },
        {
          about: `sign-in ${attempt}`,
          // The server's own state says what was wrong.
          isGranted: () => answer === undefined || phaseOf(answer) !== 'idle',
          isFelt: () => isAwaited(attempt),
        },
      );
      return hasWorked && isAwaited(attempt);
    },

    /** Also while the server has not answered yet. */
    async cancel(): Promise<void> {
      setAttempt(attempt + 1);
      await run(disconnect, { about: 'disconnect', hasHappened: isIdle });
    },

    async disconnect(): Promise<void> {
      const { t } = currentText();
      const name = id === 'onepassword' ? 'onePassword' : id;
      const question = {
        title: t(`mobile.server.connectors.${name}.disconnectTitle`),
        body: t(`mobile.server.connectors.${name}.disconnectBody`, { host: server.name }),
        yes: t('mobile.server.connectors.disconnect'),
      };
      if (!(await askFirst(question))) return;
      await run(disconnect, { about: 'disconnect', isGone: isIdle });
    },
  };
}
