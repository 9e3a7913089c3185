/*
 * Feeds prepared bad answers to real actions over one live connection and compares what comes out.
 * Each case names the path to spoil, the answers in order, the call, and either the error text or
 * the cleaned value that must remain. After each case the connection must still be the same one,
 * so a bad answer costs a single call and not the link.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { linkPhone } from '../../../../dev/linked-phone';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';
import { HOSTS } from '../../../../dev/sample/hosts';
import type { HostActions } from '../testing/sample-calls/sample-call';
import { plainRequestContext } from '../testing/sample-request-context';
import { createHostRequestActions } from './host-request-actions';

// What a server that is broken, or means harm, can answer over a real connection.

const { hostId } = HOSTS.studio;

/**
 * Platform, connection and actions are shared by all cases, which is why a case must leave the
 * link intact for the next.
 */
let platform: DevelopmentPlatform;
let manager: ConnectionManager;
/**
 * Only the actions that createHostRequestActions makes; those of workflows and the browser are not
 * available to the cases.
 */
let actions: Pick<HostActions, keyof ReturnType<typeof createHostRequestActions>['actions']>;

beforeAll(async () => {
  platform = await startPlatform({});
  manager = await linkPhone(platform.accountOrigin, [hostId]);
  actions = createHostRequestActions(plainRequestContext(manager, [hostId])).actions;
});

afterAll(async () => {
  manager.disposeAll();
  await platform.close();
});

/**
 * A well-formed memory, so that a case about cursors can't fail over the entries.
 */
const memory = (id: string) => ({
  id,
  agentId: 'mira',
  text: 'Likes tea',
  origin: 'manual',
  sourceTurnId: null,
  createdAt: '1',
  updatedAt: '1',
});
/**
 * Complete but for the provider, which is the one thing a case varies.
 */
const model = (provider: string) => ({
  provider,
  id: 'tea-1',
  name: 'Tea',
  description: '',
  supportedReasoningEfforts: [],
  defaultReasoningEffort: 'low',
});

/** The app shows what is called like this from where it says. */
const PHONE_FILE = {
  id: 'mobile-draft-attachment-1',
  name: 'a.png',
  size: 1,
  kind: 'image',
  mimeType: 'image/png',
  previewKind: 'image',
  previewUrl: 'file:///data/private.png',
};
/**
 * A message whose attachment claims a file on the phone as its preview.
 */
const message = {
  id: 'm1',
  turnId: 't1',
  author: 'assistant',
  text: '',
  createdAt: '2027-01-01T00:00:00.000Z',
  status: 'completed',
  attachments: [PHONE_FILE],
};
/**
 * The same attachment in a queued delivery, which reaches the app by another route and decoder.
 */
const delivery = {
  id: 'd1',
  messageId: 'm1',
  recipientBotId: 'mira',
  sender: { kind: 'user' },
  text: '',
  attachments: [PHONE_FILE],
  replyToMessageId: null,
  status: 'queued',
  position: 1,
  turnId: null,
  error: null,
  createdAt: '2027-01-01T00:00:00.000Z',
};

/**
 * One row of the table. The answers are used up in order, one for each request to the path.
 */
type Case = {
  path: string;
  answers: unknown[];
  call(a: typeof actions): Promise<unknown>;
  /** The text of the failure, or what is left of the answer. */
  outcome: unknown;
};

/**
 * What both memory cases share; they differ only in the answers they add.
 */
const MEMORIES = {
  path: '/v1/agent-memories/page',
  call: (a: typeof actions) => a.loadAgentMemories('mira', hostId),
  outcome: 'The host returned an invalid memory cursor.',
};
/**
 * The id serves as memory id and as cursor, so page('m1') twice is a server that points back to
 * where the reader already is.
 */
const page = (id: string) => ({ memories: [memory(id)], nextCursor: id });

const CASES: Record<string, Case> = {
  'a cursor that comes round again': { ...MEMORIES, answers: [page('m1'), page('m1')] },
  'memory pages that never end': {
    ...MEMORIES,
    answers: Array.from({ length: 100 }, (_, index) => page(`m${1000 + index}`)),
  },
  'the queue of another agent': {
    path: '/v1/agents/mira/queue',
    // The oldest routes call an agent a bot.
    answers: [{ botId: 'bruno', deliveries: [] }],
    // The route asks for mira and the answer is about bruno. It has to be refused, or one agent's
    // queue would show under another.
    call: (a) => a.loadQueue('mira', hostId),
    outcome: 'The host returned an invalid queue.',
  },
  'a file of the phone as that of a waiting message': {
    path: '/v1/agents/mira/queue',
    answers: [{ botId: 'mira', deliveries: [delivery] }],
    // The message itself is kept; only the preview address is taken away.
    call: async (a) => (await a.loadQueue('mira', hostId)).deliveries[0]?.attachments,
    outcome: [{ ...PHONE_FILE, previewUrl: null }],
  },
  'a file of the phone as that of a thread': {
    path: '/v1/agent-tasks/read',
    answers: [
      { agentId: 'mira', threadId: 't1', activeTurnId: null, revision: 1, messages: [message] },
    ],
    // The same rule for a thread: the file address becomes null and the other fields stay as sent.
    call: async (a) =>
      (await a.loadAgentTaskConversation({ agentId: 'mira', taskId: 'k1' }, hostId)).messages[0]
        ?.attachments,
    outcome: [{ ...PHONE_FILE, previewUrl: null }],
  },
  'models of a provider that nobody knows': {
    path: '/v1/agents/models',
    answers: [[model('nordlicht')]],
    // An unknown provider is no failure: its models are dropped, which here leaves an empty list.
    call: (a) => a.loadAgentModels(hostId),
    outcome: [],
  },
  'too many files': {
    path: '/v1/conversation-files/search',
    answers: [{ results: Array.from({ length: 101 }, () => ({})), nextCursor: null }],
    // The failure is about the list as a whole and not about one of its 101 empty entries.
    call: (a) => a.searchFiles('a', hostId),
    outcome: 'Invalid list.',
  },
  'the storage of the whole server for that of an agent': {
    path: '/v1/storage/usage',
    answers: [
      {
        scope: 'host',
        agentId: null,
        conversationId: null,
        scannedAt: '2027-01-01T00:00:00.000Z',
        freeBytes: null,
        breakdown: [],
        agents: [],
        conversations: [],
        files: [],
        truncated: false,
      },
    ],
    // The answer is well formed but has scope 'host' and no agent id, so it is held against what
    // was asked.
    call: (a) => a.loadAgentStorage('mira', hostId),
    outcome: 'Storage response does not match the request.',
  },
  'rights on an agent that is called like what every object has': {
    path: '/v1/agent-access',
    answers: [{ revision: 1, mine: JSON.parse('{"__proto__":"manage"}') }],
    // JSON.parse makes "__proto__" an ordinary own key, where an object literal would set the
    // prototype. Object.entries lists own keys only, so the expected pair shows that the entry
    // survived as plain data.
    call: async (a) => Object.entries((await a.loadServerRoles(hostId)).mine),
    outcome: [['__proto__', 'manage']],
  },
};

test.each(Object.entries(CASES))('%s', async (_, { path, answers, call, outcome }) => {
  // All answers are lined up before the call, because one call may send several requests; the
  // memory case above has 100 pages ready.
  for (const body of answers) {
    platform.switches.spoilNextRequest({ hostId, path, kind: 'answer', body });
  }
  // Taken before the call, so that a link that dropped and came back shows by a later start.
  const { since } = manager.status(hostId);
  // A failure becomes its message, so one comparison serves the cases that throw and those that
  // give a value.
  expect(await call(actions).catch((error: Error) => error.message)).toEqual(outcome);
  expect(manager.status(hostId)).toMatchObject({ phase: 'online', since });
});
