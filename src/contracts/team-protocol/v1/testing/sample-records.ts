// Full records as a host sends them, for the tests: every optional member is there, and the members
// stand in the order in which version 1 writes them.

const createdAt = '2026-03-01T09:30:00.000Z';
/**
 * The same instant as createdAt, as 11:30 at two hours ahead is 09:30 UTC, but spelled with an
 * offset and without milliseconds. Records that hold both carry two forms of a timestamp.
 */
const updatedAt = '2026-03-01T11:30:00+02:00';

export const bot = {
  id: 'bot-1',
  provider: 'claude',
  name: 'Mira',
  title: 'Research',
  description: 'Reads papers.',
  notifications: true,
  model: 'claude-opus-4.1',
  reasoningEffort: 'high',
  threadId: 'thread-1',
  workspacePath: '/home/mira',
  preview: 'Done.',
  updatedAt: createdAt,
  avatarSeed: 'seed:1-a',
  avatarHue: 215,
  avatarUrl: null,
  marketplaceSource: {
    agentId: 'listing-1',
    versionId: 'version-1',
    version: 3,
    skillIds: ['skill-1'],
    routineIds: [],
  },
};

/**
 * message and deliveryEnd hold this very object, not a copy, so a test that changed it in place
 * would change those records too. The size has a fraction, which a check for whole numbers would
 * refuse.
 */
export const attachment = {
  id: 'file-1',
  name: 'plan.pdf',
  size: 20480.5,
  kind: 'file',
  mimeType: 'application/pdf',
  previewKind: 'pdf',
  previewUrl: 'vosel-bot-visual://preview/1',
};

export const promptQuestion = {
  id: 'question-1',
  header: 'Colour',
  question: 'Which colour?',
  isSecret: false,
  options: [{ label: 'Blue', description: 'Like the sky.' }],
};

/**
 * The responses map question ids to results, one answered and one skipped, the latter without
 * answers. requestId is a number here and a text in takeover; isV1RequestId accepts either.
 */
export const message = {
  id: 'message-1',
  turnId: 'turn-1',
  author: 'assistant',
  text: 'Here is the plan.',
  createdAt,
  status: 'completed',
  itemType: 'agentMessage',
  source: 'routine',
  senderBotId: 'bot-2',
  replyToMessageId: null,
  attachments: [attachment],
  imageGeneration: { prompt: 'A fox', resolution: '1024x1024', aspectRatio: 'square', error: '' },
  delivery: { id: 'delivery-1', status: 'queued', position: 1 },
  exchange: {
    direction: 'outgoing',
    messageId: 'message-1',
    senderBotId: 'bot-1',
    recipientBotIds: ['bot-2'],
    replyToMessageId: 'message-0',
    deliveries: [
      { id: 'delivery-2', recipientBotId: 'bot-2', status: 'running', position: null, error: null },
    ],
  },
  reaction: '👍',
  reactions: [
    { emoji: '👍', actor: { kind: 'user' } },
    { emoji: '🎉', actor: { kind: 'bot', botId: 'bot-2' } },
  ],
  routine: {
    routineId: 'routine-1',
    runId: 'run-1',
    name: 'Morning report',
    scheduledFor: createdAt,
  },
  questionPrompt: {
    requestId: 7,
    questions: [promptQuestion],
    resolution: {
      status: 'answered',
      responses: {
        'question-1': { status: 'answered', answers: ['Blue'] },
        'question-2': { status: 'skipped' },
      },
    },
  },
};

export const readState = {
  unreadCount: 2,
  firstUnreadMessageId: 'message-1',
  throughMessageId: null,
};

/**
 * The second message has just five members and an empty text, so the list holds a sparse record
 * beside the full one.
 */
export const snapshot = {
  botId: 'bot-1',
  threadId: 'thread-1',
  activeTurnId: null,
  revision: 12,
  messages: [message, { id: 'm', author: 'user', text: '', createdAt, status: 'completed' }],
};

/**
 * The spread stands first to keep the members of snapshot ahead of the page's own. It is shallow:
 * page and snapshot share one messages array.
 */
export const page = {
  ...snapshot,
  references: { 'message-0': message },
  pageInfo: { hasOlder: true, olderCursor: 'cursor' },
  readState,
};

/**
 * The order mixes a section id with bot ids and names bot-2 twice, so a check that refused
 * duplicates would fail on it.
 */
export const sidebarLayout = {
  revision: 4,
  sections: [{ id: 'section-1', name: 'Work' }],
  order: ['section-1', 'bot-2', 'bot-2'],
  agentAssignments: { 'bot-1': 'section-1' },
  agentOrder: ['bot-1', 'bot-2'],
};

/**
 * The members that follow sender in a delivery. queue spreads them last, because an earlier spread
 * would move them ahead of sender.
 */
const deliveryEnd = {
  text: 'Go on.',
  attachments: [attachment],
  replyToMessageId: null,
  status: 'starting',
  position: null,
  turnId: 'turn-1',
  error: null,
  createdAt,
};
export const queue = {
  botId: 'bot-1',
  deliveries: [
    {
      id: 'delivery-1',
      messageId: 'message-1',
      recipientBotId: 'bot-1',
      sender: {
        kind: 'routine',
        routineId: 'routine-1',
        runId: 'run-1',
        routineName: 'Morning report',
        scheduledFor: createdAt,
      },
      ...deliveryEnd,
    },
    {
      id: 'delivery-2',
      messageId: 'message-2',
      recipientBotId: 'bot-1',
      sender: { kind: 'bot', botId: 'bot-2' },
      ...deliveryEnd,
    },
  ],
};

export const member = {
  id: 'member-1',
  username: 'ada',
  email: 'ada@team.example',
  name: null,
  avatarUrl: 'https://team.example/ada.png',
  role: 'owner',
  createdAt,
  disabled: false,
};

export const presence = {
  serverId: null,
  members: [{ ...member, online: true, typingBotId: 'bot-1' }],
  updatedAt,
};

/**
 * The sequence is 0, which counts as false in JavaScript, so a check by truth rather than by type
 * would refuse this record.
 */
export const directMessage = {
  id: 'direct-1',
  threadId: 'direct-thread-1',
  senderMemberId: 'member-1',
  recipientMemberId: 'member-2',
  text: 'Hello',
  createdAt,
  sequence: 0,
};

/**
 * The title is empty and about:blank is no http address, so a check for non-empty text or for a
 * web address would refuse this tab.
 */
export const browserTab = {
  id: 'tab-1',
  title: '',
  url: 'about:blank',
  loading: false,
  ownerThreadId: 'thread-1',
  ownerBotId: null,
};

export const browserControl = {
  sessions: [
    {
      id: 'session-1',
      threadId: 'thread-1',
      turnId: 'turn-1',
      callId: 'call-1',
      tabId: null,
      action: 'list-tabs',
      phase: 'waiting',
      startedAt: createdAt,
    },
  ],
};

export const agentStatus = {
  phase: 'ready',
  cliVersion: '1.2.3',
  auth: { kind: 'claude', email: null },
  providers: [
    {
      id: 'codex',
      state: 'sign-in-required',
      version: null,
      message: 'Sign in.',
      email: null,
      connectionState: 'connecting',
      checkError: null,
    },
  ],
  capabilities: { chat: 'ready', browser: 'setup-required', computerUse: 'unavailable' },
  message: null,
  fullAccess: true,
};

/**
 * usedPercent and resetsAt have fractions, so integer checks would refuse them.
 */
export const usage = {
  limits: [
    {
      id: 'claude',
      primary: { usedPercent: 12.5, windowDurationMins: 300, resetsAt: 1_772_000_000.5 },
      secondary: null,
    },
  ],
};

/**
 * Spread right after requestId in takeover, approval and the pending prompt, which fixes the place
 * of the three ids in the written order.
 */
const turn = { botId: 'bot-1', threadId: 'thread-1', turnId: 'turn-1' };

export const takeover = { requestId: 'request-1', ...turn, tabId: 'tab-1' };

export const approval = {
  requestId: 9,
  ...turn,
  kind: 'permissions',
  command: 'npm test',
  cwd: '/home/mira',
  reason: null,
  grantRoot: null,
  permissions: { fileSystem: { read: ['/home'], write: [] }, network: true },
};

export const runtimeSnapshot = {
  bots: [
    {
      id: 'bot-1',
      name: 'Mira',
      notifications: true,
      preview: 'Done.',
      updatedAt: null,
      avatarSeed: 'seed',
      avatarHue: null,
      avatarUrl: null,
    },
  ],
  activeTurns: [turn],
  work: [
    { id: 'work-1', botId: 'bot-1', turnId: null, status: 'failed', text: 'Tests', error: 'Red.' },
  ],
  latestMessages: [{ botId: 'bot-1', id: 'message-1', text: 'Done.', createdAt }],
  attentionComplete: true,
  pendingPrompts: [{ requestId: 1, ...turn, questions: [promptQuestion] }],
  pendingApprovals: [{ ...approval, truncated: false }],
  pendingBrowserTakeovers: [takeover],
  failedTurns: [{ botId: 'bot-1', turnId: 'turn-0' }],
};

/**
 * The name days occurs twice, for a record and for the list inside it. withMore adds nothing to
 * that record, because the name it stands under is in WHOLE.
 */
const advancedSchedule = {
  kind: 'advanced',
  months: [1, 7],
  days: { kind: 'days-of-week', days: [1, 3] },
  time: { kind: 'every', amount: 2, unit: 'hours' },
};

export const routine = {
  id: 'routine-1',
  botId: 'bot-1',
  name: 'Morning report',
  instruction: 'Report.',
  active: true,
  timezone: 'Europe/Berlin',
  trigger: {
    id: 'trigger-1',
    routineId: 'routine-1',
    schedule: advancedSchedule,
    nextRunAt: createdAt,
    createdAt,
    updatedAt,
  },
  createdAt,
  updatedAt,
};

/**
 * The ids tie in with the first delivery of queue, which is delivery-1 and whose sender names
 * routine-1 and run-1.
 */
export const routineRun = {
  id: 'run-1',
  routineId: 'routine-1',
  botId: 'bot-1',
  triggerId: null,
  kind: 'manual',
  scheduledFor: createdAt,
  routineName: 'Morning report',
  instruction: 'Report.',
  deliveryId: 'delivery-1',
  status: 'needs-attention',
  error: null,
  createdAt,
  updatedAt,
};

export const memory = {
  id: 'memory-1',
  botId: 'bot-1',
  text: '',
  origin: 'automatic',
  sourceTurnId: 'turn-1',
  createdAt,
  updatedAt,
};

/**
 * processedTokens is 1 + 2 = 3, with the null counts adding nothing. null and 0 both occur, and a
 * guard has to tell them apart.
 */
const analyticsTotals = {
  uncachedInput: 1,
  cachedInput: null,
  cacheCreation: null,
  output: 2,
  estimatedCostUsd: null,
  processedTokens: 3,
  sessions: 1,
  userMessages: 1,
  assistantMessages: 1,
  turns: 1,
  missingUsageTurns: 0,
  unpricedRecords: 0,
  incompleteRecords: 0,
};
/**
 * The part that both reports share: agentReport puts its id before it, hostReport adds its lists
 * after it. daily has an entry for just the first of the two days.
 */
const report = {
  startDate: '2026-03-01',
  endDate: '2026-03-02',
  timeZone: 'Europe/Berlin',
  collectionStartedAt: '2026-02-01T00:00:00.000Z',
  updatedAt: null,
  totals: analyticsTotals,
  daily: [{ ...analyticsTotals, date: '2026-03-01' }],
  models: [{ ...analyticsTotals, provider: 'claude', model: 'x', share: 1 }],
};
export const agentReport = { agentId: 'bot-1', ...report };

export const hostReport = {
  ...report,
  agents: [{ ...analyticsTotals, agentId: 'bot-1', share: 1 }],
  providerDaily: [
    { date: '2026-03-01', provider: 'claude', processedTokens: 3, estimatedCostUsd: null },
  ],
};

/** Members that are maps or stay whole: a member more would be an entry more, or simply stay. */
const WHOLE = new Set(['references', 'responses', 'agentAssignments', 'days', 'time', 'answers']);

/** The same record with its members turned around and one more member at every level. */
export function withMore(value: unknown, holder = ''): unknown {
  // Entries get no holder, so records in a list are extended even where the list's own name is in
  // WHOLE. The list keeps its order and length.
  if (Array.isArray(value)) return value.map((entry) => withMore(entry));
  if (typeof value !== 'object' || value === null) return value;
  // The member's name becomes the holder one level down. So responses gets no further entry, but
  // the record under question-1 is extended, as that name is not in WHOLE.
  const members = Object.entries(value).map(([key, member]) => [key, withMore(member, key)]);
  if (WHOLE.has(holder)) return Object.fromEntries(members);
  // The addition comes after the recursion, so it is not extended itself, and the reversal puts it
  // first: kind, botId turns into more, botId, kind.
  return Object.fromEntries([...members, ['more', { than: 'known' }]].reverse());
}
