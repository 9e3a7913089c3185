import type { AgentProviderStatus } from '#/contracts/agents/agent-status';
import type { ProviderCodeLoginStart } from '#/contracts/providers/provider-sign-in';

/** The sign-in page of a provider, and what the user brings back from there. */
export type SignInPage = {
  url: string;
  /** What the address on which the browser ends has to carry. */
  state: string | null;
  /** The user pastes that address. */
  paste: boolean;
};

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

type Reading = Pick<AgentProviderStatus, 'state' | 'connectionState' | 'message'>;

/** What the status of the provider has told since its sign-in by code or link began. */
export type SignInReadings = {
  wasAvailable: boolean;
  /** What the provider had to say while it was connecting; undefined until it has been. */
  connecting?: string | null;
};

export const isConnecting = (status: Reading | undefined): boolean =>
  status?.connectionState === 'connecting';

/**
 * How a sign-in by code or link has ended, of which only the provider's status tells. One that is signed in once
 * more was available all along: there, it has to have been connecting.
 */
export function codeSignInEnd(
  status: Reading | undefined,
  { wasAvailable, connecting }: SignInReadings,
): 'done' | 'failed' | null {
  // A server that is still looking has yet to tell.
  if (!status || status.state === 'checking') return null;
  const isAvailable = status.state === 'available';
  if (isAvailable && !wasAvailable) return 'done';
  if (connecting === undefined || isConnecting(status)) return null;
  if (status.message && status.message !== connecting) return 'failed';
  return isAvailable ? 'done' : null;
}
