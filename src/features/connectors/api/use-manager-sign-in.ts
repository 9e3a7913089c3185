import { useEffect, useRef } from 'react';
import { currentText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { requestFate } from '#/shared/lib/request-fate';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { type ConnectorPageProps, useConnectorChange } from '../components/connector-page-parts';

export type SignInPhase = 'idle' | 'connecting' | 'connected';

type Options<Status> = Pick<ConnectorPageProps<Status>, 'server' | 'status' | 'readNow'> & {
  id: 'onepassword' | 'bitwarden';
  phaseOf: (status: Status) => SignInPhase;
  disconnect: () => Promise<unknown>;
  /** The server is signed in, whatever became of the answer. */
  onConnected?: () => void;
};

/** Signs a server in to a password manager, which may take it minutes, and out again. */
export function useManagerSignIn<Status>({
  id,
  server,
  status,
  readNow,
  phaseOf,
  disconnect,
  onConnected,
}: Options<Status>) {
  const { run, isBusy, isBusyWith, error, forgetError } = useConnectorChange(id, readNow);
  const isCalledOff = useRef(false);
  const phase = phaseOf(status);
  const isIdle = async () => phaseOf(await readNow()) === 'idle';

  const settle = useLatestCallback(() => {
    forgetError();
    onConnected?.();
  });
  useEffect(() => {
    if (phase === 'connected') settle();
  }, [phase]);

  return {
    phase,
    isBusy,
    error,
    forgetError,

    async signIn(send: () => Promise<unknown>): Promise<void> {
      isCalledOff.current = false;
      await run(
        async () => {
          try {
            await send();
          } catch (failure) {
            if (isCalledOff.current) return;
            // Only the answer may be lost. The server itself goes on.
            const isLost = requestFate(failure) === 'unknown';
            if (!isLost || (await isIdle().catch(() => true))) throw failure;
          }
        },
        { about: 'sign-in', isFelt: () => !isCalledOff.current },
      );
    },

    isCancelling: isBusyWith('cancel'),
    /** Also while the server has not answered yet. */
    async cancel(): Promise<void> {
      isCalledOff.current = true;
      await run(disconnect, { about: 'cancel', hasHappened: isIdle });
    },

    async disconnect(): Promise<void> {
      const { t } = currentText();
      const name = id === 'onepassword' ? 'onePassword' : id;
      const question = {
        title: t(`mobile.server.connectors.${name}.disconnectTitle`),
        body: t(`mobile.server.connectors.${name}.disconnectBody`, { host: server.name }),
        yes: t('mobile.server.connectors.disconnect'),
      };
      if (await askFirst(question)) await run(disconnect, { hasHappened: isIdle });
    },
  };
}
