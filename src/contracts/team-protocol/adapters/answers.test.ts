/*
 * Runs sample answers through the version 9 decoder and back through the version 8 encoder to show
 * that nothing is lost on the way. The fixtures are wire bodies, so agents are still called bots
 * in them, and a table pairs each with a call and a guard for the app's record. Further tables
 * cover which members are left out, what empty answers and errors become, and which message a
 * malformed answer gets. All cases after the first table use the same decoder through one short
 * name.
 */
import { expect, test } from 'vitest';
import { isAgentMemory } from '../../agents/agent-memory';
import { isAccountUsage, isAgentStatus } from '../../agents/agent-status';
import { isClientAgentSummary } from '../../agents/agent-summary';
import { isRoutine, isRoutineRun } from '../../automation/routines';
import { isAttachmentSummary } from '../../conversation/attachments';
import {
  isConversationPage,
  isConversationReadState,
  isConversationWithReadState,
} from '../../conversation/conversation-messages';
import { isQueuedMessageReceipt, isQueueSnapshot } from '../../conversation/queue-deliveries';
import { isSidebarLayoutSnapshot } from '../../conversation/sidebar-layout';
import { samplePage } from '../../conversation/testing/sample-events';
import { isTeamPresenceSnapshot } from '../../hosts/team-realtime-events';
import { isClientAgentModelOption } from '../../providers/agent-models';
import { listOf } from '../../values/record-guard';
import { isDynamicRecord } from '../../values/runtime-values';
import * as v1 from '../v1/testing/sample-records';
import { encodeTeamProtocolV8WebRtcHttpResponse } from './v8-webrtc';
import { decodeTeamProtocolV9WebRtcHttpResponse } from './v9-webrtc';
import { toWireAgentKeys } from './wire-agent-keys';

/** What a host says to a phone that understands everything. */
const EVERYTHING = {
  preserveSemanticTags: true,
  historyExtent: true,
  uiBlocks: 'v2',
  subagents: true,
  promptMultiSelect: true,
} as const;

// Answers of a version 9 host: those of version 1 with the members that came since.

const agent = {
  ...v1.bot,
  provider: 'provider-of-tomorrow',
  model: 'claude-x[1m],effort=high',
  sessionSettingOverrides: { claude: { theme: 'dark' } },
  sessionSettingResets: ['codex'],
  access: 'workspace',
  additionalFolders: ['/srv/data'],
  excludedFolders: ['/srv/data/old'],
  computerUse: false,
  allowAutomation: true,
  allowNewChat: false,
  quickAcknowledgement: true,
  ownBrowserSession: true,
  browserProfileId: 'a'.repeat(32),
  fastMode: true,
  busyMessageMode: 'steer',
  taskLimit: 4,
  providerAccountId: 'default',
  hiddenAt: null,
  backupModels: { automatic: true, order: [{ provider: 'claude', model: 'claude-x' }] },
  usageLimitReturn: { provider: 'grok', model: 'x', reasoningEffort: 'low', cause: 'usage' },
  pendingRuntime: { provider: 'grok', model: 'x', reasoningEffort: 'low' },
};
/**
 * The provider id is one that no list of known providers would hold. It has to survive the
 * decoder, the guard and the encoder, together with every optional member beside it.
 */
const status = {
  ...v1.agentStatus,
  providers: [
    {
      id: 'provider-of-tomorrow',
      state: 'available',
      displayName: 'Tomorrow',
      version: null,
      message: null,
      email: null,
      connectionState: 'connecting',
      signInPending: true,
      checkError: null,
      cliSource: 'managed',
      off: false,
      restartPending: true,
      apiKeyInUse: true,
      lastError: 'No.',
      lastErrorAt: 1_772_000_000,
      accounts: [{ id: 'default', label: null, email: null, state: 'connected', message: null }],
    },
  ],
};
/**
 * 120 percent is on purpose above 100: a window that is overdrawn must come through unchanged,
 * neither cut to 100 nor refused.
 */
const usageWindow = { usedPercent: 120, windowDurationMins: null, resetsAt: null };
/**
 * sharedQuotaWith names a known provider here and is kept. The table of optional members below
 * sends 'tomorrow' in its place and expects it to be dropped.
 */
const usage = {
  limits: [
    {
      ...v1.usage.limits[0],
      accountId: 'a0000000000000001',
      tertiary: usageWindow,
      groups: [{ name: 'Large', models: ['x'], primary: usageWindow, secondary: null }],
      sharedQuotaWith: 'codex',
    },
  ],
};
/**
 * Spreading the sample's trigger first keeps its other members, so only the schedule is replaced
 * by one that runs once.
 */
const routine = {
  ...v1.routine,
  limitPolicy: 'wait',
  missedPolicy: 'run-once',
  trigger: { ...v1.routine.trigger, schedule: { kind: 'once', date: '2026-03-02', time: '09:30' } },
};
const run = { ...v1.routineRun, source: 'webhook', missed: { count: 3, until: null } };
const memory = { ...v1.memory, text: 'Releases on Monday' };
/**
 * The marks stand on each delivery, the hold on the queue itself. Both must return with the
 * snapshot and with the answer to a queue edit, which the table below sends with this same body.
 */
const queue = {
  ...v1.queue,
  deliveries: v1.queue.deliveries.map((delivery) => ({
    ...delivery,
    editing: true,
    expectsReply: false,
    steerFallback: 'steer-failed',
  })),
  hold: { reason: 'channel-task', channelId: 'channel-1', channelName: 'Launch', botId: 'bot-1' },
};
const layout = {
  ...v1.sidebarLayout,
  order: ['people', 'section-1', 'unassigned'],
};
/**
 * recipientBotId is the wire's name. The guard runs on the decoded receipt, so this row also shows
 * that keys inside a list are changed.
 */
const receipt = {
  messageId: 'message-1',
  deliveries: [{ id: 'delivery-1', recipientBotId: 'bot-1', status: 'queued', position: 1 }],
};
/** A mark that does not hold is not sent. */
const samplePageText = JSON.stringify(samplePage).replaceAll(
  '"multiSelect":false',
  '"multiSelect":true',
);
/**
 * The sample page is a record of the app, so its keys are turned into those of the wire first.
 * Going through JSON text gives a separate copy, which leaves the shared sample as it is. pageInfo
 * replaces that of the sample as a whole.
 */
const page = {
  ...(toWireAgentKeys(JSON.parse(samplePageText)) as object),
  pageInfo: {
    hasOlder: true,
    olderCursor: 'older-1',
    olderCount: 12,
    oldestAt: v1.memory.createdAt,
  },
};
/**
 * The brackets in the id have to come through as plain text, and the empty description must not
 * count as missing.
 */
const model = {
  provider: 'provider-of-tomorrow',
  id: 'x[1m]',
  name: 'X',
  description: '',
  defaultReasoningEffort: 'medium',
  supportedReasoningEfforts: ['medium'],
  reasoningEffortConfigurable: false,
  fastServiceTier: 'priority',
};

/**
 * A plain boolean result lets guards for different types, and Array.isArray, stand in one list.
 */
type Guard = (value: unknown) => boolean;
/**
 * A call is the method and the path with one space between them, and a query stays part of the
 * path. Where the guard is only isDynamicRecord or Array.isArray it proves little, and the
 * comparison after the way back carries the row.
 */
const answers: [call: string, wire: unknown, guard: Guard][] = [
  ['GET /v1/agents', [agent], listOf(isClientAgentSummary)],
  ['POST /v1/agents', agent, isClientAgentSummary],
  ['PATCH /v1/agents/bot-1', agent, isClientAgentSummary],
  ['PUT /v1/agents/bot-1/avatar', agent, isClientAgentSummary],
  ['DELETE /v1/agents/bot-1/avatar', agent, isClientAgentSummary],
  ['GET /v1/agents/status', status, isAgentStatus],
  ['GET /v1/agents/usage', usage, isAccountUsage],
  ['GET /v1/agents/bot-1/usage?model=x', usage, isAccountUsage],
  ['GET /v1/agents/models', [model], listOf(isClientAgentModelOption)],
  ['GET /v1/agents/conversation-reads', { agentId: v1.readState }, isDynamicRecord],
  ['GET /v1/sidebar-layout', layout, isSidebarLayoutSnapshot],
  ['POST /v1/sidebar-layout/actions', layout, isSidebarLayoutSnapshot],
  ['GET /v1/agents/bot-1/conversation', v1.snapshot, isConversationWithReadState],
  ['GET /v1/agents/bot-1/conversation-page?limit=50', page, isConversationPage],
  ['POST /v1/agents/bot-1/conversation/read', v1.readState, isConversationReadState],
  ['POST /v1/agents/bot-1/conversation/unread', v1.readState, isConversationReadState],
  ['POST /v1/agents/bot-1/messages', receipt, isQueuedMessageReceipt],
  ['GET /v1/agents/bot-1/queue', queue, isQueueSnapshot],
  ['POST /v1/agents/bot-1/queue/edit', queue, isQueueSnapshot],
  ['GET /v1/agents/bot-1/memories', [memory], listOf(isAgentMemory)],
  ['PATCH /v1/agents/bot-1/memories/memory-1', memory, isAgentMemory],
  ['GET /v1/agents/bot-1/routines', [routine], listOf(isRoutine)],
  ['POST /v1/agents/bot-1/routines/routine-1/test', run, isRoutineRun],
  ['GET /v1/agents/bot-1/routines/routine-1/runs?limit=5', [run], listOf(isRoutineRun)],
  ['GET /v1/agents/bot-1/skills', { skills: [{ anything: 'new' }] }, isDynamicRecord],
  ['GET /v1/agents/bot-1/analytics?startDate=2026-03-01', v1.agentReport, isDynamicRecord],
  ['GET /v1/analytics', v1.hostReport, isDynamicRecord],
  [
    'POST /v1/agents/profile/save',
    { agent: { ...agent, provider: 'pi' }, layout },
    isDynamicRecord,
  ],
  ['GET /v1/browser/display', { tabs: [v1.browserTab], activeTabId: 'tab-1' }, isDynamicRecord],
  ['POST /v1/attachments?name=a', v1.attachment, isAttachmentSummary],
  ['GET /v1/team/presence', v1.presence, isTeamPresenceSnapshot],
  ['GET /v1/browser/tabs', [v1.browserTab], Array.isArray],
  [
    'GET /v1/messages/search?q=plan',
    { results: [{ botId: 'bot-1', message: v1.message }], total: 1, nextCursor: null },
    isDynamicRecord,
  ],
];

test.each(answers)(
  'the answer to %s becomes a record of the app and goes back',
  (call, wire, guard) => {
    const [method = '', path = ''] = call.split(' ');
    // Each row is read with status 200, whatever status a host would give for that call, since the
    // success codecs apply to everything below 400.
    const current = decodeTeamProtocolV9WebRtcHttpResponse(method, path, 200, wire);
    expect(guard(current)).toBe(true);
    // The decoder is that of version 9 and the encoder that of version 8, so a row passes only if
    // both agree on the wire form. Without EVERYTHING the encoder would leave out the members of
    // features that have to be asked for, and the comparison would fail.
    expect(encodeTeamProtocolV8WebRtcHttpResponse(method, path, 200, current, EVERYTHING)).toEqual(
      wire,
    );
  },
);

/**
 * Has to stay above the tables below, one of which calls it while the module loads.
 */
const decode = decodeTeamProtocolV9WebRtcHttpResponse;

test('a duplicated agent comes with the layout in which it stands', () => {
  const path = '/v1/agents/bot-1/duplicate';
  // bot becomes agent on the way in and bot again on the way out, while more is dropped by the
  // decoder and so cannot return.
  const current = decode('POST', path, 201, { bot: agent, layout, more: 1 });
  expect(current).toMatchObject({ agent: { id: 'bot-1' }, layout });
  expect(encodeTeamProtocolV8WebRtcHttpResponse('POST', path, 201, current)).toEqual({
    bot: agent,
    layout,
  });
});

test('members that this client does not know are left behind at every level', () => {
  const path = '/v1/agents/bot-1/conversation-page';
  // The expected value is decoded too, so the test says only that the additions make no
  // difference, and it needs no second copy of the page.
  expect(decode('GET', path, 200, v1.withMore(v1.page))).toEqual(decode('GET', path, 200, v1.page));
});

/**
 * Both members are taken out so that the expected agent lacks them. The first row below then sends
 * marketplaceSource as null and an access of 'tomorrow', and neither may appear in the result. It
 * also shows that an agent without workspacePath is accepted.
 */
const { workspacePath: _path, marketplaceSource: _source, ...agentForMembers } = v1.bot;

/**
 * The third value is what remains. In the queue row the whole hold goes because its reason is
 * unknown, and botId becomes agentId. The conversation row takes its frame from the decoder itself
 * and replaces only the messages, so that the lost trace is the one difference being tested.
 */
const OPTIONAL_MEMBERS_OF_TOMORROW: [path: string, wire: object, left: object][] = [
  [
    '/v1/agents',
    [{ ...agentForMembers, access: 'tomorrow', marketplaceSource: null }],
    [agentForMembers],
  ],
  [
    '/v1/agents/usage',
    { limits: [{ id: 'x', primary: null, secondary: null, sharedQuotaWith: 'tomorrow' }] },
    { limits: [{ id: 'x', primary: null, secondary: null }] },
  ],
  [
    '/v1/agents/bot-1/queue',
    { botId: 'bot-1', deliveries: [], hold: { reason: 'full-moon' } },
    { agentId: 'bot-1', deliveries: [] },
  ],
  [
    '/v1/agents/bot-1/conversation',
    { ...v1.snapshot, messages: [{ ...v1.snapshot.messages[1], trace: { kind: 'new' } }] },
    {
      ...(decode('GET', '/v1/agents/b/conversation', 200, v1.snapshot) as object),
      messages: [v1.snapshot.messages[1]],
    },
  ],
];
test.each(OPTIONAL_MEMBERS_OF_TOMORROW)(
  'an optional member of %s that this client cannot read does not hide the rest',
  (path, wire, left) => expect(decode('GET', path, 200, wire)).toEqual(left),
);

// Calls whose answer says nothing give an empty record, whatever the body was: { done: true },
// null or a text. With 204 the body is not looked at, even on a route that otherwise needs a list.
// An error keeps its text alone, so 'new_code' is dropped, and the messages beside a 404 are never
// read, though their plan of 1 is malformed. The viewer state passes through untouched.
test.each([
  ['POST /v1/agents/bot-1/interrupt', 200, { done: true }, {}],
  ['POST /v1/browser-secrets/respond', 200, null, {}],
  ['DELETE /v1/agents/bot-1/memories/memory-1', 200, 'gone', {}],
  ['GET /v1/agents', 204, 'not read', {}],
  ['GET /v1/browser/tabs', 200, [{ id: 'tab-1', title: null }], [{ id: 'tab-1', title: null }]],
  ['GET /v1/agents', 500, { error: 'No.', code: 'new_code', more: 1 }, { error: 'No.' }],
  ['GET /v1/analytics', 403, { error: 'No.' }, { error: 'No.' }],
  [
    'GET /v1/agents/bot-1/conversation',
    404,
    { error: 'No.', messages: [{ plan: 1 }] },
    { error: 'No.' },
  ],
  ['GET /v1/remote-screen/sessions/a-1/viewer-state', 200, { any: ['thing'] }, { any: ['thing'] }],
])('%s with status %i and %j gives %j', (call, status, body, current) => {
  const [method = '', path = ''] = call.split(' ');
  expect(decode(method, path, status, body)).toEqual(current);
});

// Unlike an optional member with a value from a later version, these are refused outright: an
// unknown route, a record in place of a list, an error without its text, or a known mark of the
// wrong type, such as 'yes' for editing. The messages name v8 although the version 9 decoder is
// called.
test.each([
  ['GET /v1/elsewhere', 200, {}, 'Invalid Team protocol v8 HTTP response.'],
  ['GET /v1/agents', 200, {}, 'Invalid Team protocol v8 HTTP response.'],
  ['GET /v1/agents', 500, { code: 'x' }, 'Invalid Team protocol v8 HTTP error response.'],
  [
    'GET /v1/agents/bot-1/queue',
    200,
    { botId: 'bot-1', deliveries: [{ ...queue.deliveries[0], editing: 'yes' }] },
    'Invalid queue edit mark.',
  ],
  [
    'GET /v1/agents/bot-1/conversation',
    200,
    { ...v1.snapshot, messages: [{ ...v1.message, plan: {} }] },
    'Invalid conversation plan.',
  ],
  ['POST /v1/agents/profile/save', 200, null, 'Invalid profile v8 response.'],
])('%s with status %i refuses a malformed answer', (call, status, body, failure) => {
  const [method = '', path = ''] = call.split(' ');
  // The call is wrapped in a function so that expect can catch the error. A text given to toThrow
  // has to be contained in the message.
  expect(() => decode(method, path, status, body)).toThrow(failure);
});

test('a host may name many more capabilities than version 1 allowed', () => {
  // 200 names are sent and all of them are expected back, in the same order, so a list that was
  // cut short would fail as well as one that was refused.
  const support = {
    appVersion: '4.2.0',
    protocol: { minimum: 1, maximum: 9 },
    capabilities: Array.from({ length: 200 }, (_, index) => `feature-${index}`),
  };
  const read = decode('GET', '/v1/compatibility', 200, { ...support, more: 1 });
  expect(read).toEqual(support);
  // The decoder is given its own result, which has to come out unchanged: reading this answer
  // twice does no harm.
  expect(decode('GET', '/v1/compatibility', 200, read)).toEqual(support);
});
