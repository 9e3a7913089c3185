/*
 * Guards what a host reports about its agent runtime: its phase and capabilities, its providers
 * with their accounts, and how much of each plan limit is used. Shared guards for words, messages
 * and versions come first, and the record guards are nested from the inside out up to
 * isAgentStatus and isAccountUsage. Some texts must come from a fixed list and others are only
 * limited in length, so that a newer host can send words that this code does not know. Readers of
 * those open texts need a fallback.
 */
import { type AgentProvider, isAgentProvider } from '../providers/agent-providers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isTrue,
  listOf,
  nullableOf,
  recordGuard,
  textMatching,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isFiniteNumber } from '../values/value-guards';

/**
 * A closed list: the guard refuses a status with any other phase, so a new phase has to be known
 * to the readers before a host sends it.
 */
export const AGENT_PHASES = [
  'idle',
  'starting',
  'ready',
  'restarting',
  'blocked',
  'stopped',
] as const;
export type AgentPhase = (typeof AGENT_PHASES)[number];

export const CAPABILITY_STATES = ['ready', 'setup-required', 'unavailable'] as const;
export type CapabilityState = (typeof CAPABILITY_STATES)[number];

/**
 * Names the usual states for those who read them. The account guard does not use this list and
 * takes any short text.
 */
export const PROVIDER_ACCOUNT_STATES = [
  'connected',
  'connecting',
  'checking',
  'signed-out',
  'error',
] as const;

/** What a host answers to a request to reset a provider's usage. */
export const PROVIDER_USAGE_RESET_OUTCOMES = [
  'reset',
  'nothingToReset',
  'noCredit',
  'alreadyRedeemed',
] as const;
export type ProviderUsageResetOutcome = (typeof PROVIDER_USAGE_RESET_OUTCOMES)[number];

export const DEFAULT_PROVIDER_ACCOUNT_ID = 'default';
export const MAX_PROVIDER_ACCOUNTS = 10;
export const PROVIDER_ACCOUNT_LABEL_MAX_LENGTH = 60;
/**
 * Limits two things: the groups of a plan limit and the models within one group. Raising it raises
 * both.
 */
export const MAX_USAGE_GROUPS = 16;

/**
 * The anchors hold for both forms, so nothing may stand before or after "default" or the 17
 * characters of the other form. Capitals are refused.
 */
const PROVIDER_ACCOUNT_ID = /^(?:default|a[0-9a-f]{16})$/;

export const isProviderAccountId = textMatching(PROVIDER_ACCOUNT_ID);

/**
 * Checks the length only, which is what keeps states, connection states and the like open to new
 * words.
 */
const isWord = textUpTo(INPUT_LIMITS.identifier);
const isNullableMessage = nullableOf(textUpTo(INPUT_LIMITS.messageText));
const isNullableEmail = nullableOf(textUpTo(INPUT_LIMITS.email));
const isNullableVersion = nullableOf(textUpTo(160));

export type ProviderAccountStatus = {
  id: string;
  /** The name that the user gave the account. */
  label: string | null;
  email: string | null;
  /** Usually one of PROVIDER_ACCOUNT_STATES; a newer host may send another. */
  state: string;
  message: string | null;
};

export const isProviderAccountStatus = recordGuard<ProviderAccountStatus>({
  id: isProviderAccountId,
  label: nullableOf(textUpTo(PROVIDER_ACCOUNT_LABEL_MAX_LENGTH)),
  email: isNullableEmail,
  state: isWord,
  message: isNullableMessage,
});

/** How one provider stands on a host. The texts without a list of values are open. */
export type AgentProviderStatus = {
  /**
   * An open word too, unlike sharedQuotaWith, so a provider that is not known here can still
   * report its status.
   */
  id: string;
  state: string;
  displayName?: string;
  version: string | null;
  message: string | null;
  /**
   * May be absent or null, and a reader has to handle both.
   */
  email?: string | null;
  connectionState?: string;
  signInPending?: boolean;
  checkError?: string | null;
  cliSource?: string;
  off?: boolean;
  restartPending?: boolean;
  apiKeyInUse?: boolean;
  lastError?: string | null;
  /**
   * Any finite number passes, fractions included.
   */
  lastErrorAt?: number;
  accounts?: ProviderAccountStatus[];
};

/**
 * The four fields that each provider must send come first. A wrong value in an optional field is
 * not overlooked: it refuses the provider and with it the whole status.
 */
const isAgentProviderStatus = recordGuard<AgentProviderStatus>(
  { id: isWord, state: isWord, version: isNullableVersion, message: isNullableMessage },
  {
    displayName: textUpTo(80),
    email: isNullableEmail,
    connectionState: isWord,
    signInPending: isBoolean,
    checkError: isNullableMessage,
    cliSource: isWord,
    off: isBoolean,
    restartPending: isBoolean,
    apiKeyInUse: isBoolean,
    lastError: isNullableMessage,
    lastErrorAt: isFiniteNumber,
    accounts: listOf(isProviderAccountStatus, MAX_PROVIDER_ACCOUNTS),
  },
);

/** How the agent runtime of a host stands as a whole. */
export type AgentStatus = {
  phase: AgentPhase;
  cliVersion: string | null;
  auth: { kind: string };
  /**
   * All three keys are required and each has one of the closed states, so a reader can look one up
   * without a fallback.
   */
  capabilities: Record<'chat' | 'browser' | 'computerUse', CapabilityState>;
  providers?: AgentProviderStatus[];
  message: string | null;
  /**
   * The type has only the value true, and the guard refuses a status that says false or leaves it
   * out.
   */
  fullAccess: true;
};

const isCapabilityState = anyOf(CAPABILITY_STATES);

/**
 * Providers may be left out altogether, which is not the same as an empty list: a reader should
 * treat it as not reported.
 */
export const isAgentStatus = recordGuard<AgentStatus>(
  {
    phase: anyOf(AGENT_PHASES),
    cliVersion: isNullableVersion,
    auth: recordGuard<AgentStatus['auth']>({ kind: isWord }),
    capabilities: recordGuard<AgentStatus['capabilities']>({
      chat: isCapabilityState,
      browser: isCapabilityState,
      computerUse: isCapabilityState,
    }),
    message: isNullableMessage,
    fullAccess: isTrue,
  },
  { providers: listOf(isAgentProviderStatus) },
);

/** One rolling window of a provider's plan limit. */
export type AccountUsageWindow = {
  /** Can exceed 100. */
  usedPercent: number;
  windowDurationMins: number | null;
  /** In seconds since 1970. */
  resetsAt: number | null;
};

/**
 * The percentage has no upper bound, so 250 passes and a display has to cope with it. The duration
 * must be a whole number from 0 up: 300 passes, 90.5 does not. Both the duration and the reset
 * time may be null.
 */
const isAccountUsageWindow = recordGuard<AccountUsageWindow>({
  usedPercent: isFiniteNumber,
  windowDurationMins: nullableOf(integerFrom(0, Number.POSITIVE_INFINITY)),
  resetsAt: nullableOf(isFiniteNumber),
});
/**
 * For the windows that must be present as a key but may be empty. The tertiary window uses the
 * plain guard, so it is left out instead of being null.
 */
const isNullableUsageWindow = nullableOf(isAccountUsageWindow);

/** Models of a provider that share windows of their own. */
export type AccountUsageGroup = {
  name: string;
  models: string[];
  primary: AccountUsageWindow | null;
  /**
   * A group has the same two windows as the limit itself, but no third one.
   */
  secondary: AccountUsageWindow | null;
};

const isAccountUsageGroup = recordGuard<AccountUsageGroup>({
  name: isWord,
  models: listOf(isWord, MAX_USAGE_GROUPS),
  primary: isNullableUsageWindow,
  secondary: isNullableUsageWindow,
});

/** The plan limits of one provider, or of one account of it. */
export type AccountUsageLimit = {
  id: string;
  /** Absent for the account that the host is signed in with. */
  accountId?: string;
  primary: AccountUsageWindow | null;
  secondary: AccountUsageWindow | null;
  tertiary?: AccountUsageWindow;
  groups?: AccountUsageGroup[];
  /**
   * Must be a provider that this code knows; an unknown name refuses the whole limit.
   */
  sharedQuotaWith?: AgentProvider;
};

/**
 * The id of the limit is an open word, while the account id has to have the strict form of
 * isProviderAccountId. One wrong group or window refuses the limit, and through isAccountUsage the
 * whole answer.
 */
const isAccountUsageLimit = recordGuard<AccountUsageLimit>(
  { id: isWord, primary: isNullableUsageWindow, secondary: isNullableUsageWindow },
  {
    accountId: isProviderAccountId,
    tertiary: isAccountUsageWindow,
    groups: listOf(isAccountUsageGroup, MAX_USAGE_GROUPS),
    sharedQuotaWith: isAgentProvider,
  },
);

export type AccountUsage = { limits: AccountUsageLimit[] };

export const isAccountUsage = recordGuard<AccountUsage>({ limits: listOf(isAccountUsageLimit) });
