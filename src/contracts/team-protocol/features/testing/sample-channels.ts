/*
 * Pairs the channel routes with example inputs and answers, covering messages, tasks, memories and
 * routines. The id of a single channel is spread into the records and inputs, which ties them
 * together. Deletes and the clearing of memories answer with null here, not with an empty object.
 */
import { CHANNEL_ROUTES } from '../channels/channel-routes';
import type { RouteExample } from './sample-route';

const at = '2026-03-01T08:00:00.000Z';
const times = { createdAt: at, updatedAt: at };

/**
 * The lead 'nora' is also listed in members; keep that true when changing either field.
 */
const channel = {
  id: 'channel-1',
  name: 'Release',
  title: 'Ship version 2',
  instructions: 'Keep the changelog short.',
  members: [{ agentId: 'mira' }, { agentId: 'nora' }],
  leadAgentId: 'nora',
  archived: false,
  revision: 7,
  createdAt: at,
};
const ofChannel = { channelId: 'channel-1' };
const lastMessage = { authorName: 'Nora', text: 'Shipped.', at };
/**
 * Nested inside a channel entry in the read row, so there are two ids: 'entry-1' for the entry
 * with its sequence, and 'message-1' for the message itself.
 */
const message = {
  id: 'message-1',
  turnId: 'turn-1',
  author: 'assistant',
  text: 'Shipped.',
  createdAt: at,
  status: 'completed',
};
/**
 * A root task: it has no parent, and rootTaskId repeats its own id. The message that requested it,
 * 'entry-0', is also its one source message.
 */
const task = {
  id: 'task-1',
  ...ofChannel,
  parentTaskId: null,
  rootTaskId: 'task-1',
  ownerAgentId: 'mira',
  requestMessageId: 'entry-0',
  instruction: 'Write the changelog.',
  attachmentDraftIds: [],
  expectedResult: '',
  sourceMessageIds: ['entry-0'],
  dependencies: [],
  resources: ['/home/mira/CHANGELOG.md'],
  state: 'paused',
  revision: 3,
  assignmentCount: 1,
  error: null,
};

const memoryId = { ...ofChannel, memoryId: 'memory-1' };
const text = 'The release is on Friday.';
const memory = {
  id: 'memory-1',
  ...ofChannel,
  text,
  origin: 'manual',
  sourceTurnId: null,
  ...times,
};

const routineId = { ...ofChannel, routineId: 'routine-1' };
const schedule = { kind: 'daily', time: '08:00' };
/**
 * The create row sends these fields with schedule beside them, whereas the stored routine below
 * keeps schedule inside its trigger. The update row sends just active, so it shows a partial
 * change.
 */
const settings = {
  name: 'Stand-up',
  instruction: 'Sum up yesterday.',
  active: true,
  timezone: 'Europe/Zurich',
};
const routine = {
  id: 'routine-1',
  ...ofChannel,
  ...settings,
  trigger: { id: 'trigger-1', routineId: 'routine-1', schedule, nextRunAt: at, ...times },
  ...times,
};
/**
 * A manual run has no trigger, hence triggerId null. Name and instruction are read from settings
 * so that they agree with the routine.
 */
const run = {
  id: 'run-1',
  ...routineId,
  triggerId: null,
  kind: 'manual',
  scheduledFor: at,
  routineName: settings.name,
  instruction: settings.instruction,
  requestMessageId: null,
  status: 'succeeded',
  error: null,
  ...times,
};

/**
 * The sequences fit together: the read asks for entries before 40, gets entry 12, and reports
 * throughSequence 12, which the 'read' command then sends back. An olderCursor of null means there
 * is no earlier page.
 */
export const CHANNEL_EXAMPLES: readonly RouteExample[] = [
  [CHANNEL_ROUTES.list, {}, [{ ...channel, unreadCount: 2, activeTasks: 1, lastMessage }]],
  [
    CHANNEL_ROUTES.read,
    { ...ofChannel, beforeSequence: 40 },
    {
      channel,
      messages: [
        {
          id: 'entry-1',
          ...ofChannel,
          sequence: 12,
          author: { kind: 'agent', id: 'nora', name: 'Nora' },
          taskId: null,
          superseded: false,
          message,
        },
      ],
      tasks: [task],
      olderCursor: null,
      throughSequence: 12,
    },
  ],
  [
    CHANNEL_ROUTES.command,
    { type: 'read', operationId: 'operation-1', ...ofChannel, throughSequence: 12 },
    channel,
  ],
  [CHANNEL_ROUTES.delete, ofChannel, null],
  [CHANNEL_ROUTES.memories, ofChannel, [memory]],
  [CHANNEL_ROUTES.memoryCreate, { ...ofChannel, text }, memory],
  [CHANNEL_ROUTES.memoryUpdate, { ...memoryId, text }, memory],
  [CHANNEL_ROUTES.memoryDelete, memoryId, null],
  [CHANNEL_ROUTES.memoryClear, ofChannel, null],
  [CHANNEL_ROUTES.routines, ofChannel, [routine]],
  [CHANNEL_ROUTES.routineCreate, { ...ofChannel, ...settings, schedule }, routine],
  [CHANNEL_ROUTES.routineUpdate, { ...routineId, active: false }, routine],
  [CHANNEL_ROUTES.routineDelete, routineId, null],
  [CHANNEL_ROUTES.routineTest, routineId, run],
  [CHANNEL_ROUTES.routineRuns, { ...routineId, limit: 20 }, [run]],
];
