import { useEffect, useRef, useState } from 'react';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { relayCallbackQuery, type SignInRelayStatus } from '#/contracts/providers/sign-in-relay';
import { relayPage, type SignInPage } from '#/features/providers/model/relay-page';
import { useRelayPoll } from '#/features/providers/model/relay-poll';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { textError } from '#/i18n/text-error';
import { systemBrowser } from '#/platform/system-browser';
import { takeBack } from '#/shared/lib/take-back';
import type { Change, ChangeOptions } from '#/shared/lib/use-change';
import { useHasLeft } from '#/shared/lib/use-has-left';
import { useIsInFront } from '#/shared/lib/use-is-in-front';

/** A sign-in on the web that a server has begun. */
export type AppSignIn =
  /** The server has not told its page yet, or not even that it has begun. */
  | { phase: 'waiting'; flowId: string | null }
  | ({ phase: 'signIn'; flowId: string; isOpened: boolean } & SignInPage);

/** What the server says of the end: why it has failed, or null. */
type Ending = { tell: (problem: string | null) => void; giveUp: (error: unknown) => void };

const pageClosed = () => new Error('The sign-in stopped because its page closed.');

/** Part of a longer change: the user feels only where it fails. */
const STEP = {
  failed: 'mobile.marketplace.app.connectFailed',
  isFelt: (end) => end === 'error',
} as const satisfies ChangeOptions;

/**
 * Signs an app in for a server while the user is in the browser, whatever becomes of the connection. Who leaves
 * the page calls the sign-in off.
 */
export function useAppSignIn(serverId: string, { run }: Pick<Change, 'run'>) {
  const { mcpSignInRelay } = useMobileWorkspaceActions();
  const [open, setOpen] = useState<AppSignIn | null>(null);
  const ending = useRef<Ending | null>(null);
  const hasLeft = useHasLeft();
  const isInFront = useIsInFront();

  useEffect(() => () => ending.current?.giveUp(pageClosed()), []);

  const openPage = (url: string) => {
    const mark = (isOpened: boolean) =>
      setOpen((now) => (now?.phase === 'signIn' ? { ...now, isOpened } : now));
    const show = async () => {
      mark(true);
      try {
        // On iOS, this lasts until the user comes back.
        await systemBrowser.open(url);
      } catch {
        mark(false);
        throw textError('mobile.marketplace.app.openFailed');
      }
    };
    void run(show, { ...STEP, about: 'page' });
  };

  const statusCame = ({ result, authorizeUrl }: SignInRelayStatus) => {
    if (result) ending.current?.tell(result.error);
    if (result || authorizeUrl === null || open?.phase !== 'waiting' || !open.flowId) return;
    const page = relayPage(authorizeUrl);
    if ('error' in page) {
      ending.current?.giveUp(textError(page.error));
      return;
    }
    setOpen({ phase: 'signIn', flowId: open.flowId, isOpened: false, ...page });
    if (!systemBrowser.needsPress && isInFront()) openPage(page.url);
  };
  useRelayPoll(serverId, open?.flowId ?? null, {
    look: async (flowId) => mcpSignInRelay(serverId).status(flowId),
    onStatus: statusCame,
    onRefused: (error) => ending.current?.giveUp(error),
  });

  return {
    open,

    /** Gives why the sign-in has failed, in the server's words; null once the app is signed in. */
    async signIn(config: McpServerConfig): Promise<string | null> {
      const relay = mcpSignInRelay(serverId);
      setOpen({ phase: 'waiting', flowId: null });
      try {
        const flowId = await relay.start(config);
        const end = new Promise<string | null>((tell, giveUp) => {
          ending.current = { tell, giveUp };
          if (hasLeft.current) giveUp(pageClosed());
          else setOpen({ phase: 'waiting', flowId });
        });
        return await end.catch((error) => {
          void takeBack(() => relay.cancel(flowId));
          throw error;
        });
      } finally {
        ending.current = null;
        setOpen(null);
      }
    },

    reopen(): void {
      if (open?.phase === 'signIn') openPage(open.url);
    },

    /** Takes the address at which the browser has ended. */
    paste(address: string): void {
      if (open?.phase !== 'signIn') return;
      const { flowId, state } = open;
      const own = ending.current;
      const finish = async () => {
        const query = relayCallbackQuery(address, state);
        if (query === null) throw textError('mobile.marketplace.app.pasteInvalid');
        const { result } = await mcpSignInRelay(serverId).complete(flowId, query);
        if (result) own?.tell(result.error);
      };
      const isOver = async () =>
        ending.current !== own || (await mcpSignInRelay(serverId).status(flowId)).result !== null;
      void run(finish, { ...STEP, about: 'address', hasHappened: isOver });
    },
  };
}
