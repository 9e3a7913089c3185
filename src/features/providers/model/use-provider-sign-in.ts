import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { relayCallbackQuery } from '#/contracts/providers/sign-in-relay';
import { useText } from '#/i18n/text-bundle';
import { systemBrowser } from '#/platform/system-browser';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { pause } from '#/shared/lib/pause';
import { RefusedRequestError } from '#/shared/lib/request-fate';
import { takeBack } from '#/shared/lib/take-back';
import { useHasLeft } from '#/shared/lib/use-has-left';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { beginByCode, beginRelay } from './begin-sign-in';
import {
  isConnecting,
  NO_SIGN_IN,
  type SignInEvent,
  type SignInState,
  signInAfter,
} from './provider-sign-in';
import { reachable } from './reachable';
import type { SignInPage } from './relay-page';
import { useRelayPoll } from './relay-poll';
import { useProviderPage } from './use-provider-page';

/** A read would wait for a server that is away. */
const LONGEST_STATUS_MS = 3000;

/**
 * The page of one AI provider, and how the server signs in to it. The sign-in goes on while the user is in the
 * browser, whatever becomes of the connection; it is called off when they leave the page.
 */
export function useProviderSignIn(serverId: string, provider: AgentProvider | null) {
  const text = useText();
  const [store] = useState(() => createStore<SignInState>()(() => NO_SIGN_IN));
  const { signIn, pasted } = useStore(store);
  const relay = signIn?.kind === 'relay' ? signIn : null;
  const page = useProviderPage(serverId, provider, { watchStatus: signIn !== null && !relay });
  const { providers, refresh, fail } = page;
  const { admin, applyStatus } = providers;
  const status = page.row?.status;
  const hasLeft = useHasLeft();
  const isInFront = useIsInFront();

  const note = useLatestCallback((event: SignInEvent) => {
    const before = store.getState();
    const after = signInAfter(before, event);
    store.setState(after, true);
    const { end } = after;
    if (end === null || end === before.end) return;
    if (end === 'done') {
      page.forgetError();
      haptics.notification('success');
    } else if ('refusal' in end) fail(text.sourceText(end.refusal));
    else {
      fail(text.t(end.pageError));
      if (before.callOff) void takeBack(before.callOff);
    }
    void refresh();
  });

  const leave = useLatestCallback(() => {
    const { callOff } = store.getState();
    note({ type: 'over' });
    if (callOff) void takeBack(callOff);
  });
  useEffect(() => leave, []);

  const openPage = async (url: string) => {
    page.forgetError();
    try {
      await systemBrowser.open(url);
    } catch {
      fail(text.t('mobile.server.providers.openFailed'));
    }
  };
  const openByItself = useLatestCallback(({ url }: SignInPage) => {
    if (!systemBrowser.needsPress && isInFront()) void openPage(url);
  });
  const signInPage = relay?.page;
  useEffect(() => {
    if (signInPage) openByItself(signInPage);
  }, [signInPage]);

  useRelayPoll(serverId, relay?.flowId ?? null, {
    look: async (flowId) => reachable(admin).relayStatus(flowId),
    onStatus: (answer) => note({ type: 'relay answered', status: answer }),
    onRefused(error) {
      note({ type: 'over' });
      fail(text.errorMessage(error, text.t('mobile.server.providers.actionFailed')));
      void refresh();
    },
  });
  useEffect(() => {
    if (status && signIn) note({ type: 'provider status read', status });
  }, [status, signIn]);

  /** Who has left the page needs no word of how it went: the sign-in ends with it. */
  const act: typeof page.act = (about, step, rules) =>
    page.act(about, step, { isFelt: () => !hasLeft.current, ...rules });

  const submitCode = () =>
    act(
      'code',
      async (by) => {
        if (!provider) return;
        await applyStatus(await by.submitCode(provider, pasted.trim()));
        note({ type: 'pasted', text: '' });
      },
      {
        async hasHappened() {
          const answer = await providers.status.refetch({ throwOnError: true });
          const now = answer.data?.providers?.find(({ id }) => id === provider);
          return now?.state === 'available' && !isConnecting(now);
        },
      },
    );
  const submitAddress = (flowId: string, { state }: SignInPage) => {
    const query = relayCallbackQuery(pasted, state);
    if (query === null) {
      fail(text.t('mobile.server.providers.relayAddressInvalid'));
      return;
    }
    // The poll has told how it went.
    const isOver = () => store.getState().signIn !== signIn;
    void act(
      `address for ${flowId}`,
      async (by) => {
        const { result } = await by.completeRelay(flowId, query);
        if (!result || isOver()) return;
        if (result.error) throw new RefusedRequestError(text.sourceText(result.error));
        note({ type: 'over' });
        void refresh();
      },
      { hasHappened: async () => isOver() || (await admin?.relayStatus(flowId))?.result != null },
    );
  };

  return {
    ...page,
    signIn,
    openPage,
    pasted,
    paste: (value: string) => note({ type: 'pasted', text: value }),

    /** Signs in an account, a new one for null, or the server itself without one. */
    start(way: 'relay' | 'code', accountId?: string | null): void {
      if (!provider) return;
      void act('sign-in', async (by) => {
        haptics.impact('light');
        note({ type: 'requested', wasAvailable: status?.state === 'available' });
        const request = { admin: by, serverId, provider, applyStatus };
        try {
          const begun =
            way === 'relay' ? await beginRelay(request, accountId) : await beginByCode(request);
          if (way === 'code') {
            // Before the user can go to the browser: reconnecting is over when "connecting" has come and gone.
            await Promise.race([providers.refreshStatus(), pause(LONGEST_STATUS_MS)]);
          }
          if (begun && hasLeft.current) void takeBack(begun.callOff);
          else note(begun ? { type: 'begun', ...begun } : { type: 'over' });
        } catch (error) {
          note({ type: 'over' });
          throw error;
        }
      });
    },

    /** Gives the server what the user has brought back. */
    submit: () => (relay?.page ? submitAddress(relay.flowId, relay.page) : submitCode()),

    cancel: () =>
      act('cancel', async () => {
        const { callOff } = store.getState();
        note({ type: 'over' });
        // It is gone from the page, where nobody could try again.
        await callOff?.().catch(() => void takeBack(callOff));
        void page.accounts.refresh();
      }),
  };
}
