import { createStore } from 'zustand/vanilla';
import { normalizeEmailAddress } from '#/contracts/values/account-text-rules';
import { classifyFailure } from '#/features/analytics/model/classify-failure';
import type { MobileEventProperties } from '#/features/analytics/model/event-catalogue';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { closeKeyboard } from '#/shared/lib/close-keyboard';
import { haptics } from '#/shared/lib/haptics';
import { pause } from '#/shared/lib/pause';
import { MobileEmailSignInError } from '../api/mobile-auth/auth-errors';
import {
  type MobileEmailChallenge,
  startMobileEmailSignIn,
  verifyMobileEmailCode,
} from '../api/mobile-auth/email-sign-in';
import type { MobileSession } from '../api/mobile-auth/session-records';

/** What went wrong, as the user reads it under the field. */
export type SignInIssue = {
  message: string;
  /** The reason as the account service names it; empty for other failures. */
  code: string;
  retryAfterSeconds?: number;
};

export type EmailSignInState = {
  step: 'options' | 'email' | 'code';
  email: string;
  emailIssue: SignInIssue | null;
  /** The code that was asked for last. */
  challenge: MobileEmailChallenge | null;
  code: string;
  codeIssue: SignInIssue | null;
  /** Good news for the place of the code's issue. */
  notice: string | null;
  running: 'send' | 'resend' | 'verify' | null;
  /** The code was right: nothing can be changed any more. */
  verified: boolean;
  /** The code that was asked for last is of no use any more. */
  needsNewCode: boolean;
  /** No code may be asked for before this time; 0 when there is nothing to wait for. */
  retryAt: number;
};

export type SessionTaker = {
  connect(session: MobileSession): void;
  /** Less motion: no moment to read the good news. */
  reduced: boolean;
};

const START: EmailSignInState = {
  step: 'options',
  email: '',
  emailIssue: null,
  challenge: null,
  code: '',
  codeIssue: null,
  notice: null,
  running: null,
  verified: false,
  needsNewCode: false,
  retryAt: 0,
};

const VERIFIED_PAUSE_MS = 450;

/** The mail may have gone out all the same. */
const DELIVERY_UNCONFIRMED = new Set([
  'email_delivery_pending',
  'email_delivery_timeout',
  'email_delivery_unknown',
]);
const NEW_CODE_NEEDED = new Set(['sign_in_code_expired', 'too_many_code_attempts']);

export const isDeliveryUnconfirmed = (issue: SignInIssue | null) =>
  issue !== null && DELIVERY_UNCONFIRMED.has(issue.code);

export const isCodeRejected = (issue: SignInIssue | null) =>
  issue !== null && (issue.code === 'invalid_sign_in_code' || NEW_CODE_NEEDED.has(issue.code));

function issueOf(error: unknown, fallback: MobileKey): SignInIssue {
  if (!(error instanceof MobileEmailSignInError)) {
    const { t, errorMessage } = currentText();
    return { message: errorMessage(error, t(fallback)), code: '' };
  }
  const { message, code, retryAfterSeconds = 0 } = error;
  return retryAfterSeconds > 0 ? { message, code, retryAfterSeconds } : { message, code };
}

/** The way from an address to a session. It lasts as long as its screen, and leaves nothing behind. */
export function createEmailSignInFlow() {
  const store = createStore<EmailSignInState>(() => START);
  const { getState, setState } = store;
  /** Kept while a delivery is unconfirmed: the same request again then sends no second mail. */
  let idempotencyKey: string | null = null;
  let goingBack = false;

  async function requestCode(kind: 'send' | 'resend'): Promise<void> {
    const { running, verified, retryAt, challenge, needsNewCode, ...typed } = getState();
    if (running || verified || (kind === 'send' && Date.now() < retryAt)) return;
    const email = normalizeEmailAddress(typed.email);
    if (!email) {
      const message = currentText().t('mobile.auth.email.error.invalidEmail');
      setState({ emailIssue: { message, code: 'invalid_email' } });
      haptics.notification('error');
      return;
    }
    const isSent = challenge?.email === email && Date.now() < challenge.resendAt;
    if (kind === 'send' && isSent && !needsNewCode) {
      setState({ step: 'code' });
      return;
    }
    idempotencyKey ??= random.uuid();
    setState({ running: kind, emailIssue: null, notice: null });
    const analytics = mobileAnalytics.scope();
    const startedAt = performance.now();
    const record = (outcome: MobileEventProperties) =>
      analytics.track('account_sign_in_started', {
        method: 'email',
        duration_ms: performance.now() - startedAt,
        ...outcome,
      });
    try {
      const sent = await startMobileEmailSignIn(email, idempotencyKey);
      record({ result: 'code_sent' });
      idempotencyKey = null;
      setState({ challenge: sent, needsNewCode: false, code: '', codeIssue: null });
      if (kind === 'send') {
        setState({ step: 'code' });
      } else {
        setState({ notice: currentText().t('mobile.auth.email.codeResent') });
        haptics.notification('success');
      }
    } catch (error) {
      record({
        result: 'failed',
        failure_code: 'operation_failed',
        cause_code: classifyFailure(error),
      });
      const issue = issueOf(error, 'mobile.auth.email.error.sendFailed');
      if (!isDeliveryUnconfirmed(issue)) idempotencyKey = null;
      if (issue.retryAfterSeconds) {
        setState({ retryAt: Date.now() + issue.retryAfterSeconds * 1000 });
      }
      setState(kind === 'send' ? { emailIssue: issue } : { codeIssue: issue });
      haptics.notification('error');
    } finally {
      setState({ running: null });
    }
  }

  return {
    store,
    openEmail: () => setState({ step: 'email' }),

    setEmail(email: string): void {
      idempotencyKey = null;
      setState({ email, emailIssue: null, retryAt: 0 });
    },

    setCode: (code: string) => setState({ code, notice: null, codeIssue: null }),

    sendCode: () => requestCode('send'),
    resendCode: () => requestCode('resend'),

    async verify(code: string, { connect, reduced }: SessionTaker): Promise<void> {
      const { challenge, running, verified, needsNewCode } = getState();
      if (!challenge || running || verified || needsNewCode) return;
      setState({ running: 'verify', codeIssue: null, notice: null });
      try {
        const session = await mobileAnalytics.operation(
          'account_sign_in_completed',
          { method: 'email' },
          () => verifyMobileEmailCode(challenge.challengeId, code),
        );
        setState({ verified: true });
        haptics.notification('success');
        await Promise.all([pause(reduced ? 0 : VERIFIED_PAUSE_MS), closeKeyboard()]);
        connect(session);
      } catch (error) {
        const issue = issueOf(error, 'mobile.auth.email.error.verifyFailed');
        setState({ codeIssue: issue });
        if (NEW_CODE_NEEDED.has(issue.code)) setState({ needsNewCode: true });
        // After any other failure the same code can be sent again.
        if (isCodeRejected(issue)) setState({ code: '' });
        haptics.notification('error');
      } finally {
        setState({ running: null });
      }
    },

    /** One step back: to the address, or out of the e-mail sign-in. */
    async back(): Promise<void> {
      const { running, verified, step } = getState();
      if (running === 'send' || running === 'verify' || verified || goingBack) return;
      if (step !== 'code') {
        goingBack = true;
        await closeKeyboard();
        goingBack = false;
      }
      setState({
        step: step === 'code' ? 'email' : 'options',
        emailIssue: null,
        codeIssue: null,
        notice: null,
        code: '',
      });
    },
  };
}
