import { anyOf, integerFrom, isTrue, nonEmptyTextUpTo, recordGuard } from '../values/record-guard';
import {
  isBoundedString,
  isDynamicRecord,
  isIdentifier,
  isRequestId,
  type RequestId,
} from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';

export const BROWSER_TAKEOVER_REASONS = ['sign-in-blocked'] as const;
export type BrowserTakeoverReason = (typeof BROWSER_TAKEOVER_REASONS)[number];

export const BROWSER_SECRET_CAPABILITY = 'browser-secret-handoff';
export const BROWSER_SECRET_RESPONSE_PATH = '/v1/browser-secrets/respond';

const SECRET_METHODS = ['password', 'otp', 'authenticator'] as const;
const ORIGIN_LENGTH = 2048;
const isSecret = nonEmptyTextUpTo(4096);

/** A password or one-time code that an agent's browser needs on one web origin. */
export type BrowserSecretRequest = {
  method: (typeof SECRET_METHODS)[number];
  /** The length of the code; sent with a password too. */
  digits: number;
  origin: string;
  /** The page must be reloaded first, so a person has to take the browser over. */
  requiresReload?: true;
};

/** The origin is shown to the person who types a secret, so only its one canonical form passes. */
function isHttpsOrigin(value: unknown): value is string {
  if (!isBoundedString(value, ORIGIN_LENGTH)) return false;
  const url = parseWebAddress(value);
  return url?.protocol === 'https:' && url.origin === value;
}

export const isBrowserSecretRequest = recordGuard<BrowserSecretRequest>(
  { method: anyOf(SECRET_METHODS), digits: integerFrom(4, 12), origin: isHttpsOrigin },
  { requiresReload: isTrue },
);

/** An agent asks a person to take over the browser tab that it drives. */
export type BrowserTakeoverRequest = {
  requestId: RequestId;
  agentId: string;
  threadId: string;
  turnId: string;
  tabId: string;
  secret?: BrowserSecretRequest;
  reason?: BrowserTakeoverReason;
};

export const isBrowserTakeoverRequest = recordGuard<BrowserTakeoverRequest>(
  {
    requestId: isRequestId,
    agentId: isIdentifier,
    threadId: isIdentifier,
    turnId: isIdentifier,
    tabId: isIdentifier,
  },
  { secret: isBrowserSecretRequest, reason: anyOf(BROWSER_TAKEOVER_REASONS) },
);

/** Whether a person can type it into the chat; all else has to be done in the browser. */
export const asksForSecret = ({ secret }: BrowserTakeoverRequest): boolean =>
  secret !== undefined && !secret.requiresReload;

type BrowserSecretTarget = { requestId: RequestId; agentId: string };

/** The secret, a takeover in its place, or neither. */
export type BrowserSecretAnswer =
  { decision: 'cancel' | 'takeover' } | { decision: 'submit'; secret: string };

/** What the phone sends. */
export type BrowserSecretResponse = BrowserSecretTarget & BrowserSecretAnswer;

/** The answer as given on the host itself, which can also keep the secret in its vault. */
export type LocalBrowserSecretResponse =
  | BrowserSecretResponse
  | (BrowserSecretTarget & { decision: 'submit'; secret: string; saveToVault: true });

function invalidResponse(): Error {
  return new Error('Invalid secure authentication response.');
}

export function parseBrowserSecretResponse(value: unknown): BrowserSecretResponse {
  if (!isDynamicRecord(value)) throw invalidResponse();
  const { requestId, agentId, decision, secret } = value;
  if (!isRequestId(requestId) || !isIdentifier(agentId)) throw invalidResponse();
  if (decision === 'cancel' || decision === 'takeover') return { requestId, agentId, decision };
  if (decision !== 'submit' || !isSecret(secret)) throw invalidResponse();
  return { requestId, agentId, decision, secret };
}

export function parseLocalBrowserSecretResponse(value: unknown): LocalBrowserSecretResponse {
  const response = parseBrowserSecretResponse(value);
  const { saveToVault } = value as { saveToVault?: unknown };
  if (saveToVault === undefined) return response;
  if (saveToVault !== true || response.decision !== 'submit') throw invalidResponse();
  return { ...response, saveToVault };
}

export function remoteBrowserSecretResponse(
  response: LocalBrowserSecretResponse,
): BrowserSecretResponse {
  const { requestId, agentId, decision } = response;
  return decision === 'submit'
    ? { requestId, agentId, decision, secret: response.secret }
    : { requestId, agentId, decision };
}
