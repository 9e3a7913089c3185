/*
 * Maps the routes of two features onto the one AgentTasks state object, so tasks and threads are
 * the same records seen through different contracts. A call brings the host's state, the calling
 * member and a body whose ids address an agent or one of its threads; the handlers pass these on
 * and return a record, a snapshot or whatever AgentTasks answers. Starting and sending are written
 * once and registered under both the task and the thread file routes, so a message takes the same
 * path whichever route it came by.
 */
import {
  AGENT_TASKS_CAPABILITY,
  AGENT_TASKS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import {
  AGENT_THREAD_BRANCHES_CAPABILITY,
  AGENT_THREAD_BRANCHES_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-thread-branches-v1';
import {
  AGENT_THREAD_FILES_CAPABILITY,
  AGENT_THREAD_FILES_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-thread-files-v1';
import {
  AGENT_THREAD_READS_CAPABILITY,
  AGENT_THREAD_READS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-thread-reads-v1';
import {
  AGENT_THREADS_CAPABILITY,
  AGENT_THREADS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-threads-v1';
import { AGENT_TASK_UI_BLOCKS_CAPABILITY } from '#/contracts/team-protocol/features/conversation/ui-blocks';
import { type Call, feature } from '../../feature';
import { now } from '../../now';
import { AgentTasks, type TaskAddress } from '../state/agent-tasks';

type OfAgent<Body = unknown> = Call<{ agentId: string } & Body>;
type OfTask<Body = unknown> = Call<TaskAddress & Body>;
type Message = { text: string; attachmentDraftIds?: string[]; clientMessageId?: string };
type Branch = { taskId: string | null; messageId: string; requestId: string };

/**
 * The sender is taken from the calling member, not from the body. A body without draft ids
 * attaches an empty list, and one without clientMessageId passes undefined on, in which case
 * AgentTasks.start can't tell a repeated message from a new one.
 */
const messageOf = ({
  state,
  member,
  body: { text, attachmentDraftIds = [], clientMessageId },
}: Call<Message>) => ({
  text,
  attachments: state.attachments.attach(attachmentDraftIds),
  clientMessageId,
  senderMember: { id: member.membershipId, name: member.name },
});

/**
 * Answers with the record and not the thread object. A clientMessageId that was seen before gives
 * the record of the thread it started then, in its present state.
 */
const start = (call: OfAgent<Message>) =>
  call.state.of(AgentTasks).start(call.body.agentId, messageOf(call)).record;

const send = (call: OfTask<Message>) => call.state.of(AgentTasks).send(call.body, messageOf(call));

/** Threads of work beside an agent's main conversation. */
export const tasks = feature({
  capabilities: [AGENT_TASKS_CAPABILITY, AGENT_TASK_UI_BLOCKS_CAPABILITY],
  posts: {
    [AGENT_TASKS_ROUTES.list]: ({ state, body }: OfAgent) =>
      state.of(AgentTasks).snapshot(body.agentId),
    [AGENT_TASKS_ROUTES.read]: ({ state, body }: OfTask) =>
      state.of(AgentTasks).find(body).snapshot,
    [AGENT_TASKS_ROUTES.start]: start,
    [AGENT_TASKS_ROUTES.send]: send,
    [AGENT_TASKS_ROUTES.stop]: ({ state, body }: OfTask) =>
      state.of(AgentTasks).find(body).interrupt(),
    // A time in closedAt makes change end the thread's work before the field is set.
    [AGENT_TASKS_ROUTES.close]: ({ state, body }: OfTask) =>
      state.of(AgentTasks).change(body, { closedAt: now() }),
    // Null doesn't count as a closing time, so change only clears the field, and send stops
    // refusing messages with 409.
    [AGENT_TASKS_ROUTES.reopen]: ({ state, body }: OfTask) =>
      state.of(AgentTasks).change(body, { closedAt: null }),
  },
});

export const threads = feature({
  capabilities: [
    AGENT_THREADS_CAPABILITY,
    AGENT_THREAD_READS_CAPABILITY,
    AGENT_THREAD_FILES_CAPABILITY,
    AGENT_THREAD_BRANCHES_CAPABILITY,
  ],
  posts: {
    [AGENT_THREADS_ROUTES.rename]: ({ state, body }: OfTask<{ title: string }>) =>
      state.of(AgentTasks).change(body, { title: body.title }),
    [AGENT_THREADS_ROUTES.delete]: ({ state, body }: OfTask) => state.of(AgentTasks).delete(body),

    [AGENT_THREAD_FILES_ROUTES.start]: start,
    [AGENT_THREAD_FILES_ROUTES.send]: send,

    // Closed threads are listed too, as nothing here looks at closedAt.
    [AGENT_THREAD_READS_ROUTES.list]: ({ state, body }: OfAgent) => ({
      reads: state
        .of(AgentTasks)
        .of(body.agentId)
        .map(({ readState }) => readState),
    }),
    [AGENT_THREAD_READS_ROUTES.mark]: ({ state, body }: OfTask<{ throughMessageId: string }>) => {
      const thread = state.of(AgentTasks).find(body);
      // The mark has to come before publish and before readState is read, or both would still show
      // the old position.
      thread.conversation.markRead(body.throughMessageId);
      thread.publish();
      return thread.readState;
    },

    // The record alone doesn't name its origin here, so the branch facts are laid on top of it.
    [AGENT_THREAD_BRANCHES_ROUTES.branch]: ({ state, body }: OfAgent<Branch>) => {
      const { agentId, taskId, messageId, requestId } = body;
      const { record, facts } = state.of(AgentTasks).branch(agentId, taskId, messageId, requestId);
      return { ...record, branch: facts.branch };
    },
    // Threads without a branch become an empty array, which flatMap drops: of three threads with
    // one branched, one entry is left.
    [AGENT_THREAD_BRANCHES_ROUTES.list]: ({ state, body }: OfAgent) => ({
      branches: state
        .of(AgentTasks)
        .of(body.agentId)
        .flatMap(({ facts: { id, branch } }) => (branch ? { taskId: id, ...branch } : [])),
    }),
  },
});
