import type { QueryClient } from '@tanstack/react-query';
import * as Effect from 'effect/Effect';
import { createStore, type StoreApi } from 'zustand';
import {
  followAccountAnalytics,
  loadAnalyticsPreference,
  type SendAnalyticsChoice,
  sendAnalyticsChoice,
} from '#/features/analytics/model/analytics-preference';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { currentText } from '#/i18n/text-bundle';
import { systemAlert } from '#/platform/system-alert';
import { appForeground, untilForeground } from '#/shared/lib/app-foreground';
import {
  createRemoteAccountRefresh,
  type RemoteAccountRefresh,
} from '#/team-client/directory/account-refresh';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { type ProfileChange, updateMobileProfile } from '../api/mobile-auth/account-profile';
import { MobileSessionExpiredError } from '../api/mobile-auth/auth-errors';
import { readMobileSession } from '../api/mobile-auth/read-session';
import {
  type MobileSession,
  type MobileUser,
  sameCredential,
} from '../api/mobile-auth/session-records';
import { validateMobileSession } from '../api/mobile-auth/session-validation';
import { logoutMobileSession, retryMobileSessionRevocations } from '../api/mobile-auth/sign-out';
import { claimAccountData, clearAccountData } from './account-data';
import { signOutCancelled, signOutHooks } from './sign-out-hooks';

/** What the whole app knows of the signed-in account, and can do with it. */
export type MobileSessionValue = {
  /** True until the stored session has been read. */
  loading: boolean;
  /** Null when signed out. */
  session: MobileSession | null;
  /** Rises whenever another session, or none, takes the place of the current one. */
  sessionScope: number;
  /** Takes the session that a sign-in has given, or null for none, at once. */
  connect(session: MobileSession | null): void;
  /** Fails, and leaves everything as it is, when the phone can't note the sign-out. */
  signOut(): Promise<void>;
  /**
   * For every failure of a call to the account service, with the session that the call used: signs
   * out when the service has ended that session.
   */
  handleSessionError(error: unknown, session: MobileSession): void;
  /** Asks the account service for the user now. Never fails. */
  refreshProfile(): Promise<void>;
  /** The same, for those who have to know: fails when the account service can't be asked. */
  readProfile(): Promise<MobileUser>;
  updateProfile(change: ProfileChange): Promise<MobileSession>;
  /** Sends the choice made on this phone, if the account does not know it yet. */
  sendAnalyticsChoice(): Promise<void>;
};

/** The session to hold once an answer about `validated` has come: `result`, unless it is too late. */
export function resolveSessionValidation(
  current: MobileSession | null,
  validated: MobileSession,
  result: MobileSession | null,
): MobileSession | null {
  return sameCredential(current, validated) ? result : current;
}

/** Whoever has not signed out themselves would wonder where all their chats are. */
const tellSessionEnded = () => systemAlert.show(currentText().t('mobile.auth.error.sessionEnded'));

/** Holds the session for the whole app. `start` gives the function that ends its work. */
export function createMobileSessionStore(queryClient: QueryClient): {
  store: StoreApi<MobileSessionValue>;
  start(): () => void;
} {
  const store = createStore<MobileSessionValue>()(() => ({
    loading: true,
    session: null,
    sessionScope: 0,
    connect,
    signOut,
    handleSessionError,
    refreshProfile,
    readProfile,
    updateProfile,
    sendAnalyticsChoice: () => sendAnalyticsChoice(writeAnalyticsChoice),
  }));
  const currentSession = () => store.getState().session;

  let isStarted = false;
  /** Validates the current session now and then. Each session has its own. */
  let accountRefresh: RemoteAccountRefresh<unknown> | null = null;

  function connect(next: MobileSession | null): void {
    const { session, sessionScope } = store.getState();
    const isSameSession = sameCredential(session, next);
    if (!isSameSession) {
      if (next !== null) claimAccountData(next);
      // Not every key tells whose data it holds, and what is fetched outlives its screen.
      queryClient.removeQueries();
    }
    mobileAnalytics.setUser(next?.user);
    store.setState({
      loading: false,
      session: next,
      sessionScope: isSameSession ? sessionScope : sessionScope + 1,
    });
    if (!isSameSession) watchAccount();
    const choice = next?.user.analyticsEnabled;
    if (next !== null && (!isSameSession || choice !== session?.user.analyticsEnabled)) {
      // In the background, the phone may still keep back the choice that was made on it.
      untilForeground()
        .then(() => followAccountAnalytics(choice, writeAnalyticsChoice))
        // An unsent choice is sent again with the next one, or when the app starts.
        .catch(() => {});
    }
  }

  function applyResult(validated: MobileSession, result: MobileSession | null): void {
    const session = currentSession();
    const next = resolveSessionValidation(session, validated, result);
    if (next === session) return;
    connect(next);
    if (next === null) tellSessionEnded();
  }

  function watchAccount(): void {
    accountRefresh?.dispose();
    accountRefresh = null;
    if (!isStarted || currentSession() === null) return;
    const validate = async () => {
      const session = currentSession();
      if (session === null) return;
      await validateMobileSession(session, (result) => {
        if (accountRefresh === own) applyResult(session, result);
      });
    };
    const own = createRemoteAccountRefresh(Effect.tryPromise(validate));
    accountRefresh = own;
    own.setActive(appForeground.current());
  }

  async function refreshProfile(): Promise<void> {
    if (accountRefresh === null) return;
    accountRefresh.invalidate();
    await runTeamEffect(accountRefresh.refresh()).catch(() => {});
  }

  async function readProfile(): Promise<MobileUser> {
    const session = currentSession();
    const read =
      session && (await validateMobileSession(session, (result) => applyResult(session, result)));
    if (!read) throw new MobileSessionExpiredError();
    return read.user;
  }

  function handleSessionError(error: unknown, session: MobileSession): void {
    if (error instanceof MobileSessionExpiredError && sameCredential(currentSession(), session)) {
      connect(null);
      tellSessionEnded();
    }
  }

  async function updateProfile(change: ProfileChange): Promise<MobileSession> {
    const session = currentSession();
    if (session === null) throw new MobileSessionExpiredError();
    try {
      return await updateMobileProfile(session, change, (result) => applyResult(session, result));
    } catch (error) {
      handleSessionError(error, session);
      throw error;
    }
  }

  const writeAnalyticsChoice: SendAnalyticsChoice = async (analyticsEnabled, ageMs) => {
    const { user } = await updateProfile({ analyticsEnabled, ageMs });
    return user.analyticsEnabled;
  };

  async function signOut(): Promise<void> {
    const session = currentSession();
    if (session === null) return;
    await signOutHooks.run();
    try {
      await mobileAnalytics.operation('account_sign_out', {}, () => logoutMobileSession(session));
      const current = currentSession();
      // The service may have ended the session meanwhile, and somebody else may have signed in.
      if (current !== null && !sameCredential(current, session)) return;
      clearAccountData();
      connect(null);
    } finally {
      if (currentSession() !== null) signOutCancelled.tell();
    }
  }

  async function readStoredSession(): Promise<MobileSession | null> {
    try {
      return await readMobileSession();
    } catch {
      // Started in the background, the app may not be able to read yet.
      await untilForeground();
      return await readMobileSession().catch(() => null);
    }
  }

  function foregroundChanged(): void {
    const isForeground = appForeground.current();
    accountRefresh?.setActive(isForeground);
    if (isForeground) void retryMobileSessionRevocations();
  }

  function start(): () => void {
    isStarted = true;
    const stopForeground = appForeground.subscribe(foregroundChanged);
    foregroundChanged();
    watchAccount();
    void untilForeground().then(loadAnalyticsPreference);

    let isMounted = true;
    const { sessionScope } = store.getState();
    void readStoredSession().then((session) => {
      // A sign-in that was faster wins.
      if (isMounted && store.getState().sessionScope === sessionScope) connect(session);
    });
    return () => {
      isMounted = false;
      isStarted = false;
      stopForeground();
      watchAccount();
    };
  }

  return { store, start };
}
