import { useState } from 'react';
import { useStore } from 'zustand';
import { useSecondsUntil } from '#/shared/time/use-seconds-until';
import {
  createEmailSignInFlow,
  type EmailSignInState,
  isCodeRejected,
  isDeliveryUnconfirmed,
  type SessionTaker,
} from './email-sign-in-flow';

/** What the panes of the e-mail sign-in show and do. */
export type EmailSignIn = Omit<EmailSignInState, 'running' | 'retryAt'> & {
  openEmail(): void;
  back(): Promise<void>;
  setEmail(email: string): void;
  sendCode(): Promise<void>;
  resendCode(): Promise<void>;
  sending: boolean;
  resending: boolean;
  verifying: boolean;
  /** Seconds until a code may be asked for. */
  retryIn: number;
  /** Seconds until another code may be asked for. */
  resendIn: number;
  /** Nobody knows whether the mail went out. */
  deliveryUnconfirmed: boolean;
  setCode(code: string): void;
  verify(code: string): Promise<void>;
  retryVerify(): Promise<void>;
  codeRejected: boolean;
  busy: boolean;
};

export function useEmailSignIn(taker: SessionTaker): EmailSignIn {
  const [{ store, ...flow }] = useState(createEmailSignInFlow);
  const { running, retryAt, ...state } = useStore(store);
  const verify = (code: string) => flow.verify(code, taker);
  return {
    ...state,
    ...flow,
    verify,
    retryVerify: () => verify(state.code),
    sending: running === 'send',
    resending: running === 'resend',
    verifying: running === 'verify',
    retryIn: useSecondsUntil(retryAt),
    resendIn: useSecondsUntil(Math.max(retryAt, state.challenge?.resendAt ?? 0)),
    deliveryUnconfirmed: isDeliveryUnconfirmed(state.emailIssue),
    codeRejected: isCodeRejected(state.codeIssue),
    busy: running !== null || state.verified,
  };
}

/** 65 seconds read 1:05. */
export function formatTimer(seconds: number): string {
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
