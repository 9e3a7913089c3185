import { anyOf, textMatching } from '../values/record-guard';

/** The providers this client knows. "acp" stands for the agents of the agent client protocol. */
export const AGENT_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'opencode',
  'antigravity',
  'acp',
  'cursor',
  'cline',
  'pi',
  'muse',
] as const;

export type AgentProvider = (typeof AGENT_PROVIDERS)[number];

/** A provider as a host names it; a newer host may name one that this client does not know. */
export type AgentProviderRef = string;

/** Every provider id that a host may use, tested against the whole id. */
export const OPEN_PROVIDER_ID = /^[A-Za-z0-9][A-Za-z0-9._:-]{0,127}$/;

export type AgentProviderDescriptor = {
  id: AgentProvider;
  /** Old records name a model without its provider: models that begin so belong to this one. */
  legacyModelPrefix: string | null;
  defaultModel: string;
  /** Whether it can still ask for approvals when the agent has full access. */
  approvalsInFullAccess: boolean;
  /** Whether the agent stays within its folders at the levels "ask" and "full" too. */
  foldersInFullAccess: boolean;
  /** Whether it runs several turns of one agent at once. */
  concurrentTurns: boolean;
  pickerOrder: number;
  /** What signing in with a code asks of the user; with "paste" the page shows a code to bring back. */
  localCodeSignIn: 'code' | 'paste' | 'link' | 'none';
  /** How it takes a message while it is busy: into the running turn, or after it. */
  steer: 'native' | 'queue';
};

const DESCRIPTORS: { [Id in AgentProvider]: AgentProviderDescriptor & { id: Id } } = {
  codex: {
    id: 'codex',
    legacyModelPrefix: null,
    defaultModel: 'gpt-5-codex',
    approvalsInFullAccess: true,
    foldersInFullAccess: false,
    concurrentTurns: true,
    pickerOrder: 1,
    localCodeSignIn: 'code',
    steer: 'native',
  },
  claude: {
    id: 'claude',
    legacyModelPrefix: 'claude-',
    defaultModel: 'claude-sonnet-4-5',
    approvalsInFullAccess: true,
    foldersInFullAccess: false,
    concurrentTurns: true,
    pickerOrder: 2,
    localCodeSignIn: 'paste',
    steer: 'native',
  },
  grok: {
    id: 'grok',
    legacyModelPrefix: 'grok-',
    defaultModel: 'grok-4',
    approvalsInFullAccess: true,
    foldersInFullAccess: false,
    concurrentTurns: true,
    pickerOrder: 3,
    localCodeSignIn: 'code',
    steer: 'queue',
  },
  opencode: {
    id: 'opencode',
    legacyModelPrefix: 'opencode/',
    defaultModel: 'opencode/big-pickle',
    approvalsInFullAccess: true,
    foldersInFullAccess: true,
    concurrentTurns: true,
    pickerOrder: 4,
    localCodeSignIn: 'none',
    steer: 'queue',
  },
  antigravity: {
    id: 'antigravity',
    legacyModelPrefix: 'gemini-',
    defaultModel: 'gemini-3-pro',
    approvalsInFullAccess: false,
    foldersInFullAccess: false,
    concurrentTurns: false,
    pickerOrder: 5,
    localCodeSignIn: 'none',
    steer: 'queue',
  },
  acp: {
    id: 'acp',
    legacyModelPrefix: null,
    defaultModel: 'default',
    approvalsInFullAccess: true,
    foldersInFullAccess: false,
    concurrentTurns: false,
    pickerOrder: 10,
    localCodeSignIn: 'none',
    steer: 'queue',
  },
  cursor: {
    id: 'cursor',
    legacyModelPrefix: null,
    defaultModel: 'auto',
    approvalsInFullAccess: true,
    foldersInFullAccess: false,
    concurrentTurns: true,
    pickerOrder: 6,
    localCodeSignIn: 'link',
    steer: 'queue',
  },
  cline: {
    id: 'cline',
    legacyModelPrefix: null,
    defaultModel: 'default',
    approvalsInFullAccess: true,
    foldersInFullAccess: false,
    concurrentTurns: false,
    pickerOrder: 7,
    localCodeSignIn: 'link',
    steer: 'queue',
  },
  pi: {
    id: 'pi',
    legacyModelPrefix: null,
    defaultModel: 'default',
    approvalsInFullAccess: false,
    foldersInFullAccess: false,
    concurrentTurns: true,
    pickerOrder: 8,
    localCodeSignIn: 'none',
    steer: 'native',
  },
  muse: {
    id: 'muse',
    legacyModelPrefix: null,
    defaultModel: 'default',
    approvalsInFullAccess: false,
    foldersInFullAccess: false,
    concurrentTurns: false,
    pickerOrder: 9,
    localCodeSignIn: 'none',
    steer: 'queue',
  },
};

export const AGENT_PROVIDER_DESCRIPTORS: readonly AgentProviderDescriptor[] = AGENT_PROVIDERS.map(
  (id) => DESCRIPTORS[id],
);

/** What users see: the provider's name, and that of its command-line tool. */
const NAMES: Record<AgentProvider, { name: string; cli: string }> = {
  codex: { name: 'ChatGPT', cli: 'Codex CLI' },
  claude: { name: 'Claude', cli: 'Claude Code' },
  grok: { name: 'Grok', cli: 'Grok CLI' },
  opencode: { name: 'OpenCode', cli: 'OpenCode' },
  antigravity: { name: 'Antigravity', cli: 'Antigravity CLI' },
  acp: { name: 'ACP', cli: 'ACP' },
  cursor: { name: 'Cursor', cli: 'Cursor CLI' },
  cline: { name: 'Cline', cli: 'Cline CLI' },
  pi: { name: 'Pi', cli: 'Pi' },
  muse: { name: 'Muse', cli: 'Muse CLI' },
};

/** The providers whose runtimes the host downloads and removes itself. */
export const MANAGED_RUNTIME_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'opencode',
  'antigravity',
  'cursor',
  'cline',
  'pi',
  'muse',
] as const satisfies readonly AgentProvider[];

const KEY_ONLY_PROVIDERS: readonly AgentProvider[] = ['pi'];

/** Hosts older than these providers never list them, and could not run them. */
const LOCAL_ONLY_PROVIDERS: readonly AgentProvider[] = ['cursor', 'cline', 'pi', 'muse'];

export const isAgentProvider = anyOf(AGENT_PROVIDERS);

export const isAgentProviderRef = textMatching(OPEN_PROVIDER_ID);

export function isKnownAgentProvider(reference: AgentProviderRef): reference is AgentProvider {
  return isAgentProvider(reference);
}

/** It connects with an API key only; there is no signing in on the host's computer. */
export function isKeyOnlyProvider(provider: AgentProvider): boolean {
  return KEY_ONLY_PROVIDERS.includes(provider);
}

/** It is offered only on hosts whose provider status lists it. */
export function isLocalOnlyProvider(provider: AgentProvider): boolean {
  return LOCAL_ONLY_PROVIDERS.includes(provider);
}

export function agentProviderDescriptor(provider: AgentProvider): AgentProviderDescriptor {
  return DESCRIPTORS[provider];
}

export function agentProviderName(provider: AgentProvider): string {
  return NAMES[provider].name;
}

export function agentProviderCliName(provider: AgentProvider): string {
  return NAMES[provider].cli;
}

/** An unknown provider is named by its id in words: "open-hands" is "Open Hands". */
export function providerDisplayName(reference: AgentProviderRef): string {
  if (isKnownAgentProvider(reference)) return agentProviderName(reference);
  const words = reference.split(/[._:-]+/).filter((word) => word !== '');
  return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(' ');
}

/** The reference itself when this client does not know the provider. */
export function foreignProvider(reference: AgentProviderRef): AgentProviderRef | undefined {
  return isKnownAgentProvider(reference) ? undefined : reference;
}

export function defaultProviderModel(provider: AgentProvider): string {
  return DESCRIPTORS[provider].defaultModel;
}

export function providerForLegacyModel(model: string): AgentProvider {
  const owner = AGENT_PROVIDER_DESCRIPTORS.find(
    ({ legacyModelPrefix }) => legacyModelPrefix !== null && model.startsWith(legacyModelPrefix),
  );
  return owner?.id ?? 'codex';
}
