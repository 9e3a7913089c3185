import { useEffect, useRef, useState } from 'react';
import type { AgentStatus } from '#/contracts/agents/agent-status';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { relayCallbackQuery, type SignInRelayStatus } from '#/contracts/providers/sign-in-relay';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { useText } from '#/i18n/text-bundle';
import { systemBrowser } from '#/platform/system-browser';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { pause } from '#/shared/lib/pause';
import { requestFate } from '#/shared/lib/request-fate';
import { takeBack } from '#/shared/lib/take-back';
import { type ChangeOptions, useChange } from '#/shared/lib/use-change';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { useServerProviderAccounts, useServerProviders } from './provider-queries';
import {
  codeSignIn,
  codeSignInEnd,
  isConnecting,
  type ProviderSignIn,
  type SignInReadings,
} from './provider-sign-in';
import { relayPage } from './relay-page';
import { useRelayPoll } from './relay-poll';

const FAILED = 'mobile.server.providers.actionFailed';

/** A read would wait for a server that is away. */
const LONGEST_STATUS_MS = 3000;

/** Ends on the server what was begun there. */
type CallOff = { send: () => Promise<AgentStatus>; isWanted?: () => boolean };

/** The last sign-in by code of each provider: calling off an earlier one must not end it. */
const latestByCode = new Map<string, object>();

/**
 * One AI provider of a server, and how the server signs in to it. The sign-in goes on while the user is in the
 * browser, whatever becomes of the connection; it is called off when they leave the page.
 */
export function useProviderSignIn(serverId: string, provider: AgentProvider | null) {
  const text = useText();
  const [signIn, setSignIn] = useState<ProviderSignIn | null>(null);
  const providers = useServerProviders(serverId, {
    watchStatus: signIn !== null && signIn.kind !== 'relay',
  });
  const { admin, applyStatus, refreshStatus } = providers;
  const accounts = useServerProviderAccounts(serverId, admin);
  const row = providers.rows.find(({ id }) => id === provider);
  const status = row?.status;

  const change = useChange();
  const { isBusy, run: once } = useOneAtATime();
  /** What has gone wrong besides: told by the server, or on the phone. */
  const [problem, setProblem] = useState<string | null>(null);
  const [code, setCode] = useState('');
  const [address, setAddress] = useState('');
  const [readings, setReadings] = useState<SignInReadings>({ wasAvailable: false });
  const callOff = useRef<CallOff | null>(null);
  const hasLeft = useRef(false);
  const isInFront = useIsInFront();

  const leave = useLatestCallback(() => {
    hasLeft.current = true;
    const open = callOff.current;
    callOff.current = null;
    if (open) void takeBack(open.send, open.isWanted);
  });
  useEffect(() => {
    hasLeft.current = false;
    return leave;
  }, []);

  /** One thing at a time on this page. */
  const act = (
    about: string,
    step: (admin: ProviderAdmin) => Promise<unknown>,
    rules?: Partial<ChangeOptions>,
  ) =>
    once(async () => {
      if (!admin) return;
      setProblem(null);
      await change.run(() => step(admin), {
        failed: FAILED,
        ...rules,
        about,
      });
    });
  /** A step of the sign-in, which ends with the page: who has left it needs no word of how it went. */
  const actInSignIn: typeof act = (about, step, rules) =>
    act(about, step, { isFelt: () => !hasLeft.current, ...rules });
  const fail = (sentence: string) => {
    change.forgetError();
    setProblem(sentence);
    haptics.notification('error');
  };
  const end = () => {
    callOff.current = null;
    setSignIn(null);
    setCode('');
    setAddress('');
  };
  const show = (next: ProviderSignIn, open: CallOff) => {
    if (hasLeft.current) {
      void takeBack(open.send, open.isWanted);
      return;
    }
    callOff.current = open;
    setSignIn(next);
  };

  async function startRelay(by: ProviderAdmin, id: AgentProvider, accountId?: string | null) {
    const flowId =
      accountId !== undefined && by.accounts
        ? await by.accounts.startRelay(id, accountId)
        : await by.startRelay(id);
    show({ kind: 'relay', flowId, page: null }, { send: () => by.cancelRelay(flowId) });
  }

  async function startByCode(by: ProviderAdmin, id: AgentProvider) {
    const key = `${serverId}/${id}`;
    const own = {};
    latestByCode.set(key, own);
    const open: CallOff = {
      send: () => by.cancelCodeSignIn(id),
      isWanted: () => latestByCode.get(key) === own,
    };
    try {
      const next = codeSignIn(await by.startCodeSignIn(id));
      // Before the user can go to the browser: signing in once more is over when "connecting" has come and gone.
      await Promise.race([refreshStatus(), pause(LONGEST_STATUS_MS)]);
      if (next) show(next, open);
      else setSignIn(null);
    } catch (error) {
      // The server may wait for somebody who will never hear of it.
      if (requestFate(error) === 'unknown') void takeBack(open.send, open.isWanted);
      throw error;
    }
  }

  /** Signs in an account, a new one for null, or the server itself without one. */
  const start = (way: 'relay' | 'code', accountId?: string | null) => {
    if (!provider) return;
    void actInSignIn('sign-in', async (by) => {
      haptics.impact('light');
      setReadings({ wasAvailable: status?.state === 'available' });
      setSignIn({ kind: 'starting' });
      try {
        if (way === 'relay') await startRelay(by, provider, accountId);
        else await startByCode(by, provider);
      } catch (error) {
        setSignIn(null);
        throw error;
      }
    });
  };

  const openPage = async (url: string) => {
    setProblem(null);
    try {
      await systemBrowser.open(url);
    } catch {
      fail(text.t('mobile.server.providers.openFailed'));
    }
  };

  const relayStatusCame = ({ result, authorizeUrl }: SignInRelayStatus) => {
    if (signIn?.kind !== 'relay') return;
    if (result) {
      end();
      if (result.error) fail(text.sourceText(result.error));
      else succeed();
      void refreshStatus();
      void accounts.refresh();
      return;
    }
    if (authorizeUrl === null || signIn.page) return;
    const page = relayPage(authorizeUrl);
    if ('error' in page) {
      const open = callOff.current;
      end();
      fail(text.t(page.error));
      if (open) void takeBack(async () => applyStatus(await open.send()));
      return;
    }
    setSignIn({ ...signIn, page });
    if (!systemBrowser.needsPress && isInFront()) void openPage(page.url);
  };
  const succeed = () => {
    change.forgetError();
    setProblem(null);
    haptics.notification('success');
  };
  useRelayPoll(serverId, signIn?.kind === 'relay' ? signIn.flowId : null, {
    async look(flowId) {
      if (!admin) throw new Error('The server is away.');
      return admin.relayStatus(flowId);
    },
    onStatus: relayStatusCame,
    onRefused(error) {
      end();
      fail(text.errorMessage(error, text.t(FAILED)));
      void refreshStatus();
    },
  });

  // Only the provider's status tells how the other ways go on.
  const statusCame = useLatestCallback((now: typeof status, during: typeof signIn) => {
    if (!now || !during) return;
    if (isConnecting(now)) setReadings({ ...readings, connecting: now.message });
    if (during.kind === 'starting' || during.kind === 'relay') return;
    const outcome = codeSignInEnd(now, readings);
    if (outcome === null) return;
    end();
    if (outcome === 'failed') fail(text.sourceText(now.message ?? ''));
    else succeed();
    void accounts.refresh();
  });
  useEffect(() => statusCame(status, signIn), [status, signIn]);

  return {
    providers,
    accounts,
    row,
    signIn,
    isBusy,
    error: problem ?? change.error,
    act,
    start,
    openPage,
    fail,
    code,
    setCode,
    submitCode: () =>
      actInSignIn(
        'code',
        async (by) => {
          if (!provider) return;
          await applyStatus(await by.submitCode(provider, code.trim()));
          setCode('');
        },
        {
          async hasHappened() {
            const answer = await providers.status.refetch({ throwOnError: true });
            const now = answer.data?.providers?.find(({ id }) => id === provider);
            return now?.state === 'available' && !isConnecting(now);
          },
        },
      ),
    address,
    setAddress,
    submitAddress() {
      if (signIn?.kind !== 'relay' || !signIn.page) return;
      const { flowId, page } = signIn;
      const query = relayCallbackQuery(address, page.state);
      if (query === null) {
        fail(text.t('mobile.server.providers.relayAddressInvalid'));
        return;
      }
      const own = callOff.current;
      // The poll has told how it went.
      const isOver = () => callOff.current !== own;
      let refusal: string | null = null;
      void actInSignIn(
        `address for ${flowId}`,
        async (by) => {
          const { result } = await by.completeRelay(flowId, query);
          if (!result || isOver()) return;
          refusal = result.error;
          if (refusal !== null) {
            setProblem(text.sourceText(refusal));
            return;
          }
          end();
          void refreshStatus();
          void accounts.refresh();
        },
        {
          isGranted: () => refusal === null,
          hasHappened: async () => isOver() || (await admin?.relayStatus(flowId))?.result != null,
        },
      );
    },
    cancel: () =>
      actInSignIn('cancel', async () => {
        const open = callOff.current;
        end();
        if (!open) return;
        try {
          await applyStatus(await open.send());
        } catch {
          // It is gone from the page, where nobody could try again.
          void takeBack(open.send, open.isWanted);
        }
        void accounts.refresh();
      }),
  };
}
