/*
 * Turns what a server reports into one row per AI provider, and a row into the words or the
 * percentage that the app shows. The capabilities choose which provider lists apply, and these
 * decide whether a row gets a runtime, a way to sign in and an API key. The runtime is first
 * adjusted for programs that the computer brings itself, and whether an update is offered is
 * judged from that result. Status texts are then derived from the finished row alone, so they need
 * no capabilities. Everything here is computed from its arguments, without shared state that
 * changes.
 */
import type { AgentProviderStatus, AgentStatus } from '#/contracts/agents/agent-status';
import {
  AGENT_PROVIDERS,
  type AgentProvider,
  agentProviderDescriptor,
  agentProviderName,
  isKeyOnlyProvider,
  isLocalOnlyProvider,
} from '#/contracts/providers/agent-providers';
import type {
  ProviderRuntimeId,
  ProviderRuntimeSnapshot,
  ProviderRuntimeStatus,
} from '#/contracts/providers/provider-runtimes';
import {
  PROVIDERS_ADMIN_CODE_SIGN_IN_PROVIDERS,
  PROVIDERS_ADMIN_RUNTIME_PROVIDERS,
} from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import {
  PROVIDERS_RUNTIMES_V2_CAPABILITY,
  PROVIDERS_RUNTIMES_V2_PROVIDERS,
} from '#/contracts/team-protocol/features/providers/providers-runtimes-v2';
import {
  PROVIDERS_SIGN_IN_V3_CAPABILITY,
  PROVIDERS_SIGN_IN_V3_PROVIDERS,
} from '#/contracts/team-protocol/features/providers/providers-sign-in-v3';
import {
  PROVIDERS_V4_CAPABILITY,
  PROVIDERS_V4_RUNTIME_PROVIDERS,
  PROVIDERS_V4_SIGN_IN_PROVIDERS,
} from '#/contracts/team-protocol/features/providers/providers-v4';
import {
  PROVIDERS_V5_CAPABILITY,
  PROVIDERS_V5_RUNTIME_PROVIDERS,
} from '#/contracts/team-protocol/features/providers/providers-v5';
import { PROVIDERS_V8_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-v8';
import {
  SIGN_IN_RELAY_CAPABILITY,
  SIGN_IN_RELAY_PROVIDERS,
} from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { isOneOf } from '#/contracts/values/value-guards';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';

/** One AI provider of a server, as its list shows it. */
export type ProviderRow = {
  id: AgentProvider;
  name: string;
  /**
   * Undefined while the status is on its way, or when the server doesn't report this provider.
   */
  status?: AgentProviderStatus;
  /** Where the server itself keeps the provider's program up to date. */
  runtime?: ProviderRuntimeStatus & { provider: AgentProvider };
  /**
   * Stays false without a runtime, as there is then no version to compare.
   */
  updatable: boolean;
  /** How the phone can sign the provider in. */
  signIn: 'code' | 'relay' | null;
  apiKey: boolean;
};

type HostFeatures = (capability: string) => boolean;

/**
 * The newest capability wins, so the order of the checks matters: a server with both V5 and V4
 * gets the V5 list. Without any of them the admin list applies.
 */
function runtimeProviders(has: HostFeatures): readonly ProviderRuntimeId[] {
  if (has(PROVIDERS_V5_CAPABILITY)) return PROVIDERS_V5_RUNTIME_PROVIDERS;
  if (has(PROVIDERS_V4_CAPABILITY)) return PROVIDERS_V4_RUNTIME_PROVIDERS;
  return has(PROVIDERS_RUNTIMES_V2_CAPABILITY)
    ? PROVIDERS_RUNTIMES_V2_PROVIDERS
    : PROVIDERS_ADMIN_RUNTIME_PROVIDERS;
}

/**
 * Providers that can sign in by code or link. Those whose code must be pasted back need the
 * sign-in V3 capability as well; under V4 they are filtered out without it, which leaves them to
 * the relay if the server has one.
 */
function codeSignInProviders(has: HostFeatures): readonly AgentProvider[] {
  const takesCodesBack = has(PROVIDERS_SIGN_IN_V3_CAPABILITY);
  if (has(PROVIDERS_V4_CAPABILITY)) {
    return PROVIDERS_V4_SIGN_IN_PROVIDERS.filter(
      (id) => takesCodesBack || agentProviderDescriptor(id).localCodeSignIn !== 'paste',
    );
  }
  return takesCodesBack ? PROVIDERS_SIGN_IN_V3_PROVIDERS : PROVIDERS_ADMIN_CODE_SIGN_IN_PROVIDERS;
}

/**
 * Opencode takes a key on every server. Key-only providers are decided by V8 alone, before the V5
 * rule for muse and antigravity is reached.
 */
function takesApiKey(id: AgentProvider, has: HostFeatures): boolean {
  if (id === 'opencode') return true;
  if (isKeyOnlyProvider(id)) return has(PROVIDERS_V8_CAPABILITY);
  return has(PROVIDERS_V5_CAPABILITY) && (id === 'muse' || id === 'antigravity');
}

/** A provider that runs from the computer's own program needs no download. */
function shownRuntime(
  runtime: ProviderRuntimeStatus,
  status: AgentProviderStatus | undefined,
): ProviderRuntimeStatus {
  const { phase, availableVersion } = runtime;
  // Needing a sign-in also proves that a program runs, since the server got an answer about the
  // account.
  const runs = status?.state === 'available' || status?.state === 'sign-in-required';
  const isMissing = phase === 'not-downloaded';
  // Either the status says that the program is the system's, or nothing was downloaded and nothing
  // is offered for download.
  const isOwnProgram = status?.cliSource === 'system' || (isMissing && availableVersion === null);
  // For example, an available provider at 1.0 with a runtime that is not downloaded and offers
  // nothing is shown as ready at 1.0. Downloads, finishing and errors pass through unchanged, so
  // that their progress stays visible.
  return runs && isOwnProgram && (isMissing || phase === 'ready')
    ? { ...runtime, phase: 'ready', version: status.version }
    : runtime;
}

function isUpdatable({ phase, version, availableVersion }: ProviderRuntimeStatus): boolean {
  // A runtime that is not downloaded but has a version still counts as there.
  const isThere = phase === 'ready' || (phase === 'not-downloaded' && version !== null);
  // Versions are compared for equality only: 1.3 offered over 1.2 is an update, 1.3 over 1.3 is
  // none. Null means that nothing is offered.
  return isThere && availableVersion !== null && availableVersion !== version;
}

/** In the order in which providers are offered. Status and runtimes may still be on their way. */
export function providerRows(
  status: AgentStatus | undefined,
  runtimes: ProviderRuntimeSnapshot | undefined,
  capabilities: readonly string[],
): ProviderRow[] {
  const has = (capability: string) => capabilities.includes(capability);
  const statusOf = (id: AgentProvider) => status?.providers?.find((entry) => entry.id === id);
  const withRuntime = runtimeProviders(has);
  const withCode = codeSignInProviders(has);
  const withRelay = has(SIGN_IN_RELAY_CAPABILITY) ? SIGN_IN_RELAY_PROVIDERS : [];

  // The filter makes a new array, so the sort that follows leaves the shared AGENT_PROVIDERS in
  // its order. Local-only providers appear once the status names them.
  return AGENT_PROVIDERS.filter(
    (id) => id !== 'acp' && (!isLocalOnlyProvider(id) || statusOf(id) !== undefined),
  )
    .sort((a, b) => agentProviderDescriptor(a).pickerOrder - agentProviderDescriptor(b).pickerOrder)
    .map((id) => {
      // Code goes before relay where a provider is in both lists, and null means that the phone
      // offers no sign-in.
      const row: ProviderRow = {
        id,
        name: agentProviderName(id),
        status: statusOf(id),
        updatable: false,
        signIn: withCode.includes(id) ? 'code' : isOneOf(withRelay, id) ? 'relay' : null,
        apiKey: takesApiKey(id, has),
      };
      // Without a snapshot, or where this server doesn't manage the program, the row goes out with
      // no runtime.
      if (!runtimes || !isOneOf(withRuntime, id)) return row;
      const runtime = shownRuntime(runtimes.providers[id], row.status);
      // The update is judged by the adjusted runtime, so for the computer's own program the
      // version from the status is the one compared.
      return { ...row, runtime: { ...runtime, provider: id }, updatable: isUpdatable(runtime) };
    });
}

/**
 * A row without a runtime is never busy.
 */
export function providerRuntimeBusy({ runtime }: ProviderRow): boolean {
  return runtime?.phase === 'downloading' || runtime?.phase === 'finishing';
}

/**
 * What hasProgramMoved compares. With no reading before, a reading now counts as moved; with none
 * now, nothing has.
 */
type Program = Pick<ProviderRuntimeStatus, 'phase' | 'version'>;

/** Whether a server has begun with what it was asked to do about a provider's program, or has done it. */
export const hasProgramMoved = (before: Program | undefined, now: Program | undefined): boolean =>
  now !== undefined && (now.phase !== before?.phase || now.version !== before.version);

/** A text, or how much of a download is done, as a fraction. */
export type ProviderStatusText = { key: MobileKey } | { percent: number };

export function providerStatusText(row: ProviderRow): ProviderStatusText {
  const { runtime } = row;
  // A download with a message is waiting, so it skips the percentage and gets its word from
  // statusWord.
  if (runtime?.phase === 'downloading' && !runtime.message) {
    // Progress runs from 0 to 100 and is clamped before the division: null gives 0, 45 gives 0.45
    // and 150 gives 1.
    return { percent: Math.min(Math.max(runtime.progress ?? 0, 0), 100) / 100 };
  }
  return { key: `mobile.server.providers.status.${statusWord(row)}` };
}

export function providerStatusLabel(
  row: ProviderRow,
  { t, format }: Pick<TextBundle, 't' | 'format'>,
): string {
  const text = providerStatusText(row);
  // Rounds to whole percents before formatting, so 0.426 is passed on as 0.43.
  return 'key' in text ? t(text.key) : format.percent(Math.round(text.percent * 100) / 100);
}

/** What matters most comes first. */
function statusWord({ status, runtime, updatable }: ProviderRow) {
  const phase = runtime?.phase;
  // A provider without a status is treated as not installed, yet a ready runtime still makes it
  // say ready further down.
  const state = status?.state ?? 'not-installed';
  const isAvailable = state === 'available';
  if (phase === 'downloading') return 'updateWaiting';
  if (phase === 'finishing') return 'settingUp';
  // A provider that is available while it reconnects keeps its usual word.
  if (status?.connectionState === 'connecting' && !isAvailable) return 'connecting';
  if (updatable) return 'updateAvailable';
  // A version means that a program was there before, so an update failed; without one it was the
  // first setup.
  if (phase === 'download-error') return runtime?.version ? 'updateFailed' : 'setupFailed';
  // Has to come before the check for a missing download, because an available provider works
  // whatever its runtime says.
  if (isAvailable) return 'connected';
  if (phase === 'not-downloaded') return 'notDownloaded';
  if (state === 'sign-in-required') return 'notConnected';
  if (state === 'outdated') return 'updateRequired';
  if (state === 'error') return 'unavailable';
  if (phase === 'ready') return 'ready';
  // States that no line above has caught, such as checking itself, end as checking.
  return state === 'not-installed' ? 'notInstalled' : 'checking';
}

const ACCOUNT_STATES = new Map<string, MobileKey>([
  ['connected', 'mobile.server.providers.status.connected'],
  ['connecting', 'mobile.server.providers.status.connecting'],
  ['checking', 'mobile.server.providers.status.checking'],
  ['signed-out', 'mobile.server.providers.status.notConnected'],
]);

/**
 * Takes any string, and a state that is not in the map reads as unavailable.
 */
export function providerAccountStateKey(state: string): MobileKey {
  return ACCOUNT_STATES.get(state) ?? 'mobile.server.providers.status.unavailable';
}
