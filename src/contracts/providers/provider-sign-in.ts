/*
 * Turns unknown values about provider sign-ins, API keys, accounts and usage into typed ones, or
 * throws when a value has the wrong shape. Small guards built with the record helpers are combined
 * into decoders, and the host and relay statuses share one decoder for their result. Most failures
 * refuse the whole value. The exception is an unknown provider name in the account and usage reset
 * lists: there only its entry is dropped, after the rest of it has passed its checks. Nothing here
 * keeps state, so the decoders can run in any order.
 */
import {
  type AccountUsage,
  type AccountUsageLimit,
  isAccountUsage,
  isProviderAccountId,
  isProviderAccountStatus,
  MAX_PROVIDER_ACCOUNTS,
  PROVIDER_USAGE_RESET_OUTCOMES,
  type ProviderAccountStatus,
} from '../agents/agent-status';
import { copyDecoder, guardedDecoder, nullable } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  copyMembers,
  integerFrom,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import {
  isDynamicRecord,
  isHttpsUrl,
  isIdentifier,
  isNumber,
  isString,
} from '../values/value-guards';
import { type AgentProvider, isAgentProvider } from './agent-providers';
import { decodeMcpSignInRelayPage, type McpSignInRelayPage } from './sign-in-relay';

/** The longest failure message that a host sends for a provider's sign-in. */
export const PROVIDER_HOST_SIGN_IN_ERROR_LIMIT = 2000;

/**
 * Source of both the type and the check in isApiKeyAnswer, so a state added here is accepted by
 * the decoder at once.
 */
export const PROVIDER_API_KEY_STATES = ['missing', 'saved', 'unreadable'] as const;
export type ProviderApiKeyState = (typeof PROVIDER_API_KEY_STATES)[number];

/** What the user does next to sign a provider in. */
export type ProviderCodeLoginStart =
  | { kind: 'connected' }
  /** The page shows a code, which the user brings back. */
  | { kind: 'paste'; verificationUrl: string; expiresAt: number }
  | { kind: 'link'; verificationUrl: string; expiresAt: number }
  | {
      kind: 'code';
      /** To be typed on the page. */
      userCode: string;
      verificationUrl: string;
      /** Opens the page with the code already filled in. */
      verificationUrlComplete?: string;
      expiresAt: number;
    };

/**
 * Two nulls differ in the statuses below: a null result means that the sign-in has not ended,
 * while a result with a null error means that it ended without a failure message.
 */
export type ProviderSignInResult = { error: string | null };

/** A sign-in in a browser tab of the host; the result is null while it runs. */
export type ProviderHostSignInStatus = {
  tabId: string | null;
  result: ProviderSignInResult | null;
};

export type ProviderRelaySignInStatus = {
  page: McpSignInRelayPage | null;
  result: ProviderSignInResult | null;
};

export type HostProviderAccounts = {
  providers: { provider: AgentProvider; accounts: ProviderAccountStatus[] }[];
  /** The account that each agent uses. */
  agents: { agentId: string; accountId: string }[];
};

/** On a host with several accounts every limit names its account. */
export type HostProviderAccountUsage = AccountUsage & {
  /**
   * Makes accountId required where the general usage type lets it be absent;
   * isHostProviderAccountUsage checks at run time what this type promises.
   */
  limits: (AccountUsageLimit & { accountId: string })[];
};

/** How many usage resets an account can still redeem. */
export type ProviderUsageReset = { provider: AgentProvider; accountId: string; available: number };

const INVALID_CODE_LOGIN = 'Invalid code login.';
const INVALID_SIGN_IN = 'Invalid sign-in response.';
const INVALID_ACCOUNTS = 'Invalid provider accounts.';

/**
 * Checks the members in the order in which the kinds need them and builds a new object for each
 * kind, so members that a kind does not declare never reach the caller.
 */
export function decodeProviderCodeLoginStart(value: unknown): ProviderCodeLoginStart {
  if (!isDynamicRecord(value)) throw new Error(INVALID_CODE_LOGIN);
  const { kind, userCode, verificationUrl, verificationUrlComplete, expiresAt } = value;
  // Has to come before the address check, because a provider that is already connected brings
  // neither an address nor an expiry.
  if (kind === 'connected') return { kind };
  if (!isHttpsUrl(verificationUrl) || !isNumber(expiresAt)) throw new Error(INVALID_CODE_LOGIN);
  // Both kinds carry the same members. A userCode sent with either is left out, not refused.
  if (kind === 'paste' || kind === 'link') return { kind, verificationUrl, expiresAt };
  if (kind !== 'code' || !isString(userCode)) throw new Error(INVALID_CODE_LOGIN);
  // Leaves the key out instead of setting it to undefined. Only undefined counts as absent; a null
  // goes on to the address check.
  if (verificationUrlComplete === undefined) return { kind, userCode, verificationUrl, expiresAt };
  if (!isHttpsUrl(verificationUrlComplete)) throw new Error(INVALID_CODE_LOGIN);
  return { kind, userCode, verificationUrl, verificationUrlComplete, expiresAt };
}

/**
 * A message over the limit is not cut: the guard fails and the whole status is refused.
 */
const copySignInResult = copyDecoder(
  recordGuard<ProviderSignInResult>({
    error: nullableOf(textUpTo(PROVIDER_HOST_SIGN_IN_ERROR_LIMIT)),
  }),
  INVALID_SIGN_IN,
);

const decodeSignInResult = nullable(copySignInResult);

const isTabId = nullableOf(textUpTo(INPUT_LIMITS.identifier));

export function decodeProviderHostSignInStatus(value: unknown): ProviderHostSignInStatus {
  if (!isDynamicRecord(value) || !isTabId(value.tabId)) throw new Error(INVALID_SIGN_IN);
  return { tabId: value.tabId, result: decodeSignInResult(value.result) };
}

/**
 * A malformed page throws the error of the relay page decoder, 'Invalid MCP server response.', and
 * not the sign-in message used for the rest.
 */
export function decodeProviderRelaySignInStatus(value: unknown): ProviderRelaySignInStatus {
  if (!isDynamicRecord(value)) throw new Error(INVALID_SIGN_IN);
  // A missing page counts as null through the `??`; the result gets no such default.
  return {
    page: decodeMcpSignInRelayPage(value.page ?? null),
    result: decodeSignInResult(value.result),
  };
}

const isApiKeyAnswer = recordGuard<{ status: ProviderApiKeyState }>({
  status: anyOf(PROVIDER_API_KEY_STATES),
});

export function decodeProviderApiKeyStatus(value: unknown): ProviderApiKeyState {
  if (!isApiKeyAnswer(value)) throw new Error('Invalid provider key state.');
  return value.status;
}

/**
 * The limit applies to the accounts of one provider, not to the sum over the host.
 */
const isAccountList = listOf(isProviderAccountStatus, MAX_PROVIDER_ACCOUNTS);

const copyAgentAccount = copyDecoder(
  recordGuard<HostProviderAccounts['agents'][number]>({
    agentId: isIdentifier,
    accountId: isProviderAccountId,
  }),
  INVALID_ACCOUNTS,
);

/** Accounts of a provider that this client does not know are checked and left out. */
export function decodeHostProviderAccounts(value: unknown): HostProviderAccounts {
  if (!isDynamicRecord(value) || !Array.isArray(value.providers) || !Array.isArray(value.agents)) {
    throw new Error(INVALID_ACCOUNTS);
  }
  const providers: HostProviderAccounts['providers'] = [];
  // The cast turns the entries from any into unknown, so the compiler demands a guard before a
  // member is read.
  for (const entry of value.providers as unknown[]) {
    if (!isDynamicRecord(entry) || !isAccountList(entry.accounts)) {
      throw new Error(INVALID_ACCOUNTS);
    }
    const { provider, accounts } = entry;
    // The accounts were checked first, so a malformed account throws even under a provider that is
    // then left out.
    if (isAgentProvider(provider)) providers.push({ provider, accounts });
  }
  // Agents are not compared with the providers kept above, so an accountId may belong to an
  // account that was left out.
  return { providers, agents: value.agents.map(copyAgentAccount) };
}

/**
 * One limit without an accountId refuses the whole usage; an empty list of limits passes.
 */
function isHostProviderAccountUsage(value: unknown): value is HostProviderAccountUsage {
  return isAccountUsage(value) && value.limits.every((limit) => limit.accountId !== undefined);
}

export const decodeHostProviderAccountUsage = guardedDecoder(
  isHostProviderAccountUsage,
  'provider account usage',
);

/**
 * Leaves the provider out on purpose: with it in this guard, a single unknown provider would
 * refuse the whole list instead of one entry. An account with 0 resets available is valid.
 */
const isUsageResets = listOf(
  recordGuard<Omit<ProviderUsageReset, 'provider'>>({
    accountId: isProviderAccountId,
    available: integerFrom(0),
  }),
);
const hasKnownProvider = recordGuard<Pick<ProviderUsageReset, 'provider'>>({
  provider: isAgentProvider,
});

export function decodeProviderUsageResets(value: unknown): ProviderUsageReset[] {
  if (!isUsageResets(value)) throw new Error('Invalid provider usage resets.');
  // Filters and copies in one pass, since an empty array adds nothing to the result: a known, an
  // unknown and a known provider give two resets.
  return value.flatMap((reset) =>
    hasKnownProvider(reset) ? [copyMembers(reset, ['provider', 'accountId', 'available'])] : [],
  );
}

export const decodeProviderUsageResetOutcome = guardedDecoder(
  anyOf(PROVIDER_USAGE_RESET_OUTCOMES),
  'provider usage reset',
);
