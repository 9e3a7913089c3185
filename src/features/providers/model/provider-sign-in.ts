import type { AgentProviderStatus } from '#/contracts/agents/agent-status';
import type { ProviderCodeLoginStart } from '#/contracts/providers/provider-sign-in';
import type { SignInRelayStatus } from '#/contracts/providers/sign-in-relay';
import type { MobileKey } from '#/i18n/mobile-translate';
import { relayPage, type SignInPage } from './relay-page';

// A server signs in to an AI provider while the user is in the browser. Some providers need a relay: the server opens
// the sign-in page, and tells how it ends. Others give a code or a link, and only their status tells how it ends.

/** A sign-in that goes on, by what the user has to do. */
export type ProviderSignIn =
  /** To wait for the server. */
  | { kind: 'starting' }
  /** To sign in on a page, once the server knows it. */
  | { kind: 'relay'; flowId: string; page: SignInPage | null }
  /** To enter a code on a page. */
  | { kind: 'code'; userCode: string; url: string }
  /** To bring back a code from a page, or only to finish there. */
  | { kind: 'paste' | 'link'; url: string };

/** Ends on the server what was begun there. */
export type CallOff = () => Promise<unknown>;

/** How a sign-in has ended by itself. */
export type SignInEnd =
  | 'done'
  /** The server has said why it failed. */
  | { refusal: string }
  /** The phone can't open its page. */
  | { pageError: MobileKey };

type ProviderStatus = Pick<AgentProviderStatus, 'state' | 'connectionState' | 'message'>;

export type SignInState = {
  /** Null while none goes on. */
  signIn: ProviderSignIn | null;
  callOff: CallOff | null;
  /** What the user brings back from the page: a code, or the address on which the browser has ended. */
  pasted: string;
  /** The provider was connected when the sign-in began. */
  wasAvailable: boolean;
  /** The provider's message while it was connecting; undefined until it has been. */
  connecting?: string | null;
  /** That of the last one, until the next begins. */
  end: SignInEnd | null;
};

export type SignInEvent =
  | { type: 'requested'; wasAvailable: boolean }
  | { type: 'begun'; signIn: ProviderSignIn; callOff: CallOff }
  | { type: 'pasted'; text: string }
  | { type: 'relay answered'; status: SignInRelayStatus }
  | { type: 'provider status read'; status: ProviderStatus }
  /** The user has called it off, or knows already how it has ended. */
  | { type: 'over' };

export const NO_SIGN_IN: SignInState = {
  signIn: null,
  callOff: null,
  pasted: '',
  wasAvailable: false,
  end: null,
};

export function signInAfter(state: SignInState, event: SignInEvent): SignInState {
  switch (event.type) {
    case 'requested':
      return { ...NO_SIGN_IN, signIn: { kind: 'starting' }, wasAvailable: event.wasAvailable };
    case 'begun':
      return { ...state, signIn: event.signIn, callOff: event.callOff };
    case 'pasted':
      return { ...state, pasted: event.text };
    case 'relay answered':
      return afterRelay(state, event.status);
    case 'provider status read':
      return afterStatus(state, event.status);
    case 'over':
      return NO_SIGN_IN;
  }
}

function afterRelay(state: SignInState, { result, authorizeUrl }: SignInRelayStatus): SignInState {
  const { signIn } = state;
  if (signIn?.kind !== 'relay') return state;
  if (result) return { ...NO_SIGN_IN, end: result.error ? { refusal: result.error } : 'done' };
  if (authorizeUrl === null || signIn.page) return state;
  const page = relayPage(authorizeUrl);
  return 'error' in page
    ? { ...NO_SIGN_IN, end: { pageError: page.error } }
    : { ...state, signIn: { ...signIn, page } };
}

function afterStatus(state: SignInState, status: ProviderStatus): SignInState {
  const { signIn } = state;
  if (!signIn) return state;
  const next = isConnecting(status) ? { ...state, connecting: status.message } : state;
  if (signIn.kind === 'starting' || signIn.kind === 'relay') return next;
  const end = endByStatus(next, status);
  return end ? { ...NO_SIGN_IN, end } : next;
}

/** A provider that is reconnected was available all along: there, "connecting" has to have come and gone. */
function endByStatus(
  { wasAvailable, connecting }: SignInState,
  status: ProviderStatus,
): SignInEnd | null {
  // A server that is still looking has yet to tell.
  if (status.state === 'checking') return null;
  const isAvailable = status.state === 'available';
  if (isAvailable && !wasAvailable) return 'done';
  if (connecting === undefined || isConnecting(status)) return null;
  if (status.message && status.message !== connecting) return { refusal: status.message };
  return isAvailable ? 'done' : null;
}

export const isConnecting = (status: ProviderStatus): boolean =>
  status.connectionState === 'connecting';

/** Null where the server needed nobody. */
export function codeSignIn(start: ProviderCodeLoginStart): ProviderSignIn | null {
  if (start.kind === 'connected') return null;
  const { verificationUrl: url } = start;
  return start.kind === 'code'
    ? { kind: 'code', userCode: start.userCode, url: start.verificationUrlComplete ?? url }
    : { kind: start.kind, url };
}

/** The address that opens the sign-in page, once it is known. */
export function signInAddress(signIn: ProviderSignIn): string | null {
  if (signIn.kind === 'starting') return null;
  return signIn.kind === 'relay' ? (signIn.page?.url ?? null) : signIn.url;
}
