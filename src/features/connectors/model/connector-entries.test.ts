/*
 * Checks which rows connectorEntries makes from what is known about a server, and what they say in
 * English. Each case starts from NOTHING, where the user may manage everything but all reads are
 * loading, and replaces the few reads it is about. The helper shown writes each entry as one line,
 * so order, status and summary are compared together; the status label is not.
 */
import { expect, test } from 'vitest';
import type { MessagingConnection } from '#/contracts/hosts/messaging-connectors';
import { textFor } from '#/i18n/text-bundle';
import { connectorEntries, type KnownConnectors } from './connector-entries';
import type { MobileConnectorId } from './connector-states';

/**
 * Works unless told otherwise: it is connected, and "mira" is the one agent that NOTHING knows.
 */
const connection = (workspaceName: string, members: Partial<MessagingConnection> = {}) => ({
  workspaceId: workspaceName,
  workspaceName,
  state: 'connected',
  enabled: true,
  orchestratorAgentId: 'mira',
  missingScopes: [],
  retryAt: null,
  ...members,
});

const ready = <Status>(data: Status) => ({ data, state: 'ready' as const });
const LOADING = { data: undefined, state: 'loading' as const };
const FAILED = { data: undefined, state: 'failed' as const };

const NOTHING: KnownConnectors = {
  canManage: () => true,
  agents: [{ id: 'mira' }],
  reads: {
    slack: LOADING,
    discord: LOADING,
    telegram: LOADING,
    github: LOADING,
    onepassword: LOADING,
    bitwarden: LOADING,
  },
};

/**
 * The given reads replace those of NOTHING one by one; the others go on loading and give no line.
 */
const shown = (reads: Partial<KnownConnectors['reads']>, canManage = NOTHING.canManage) =>
  connectorEntries({ ...NOTHING, canManage, reads: { ...NOTHING.reads, ...reads } }, textFor('en'))
    .map(({ id, status, summary }) => `${id} ${status}: ${summary}`)
    .join('\n');

const messenger = (...connections: MessagingConnection[]) => ready({ connections });
/**
 * No agent chosen and an agent that no longer exists come to the same: orchestrators finds null
 * for both.
 */
const silent = { orchestratorAgentId: null };
const deleted = { orchestratorAgentId: 'gone' };

// In the case of three chats, only "b" has an agent that exists, but Telegram shares it among all,
// so none needs attention. "frozen" is in no table of states and therefore counts as attention,
// for one chat of the two.
test.each<[string, Partial<KnownConnectors['reads']>, string]>([
  ['nothing is known', {}, ''],
  ['a first read has failed', { slack: FAILED }, 'slack unknown: Could not load this connector'],
  ['one works', { slack: messenger(connection('Pier')) }, 'slack connected: Connected to Pier'],
  [
    'two work',
    { slack: messenger(connection('Pier'), connection('Quay', { state: 'paused' })) },
    'slack connected: 2 workspaces',
  ],
  [
    'the agent that answered is gone',
    { discord: messenger(connection('Pier', deleted)) },
    'discord attention: 1 Discord server needs attention',
  ],
  [
    'one agent answers in all chats',
    { telegram: messenger(connection('a', deleted), connection('b'), connection('c', silent)) },
    'telegram connected: 3 chats',
  ],
  [
    'a state that only newer servers know',
    { telegram: messenger(connection('a', { state: 'frozen' }), connection('b')) },
    'telegram attention: 1 chat needs attention',
  ],
])('%s', (_, reads, text) => {
  expect(shown(reads)).toBe(text);
});

// Bitwarden gets its line though its read is still loading, since permission is checked before
// data. The other four are left out.
test('a server that has 1Password alone says where Bitwarden is connected', () => {
  const onepassword = ready({ state: 'connected', loginCount: 2, vaultNames: [], error: null });
  const canManage = (id: MobileConnectorId) => id === 'onepassword';
  expect(shown({ onepassword }, canManage)).toBe(
    'onepassword connected: 2 logins\nbitwarden unavailable: Connect it in Dovik on the server’s computer',
  );
});
