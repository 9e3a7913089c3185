/*
 * Builds filled-in sample data that the compiler checks against the contracts: one message, one
 * page and a list of events. Small fragments such as the turn, the question and the approval come
 * first and are then spread or referenced in the larger samples, so the same ids run through them.
 * The message goes into a snapshot, the snapshot into the page, and both into a map of events by
 * type, which the last line turns into a list. Nested objects are shared between samples rather
 * than copied, so a test that changes one in place changes it for the others too.
 */
import type { AgentEvent, AgentEventType } from '../agent-events';
import type { ConversationMessage, ConversationPage } from '../conversation-messages';

// For tests and measurements: a message with every member, and one event of every type.

const at = '2026-03-01T08:00:00.000Z';
/**
 * Spread into the approval, the takeover, the delta and the turn events, so that they all speak of
 * one turn. The message sample repeats 'turn-1' as its own turnId, which has to be kept equal by
 * hand.
 */
const turn = { agentId: 'mira', threadId: 'thread-1', turnId: 'turn-1' };
/**
 * Appears in the message's questionPrompt, in the prompt event and among the pending prompts of
 * the runtime snapshot, with request id 7 each time. Its id 'branch' is the key under which the
 * message stores the answer, and that answer, 'main', is the label of its option.
 */
const question = {
  id: 'branch',
  header: 'Branch',
  question: 'Which branch should I release?',
  isSecret: false,
  multiSelect: false,
  options: [{ label: 'main', description: 'The tested one' }],
};

/**
 * Required makes the compiler ask for each top-level member, so a new optional member of
 * ConversationMessage has to be added here too. It does not reach into nested objects: only the
 * second plan step has activeText. Some nested values depend on each other. The form shows 'date'
 * when 'kind' equals 'Minor', and the response picks 'Minor', so it holds a date as well. The
 * outcome text names that field by its label, 'Day', and the other, which has no label, by its id.
 * The astronaut emoji is a single visible sign made of several code points.
 */
export const sampleMessage: Required<ConversationMessage> = {
  id: '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44',
  text: 'The release notes are ready.',
  createdAt: at,
  author: 'assistant',
  status: 'completed',
  turnId: 'turn-1',
  itemType: 'agentMessage',
  source: 'routine',
  senderAgentId: 'nora',
  senderMember: { id: 'member-1', name: 'Kim' },
  replyToMessageId: null,
  attachments: [
    {
      id: 'file-1',
      name: 'notes.md',
      size: 0,
      kind: 'file',
      mimeType: 'text/markdown',
      previewKind: 'text',
      previewUrl: null,
    },
  ],
  voiceRecording: {
    id: 'file-2',
    name: 'voice.m4a',
    size: 48_213,
    kind: 'file',
    mimeType: 'audio/mp4',
    previewKind: 'none',
    previewUrl: '/v1/attachments/file-2/preview',
  },
  delivery: { id: 'delivery-1', status: 'running', position: 1 },
  exchange: {
    direction: 'outgoing',
    messageId: 'message-2',
    senderAgentId: 'mira',
    recipientAgentIds: ['nora'],
    replyToMessageId: null,
    deliveries: [
      { id: 'delivery-2', recipientAgentId: 'nora', status: 'queued', position: null, error: null },
    ],
    expectsReply: false,
  },
  reaction: '❤️',
  reactions: [
    { emoji: '👩🏽‍🚀', actor: { kind: 'user' } },
    { emoji: '✅', actor: { kind: 'agent', agentId: 'nora' } },
  ],
  routine: { routineId: 'routine-1', runId: 'run-1', name: 'Morning report', scheduledFor: at },
  imageGeneration: {
    prompt: 'A lighthouse',
    resolution: '1024x1536',
    aspectRatio: 'portrait',
    error: 'The provider refused the prompt.',
  },
  questionPrompt: {
    requestId: 7,
    questions: [question],
    resolution: {
      status: 'answered',
      responses: {
        branch: { status: 'answered', answers: ['main'] },
        token: { status: 'skipped' },
      },
    },
  },
  plan: {
    explanation: null,
    steps: [
      { id: '0', text: 'Collect the changes', status: 'completed' },
      { id: '1', text: 'Write the notes', activeText: 'Writing the notes', status: 'inProgress' },
    ],
  },
  subagents: [
    {
      id: 'subagent-1',
      title: 'Read the log',
      agentType: 'explorer',
      prompt: null,
      status: 'running',
      startedAt: at,
      endedAt: null,
      steps: [{ id: 'step-1', kind: 'command', text: 'git log --oneline' }],
      error: null,
      background: true,
    },
  ],
  memoryChanges: [
    { memoryId: 'memory-1', action: 'updated', text: 'Releases on Monday', previousText: 'Friday' },
  ],
  instructionsChange: { before: '', after: '# Releases' },
  uiBlock: {
    version: 1,
    blockId: 'block:1',
    spec: {
      type: 'form',
      title: 'Release',
      fields: [
        { id: 'kind', kind: 'segmented', options: ['Patch', 'Minor'], required: true },
        { id: 'date', kind: 'date', label: 'Day', showWhen: { field: 'kind', equals: ['Minor'] } },
      ],
    },
    state: {
      status: 'answered',
      response: { actionId: 'submit', values: { kind: 'Minor', date: '2026-03-02' } },
      respondedBy: { id: 'member-1', name: 'Kim' },
      respondedAt: at,
      outcome: 'kind: Minor, Day: 2026-03-02',
    },
  },
  trace: {
    startedAt: at,
    endedAt: null,
    steps: [
      { id: 'step-1', kind: 'tool', command: 'git tag', startedAt: at, endedAt: at, failed: true },
      { id: 'step-2', kind: 'message', recipientAgentIds: ['nora'], startedAt: at, endedAt: null },
    ],
    tokens: 12_000,
    costUsd: 0.25,
  },
};

/**
 * Has no type of its own and is checked where it is used: in the conversation event, in the task
 * conversation event and, spread, in the page. Its revision 12 is one below the 13 of the delta
 * and of the invalidation, so these read as the next change after it.
 */
const snapshot = {
  agentId: 'mira',
  threadId: 'thread-1',
  activeTurnId: null,
  revision: 12,
  messages: [sampleMessage],
};

/**
 * Required again asks for each top-level member. The reference is a shallow copy of the message
 * under the id 'message-0', which is also its key and is not among the page's messages. The unread
 * count of 1 fits the single message, and the first unread id is read from that message, so it
 * stays right when the id changes.
 */
export const samplePage: Required<ConversationPage> = {
  ...snapshot,
  references: { 'message-0': { ...sampleMessage, id: 'message-0' } },
  pageInfo: { hasOlder: true, olderCursor: 'older-1' },
  readState: { unreadCount: 1, firstUnreadMessageId: sampleMessage.id, throughMessageId: null },
};

/**
 * With "as const" the values keep their literal types, so 'high' stays 'high' instead of widening
 * to string and can fit a member that allows only certain words. The provider differs from the
 * 'claude' and 'codex' used in other events, so code that handles only those two meets an
 * unfamiliar name here.
 */
const agent = {
  id: 'mira',
  provider: 'provider-of-tomorrow',
  name: 'Mira',
  title: 'Release engineer',
  description: '',
  notifications: true,
  model: 'gpt-5',
  reasoningEffort: 'high',
  threadId: null,
  workspacePath: '/home/kim/agents/mira',
  preview: 'The release notes are ready.',
  updatedAt: at,
  avatarSeed: 'mira',
  avatarHue: null,
  avatarUrl: null,
} as const;

/**
 * "as const" keeps kind as the literal 'command'. The event 'agent-input-resolved' names the same
 * request id, 'approval-1', so it answers this approval. The runtime snapshot lists a copy with
 * truncated added.
 */
const approval = {
  ...turn,
  requestId: 'approval-1',
  kind: 'command',
  command: 'npm publish',
  cwd: '/home/kim/agents/mira',
  reason: null,
  grantRoot: null,
  permissions: null,
} as const;

/**
 * The requested and the resolved event and the runtime snapshot share this request id, and 'tab-1'
 * is also the active tab in 'browser-changed'.
 */
const takeover = { ...turn, requestId: 'takeover-1', tabId: 'tab-1' };
/**
 * Belongs to 'message-3', which the snapshot does not contain, and carries the revision after the
 * snapshot's. The task variant of the event is this same object with a taskId added.
 */
const delta = { ...turn, messageId: 'message-3', delta: '', createdAt: at, revision: 13 };
/**
 * The whole payload of events that only name an agent, such as 'memories-changed', and the base of
 * larger ones.
 */
const ofAgent = { agentId: 'mira' };
const ofChannel = { channelId: 'channel-1' };

/**
 * For each event type, Extract picks the member of the AgentEvent union with that type, and Omit
 * drops the type itself because the key already states it. A new type in the union therefore makes
 * the map below fail to compile until it has an entry.
 */
type EventsByType = { [Type in AgentEventType]: Omit<Extract<AgentEvent, { type: Type }>, 'type'> };

/**
 * One payload stands for each type, so other variants are not covered: 'turn-completed' appears
 * only as 'failed', for example. An event that has nothing but its type gets an empty object. The
 * sidebar layout has to keep the rule that the order names each section and both built-in ones
 * once: one section, 'work', plus 'people' and 'unassigned' make the three entries of its order.
 * In 'focus-changed' the threadKey stands outside and inside the focus with the same value.
 */
const members: EventsByType = {
  'channels-changed': { ...ofChannel, revision: 3 },
  status: { status: { phase: 'ready', providers: [] } },
  'usage-changed': { usage: { limits: [] } },
  'agents-changed': { agents: [agent] },
  'memories-changed': ofAgent,
  'routines-changed': ofAgent,
  'agent-session-settings-changed': ofAgent,
  'skills-changed': ofAgent,
  'routine-flows-changed': ofAgent,
  'workflows-changed': { workflowId: 'workflow-1' },
  'vault-changed': {},
  'browser-profiles-changed': {},
  'channel-memories-changed': ofChannel,
  'channel-routines-changed': ofChannel,
  'sidebar-layout-changed': {
    layout: {
      revision: 4,
      sections: [{ id: 'work', name: 'Work' }],
      order: ['people', 'work', 'unassigned'],
      agentAssignments: { mira: 'work' },
      agentOrder: ['mira'],
    },
  },
  'hidden-agents-changed': { agents: [{ agentId: 'nora' }] },
  'agent-notification-levels-changed': {
    server: null,
    agents: [{ agentId: 'mira', level: 'needs-me' }],
  },
  'agent-access-changed': { revision: 0 },
  conversation: { snapshot },
  'conversation-invalidated': { ...ofAgent, revision: 13 },
  'conversation-page': { page: samplePage },
  'conversation-delta': delta,
  'queue-invalidated': ofAgent,
  'queue-changed': {
    snapshot: {
      ...ofAgent,
      deliveries: [
        {
          id: 'delivery-1',
          messageId: 'message-1',
          recipientAgentId: 'mira',
          sender: {
            kind: 'routine',
            routineId: 'routine-1',
            runId: 'run-1',
            routineName: 'Morning report',
            scheduledFor: at,
          },
          text: 'Write the report.',
          attachments: [],
          replyToMessageId: null,
          status: 'queued',
          position: 1,
          turnId: null,
          error: null,
          createdAt: at,
          editing: false,
          expectsReply: true,
          steerFallback: 'provider-unsupported',
        },
      ],
      hold: {
        reason: 'channel-task',
        channelId: 'channel-1',
        channelName: 'Launch',
        agentId: 'mira',
      },
    },
  },
  'waits-changed': {
    snapshot: {
      ...ofAgent,
      waits: [
        {
          id: 'wait-1',
          agentId: 'mira',
          note: 'Until the build is done',
          requestMessageId: 'message-1',
          requestText: 'Tell me when it is built.',
          routineId: null,
          createdAt: at,
          wokenAt: null,
          wakeDeliveryId: null,
        },
      ],
    },
  },
  'checks-changed': {
    snapshot: {
      ...ofAgent,
      checks: [
        {
          id: 'check-1',
          agentId: 'mira',
          note: 'Look at the build',
          jobRef: null,
          attempt: 1,
          state: 'waiting',
          firstAt: at,
          dueAt: at,
          deliveredAt: null,
        },
      ],
    },
  },
  'records-changed': { ...ofAgent, recordType: 'invoice' },
  'focus-changed': {
    ...ofAgent,
    threadKey: 'main',
    focus: {
      threadKey: 'main',
      recordType: 'invoice',
      recordId: 'invoice-1',
      label: 'Invoice 1',
      setAt: at,
    },
  },
  'agent-tasks-changed': {
    snapshot: {
      ...ofAgent,
      tasks: [
        {
          id: 'task-1',
          agentId: 'mira',
          threadId: 'thread-2',
          origin: 'user',
          title: 'Sort the inbox',
          state: 'running',
          outcome: null,
          hold: null,
          activeTurnId: 'turn-2',
          progress: 'Reading',
          error: null,
          queuedMessages: [],
          createdAt: at,
          updatedAt: at,
          closedAt: null,
        },
      ],
      limit: 2,
    },
  },
  'agent-task-conversation': { taskId: 'task-1', snapshot },
  'agent-task-conversation-delta': { ...delta, taskId: 'task-1' },
  'turn-progress': { ...turn, detail: 'Reading the log' },
  'turn-started': { ...turn, origin: 'routine', quiet: true, continues: true },
  'turn-completed': { ...turn, status: 'failed' },
  prompt: { ...turn, requestId: 7, questions: [question] },
  'agent-input-resolved': { ...ofAgent, kind: 'approval', requestId: 'approval-1' },
  'browser-takeover-requested': { request: takeover },
  'browser-takeover-resolved': { ...ofAgent, requestId: 'takeover-1' },
  approval: { approval },
  'runtime-snapshot': {
    snapshot: {
      agents: [],
      activeTurns: [turn],
      work: [],
      latestMessages: [],
      attentionComplete: true,
      pendingPrompts: [{ ...turn, requestId: 7, questions: [question] }],
      pendingApprovals: [{ ...approval, truncated: false }],
      pendingBrowserTakeovers: [takeover],
      failedTurns: [],
      usageLimits: [{ ...ofAgent, resetsAt: null }],
      usageLimitedModels: [{ provider: 'claude', model: 'claude-x', providerAccountId: 'default' }],
    },
  },
  'browser-changed': { tabs: [{ id: 'tab-1', title: 'News' }], activeTabId: 'tab-1' },
  'browser-control-changed': { state: { enabled: true } },
  'browser-user-control-changed': { tabIds: ['tab-1'] },
  'browser-page-state-changed': {
    tabs: [{ tabId: 'tab-1', canGoBack: true, canGoForward: false }],
  },
  error: { code: 'provider-error', message: 'Try again.', provider: 'codex', model: 'gpt-5' },
  'usage-limit-reached': { ...ofAgent, provider: 'claude', resetsAt: null, agentCount: 2 },
};

/**
 * Puts the key back as the type, so the entry 'vault-changed' with its empty payload becomes {
 * type: 'vault-changed' }. The list follows the order in which the map is written. Object.entries
 * gives keys as plain strings, so the elements are not typed as AgentEvent. Only the outer object
 * of each event is new; the nested ones are still those of the samples above.
 */
export const sampleEvents = Object.entries(members).map(([type, event]) => ({ type, ...event }));
