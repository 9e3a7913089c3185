/*
 * Holds the provider side of the sample host as constants: runtimes, downloads and installs that
 * fail, keys, sign-in pages, accounts, and custom providers and agents with their registry. There
 * is no logic besides a small factory for runtimes. The constants refer to each other by plain id
 * strings, so renaming an id in one means searching the others.
 */
import type { RegistryEntry } from '#/contracts/providers/agent-registry';
import type { CustomAgentSummary } from '#/contracts/providers/custom-agents';
import type { CustomProviderSummary } from '#/contracts/providers/custom-providers';
import type {
  ProviderRuntimeSnapshot,
  ProviderRuntimeStatus,
} from '#/contracts/providers/provider-runtimes';
import type {
  HostProviderAccounts,
  ProviderApiKeyState,
} from '#/contracts/providers/provider-sign-in';
import { CLAUDE_API_KEY_ACCOUNT_ID } from '#/contracts/team-protocol/features/providers/claude-api-key-v1';

/**
 * Only phase and version are required. The rest falls back to null, so `runtime('ready',
 * '0.61.0')` has neither an update nor a message. To pass a message, the available version must be
 * given before it.
 */
const runtime = (
  phase: ProviderRuntimeStatus['phase'],
  version: string | null,
  availableVersion: string | null = null,
  message: string | null = null,
): ProviderRuntimeStatus => ({ phase, progress: null, message, version, availableVersion });

/**
 * Leaves out `revision`, which whoever builds a full snapshot has to add. An available version
 * beside an installed one means an update, as with claude, 2.4.1 to 2.5.0; beside null it is the
 * version still to be fetched.
 */
export const RUNTIMES: Omit<ProviderRuntimeSnapshot, 'revision'> = {
  providers: {
    claude: runtime('ready', '2.4.1', '2.5.0'),
    codex: runtime('ready', '0.61.0'),
    antigravity: runtime('ready', '1.9.0', '1.10.0'),
    opencode: runtime('ready', '1.1.4'),
    grok: runtime('not-downloaded', null, '0.8.2'),
    cursor: runtime('ready', '2026.12.11'),
    cline: runtime('not-downloaded', null, '3.40.0'),
    pi: runtime('ready', '0.44.0'),
    muse: runtime('download-error', null, '0.3.1', 'The disk was full.'),
  },
  toolRuntimes: { bun: runtime('ready', '1.3.5'), uv: runtime('ready', '0.9.18') },
};

/** They go wrong once. */
export const FAILING_DOWNLOADS = ['muse'];
/**
 * These ids come from REGISTRY, whereas the failing downloads name a key of RUNTIMES.
 */
export const FAILING_INSTALLS = ['gemini'];

/** What the host knows of keys from the beginning. */
export const PROVIDER_KEYS: readonly (readonly [string, ProviderApiKeyState])[] = [
  ['opencode', 'saved'],
  // Written by another version of the host.
  ['pi', 'unreadable'],
];

/** How the page of a sign-in differs from others, by the provider or the MCP server. */
export const SIGN_IN_PAGES: ReadonlyMap<string, 'ends by itself' | 'plain http' | 'no state'> =
  new Map([
    ['codex', 'ends by itself'],
    ['sentry', 'ends by itself'],
    ['Old intranet', 'plain http'],
    ['Weather station', 'no state'],
  ]);

/**
 * Account ids are unique only within a provider: both have a "default". The entry under `agents`
 * ties priya to the second Claude account by repeating its id, so the two must change together.
 * The account for the API key takes its id from the contracts and has neither label nor email.
 */
export const ACCOUNTS: HostProviderAccounts = {
  providers: [
    {
      provider: 'claude',
      accounts: [
        {
          id: 'default',
          label: null,
          email: 'ada@example.com',
          state: 'connected',
          message: null,
        },
        {
          id: 'a7c41e90b2d85f362',
          label: 'Büro',
          email: 'buero@example.com',
          state: 'connected',
          message: null,
        },
        {
          id: CLAUDE_API_KEY_ACCOUNT_ID,
          label: null,
          email: null,
          state: 'connected',
          message: null,
        },
      ],
    },
    {
      provider: 'codex',
      accounts: [
        { id: 'default', label: null, email: null, state: 'connected', message: null },
        {
          id: 'a19f03d6c7ab5e281',
          label: '千夏',
          email: 'chinatsu@example.com',
          state: 'signed-out',
          message: 'Sign in again to go on using it.',
        },
      ],
    },
  ],
  agents: [{ agentId: 'priya', accountId: 'a7c41e90b2d85f362' }],
};

/**
 * `harness` names a provider that also has an entry in RUNTIMES.
 */
export const CUSTOM_PROVIDERS: CustomProviderSummary[] = [
  {
    id: 'cellar',
    name: 'The machine in the cellar',
    baseUrl: 'http://10.0.0.5:8080/v1',
    hasApiKey: false,
    harness: 'opencode',
    models: [
      { id: 'coder-2', name: 'Coder 2' },
      { id: 'translate-small', name: 'Übersetzer, klein' },
    ],
  },
];

/**
 * `envNames` lists only the names of variables, not their values. REGISTRY points to this entry
 * through `customAgentId`.
 */
export const CUSTOM_AGENTS: CustomAgentSummary[] = [
  {
    id: 'goose',
    name: 'Goose',
    command: 'goose',
    args: ['acp'],
    envNames: ['GOOSE_TOKEN'],
    usagePrompt: '/usage',
  },
];

/**
 * Covers three cases: installed with a newer version at hand (2.1.0 against 2.2.0), not installed
 * but with a distribution, and no distribution at all, as for foundry.
 */
export const REGISTRY: RegistryEntry[] = [
  {
    id: 'goose',
    name: 'Goose',
    description: 'An agent for the command line that can use any tool.',
    version: '2.2.0',
    installedVersion: '2.1.0',
    distributions: [{}],
    customAgentId: 'goose',
  },
  {
    id: 'kimi',
    name: 'Kimi CLI',
    description: '长文本写得很好，也会写代码。',
    version: '1.9.3',
    installedVersion: null,
    distributions: [{}],
  },
  {
    id: 'gemini',
    name: 'Gemini CLI',
    description: 'Reads long documents, pictures and films.',
    version: '0.22.1',
    installedVersion: null,
    distributions: [{}],
  },
  {
    id: 'foundry',
    name: 'Foundry',
    description: 'Runs on other systems only.',
    version: '4.0.0',
    installedVersion: null,
    distributions: [],
  },
];
