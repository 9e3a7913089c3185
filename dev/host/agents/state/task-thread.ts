/*
 * Runs one task of an agent as a conversation of its own, with its own queue of messages. It
 * builds on the general thread and steps in where a task differs: before the next message is
 * taken, while a turn reports progress, when it ends, and when changes are announced. State, hold
 * and record are derived on each read from the facts, the queue and the conversation, so they
 * can't drift apart. The surroundings link the task to its agent, which can hold it back and
 * learns when a turn is over.
 */
import { randomUUID } from 'node:crypto';
import {
  AGENT_TASK_QUEUED_PREVIEW,
  type AgentTask,
  type AgentTaskHold,
  type AgentTaskReadState,
  type AgentTaskState,
} from '#/contracts/agents/agent-tasks';
import type { ConversationDelta } from '#/contracts/conversation/agent-events';
import {
  CONVERSATION_SNAPSHOT_MESSAGE_LIMIT,
  type ConversationMessage,
  type ConversationSnapshot,
} from '#/contracts/conversation/conversation-messages';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { Conversation } from '../../conversation/state/conversation';
import { Thread } from '../../conversation/state/thread';
import type { TurnEnd } from '../../conversation/state/turn';
import type { Reception } from '../../conversation/state/workplace';
import { now } from '../../now';

/** What a task keeps besides its conversation. */
export type TaskFacts = Pick<
  AgentTask,
  'id' | 'agentId' | 'title' | 'origin' | 'outcome' | 'error' | 'createdAt' | 'closedAt'
> &
  Pick<AgentTask, 'branch'> & {
    /** Why it can't begin yet, whatever else the agent does. */
    heldBy?: AgentTaskHold;
  };

type Surroundings = {
  replies: readonly string[];
  reception: Reception;
  /** The agent's list of tasks is another one. */
  tellList(): void;
  /** Why the agent can't work on one more task; null when it can. */
  hold(): AgentTaskHold | null;
  /** The agent is free for another task. */
  onEnd(): void;
};

/**
 * The title is trimmed before it is cut, so spaces around it don't use up the limit.
 */
export const newTaskFacts = (agentId: string, title: string): TaskFacts => ({
  id: randomUUID(),
  agentId,
  title: title.trim().slice(0, INPUT_LIMITS.agentTaskTitle),
  origin: 'user',
  outcome: null,
  error: null,
  createdAt: now(),
  closedAt: null,
});

/** A thread of work beside an agent's main conversation. */
export class TaskThread extends Thread {
  /**
   * The latest detail of the running turn; null again once the turn has ended.
   */
  #progress: string | null = null;

  constructor(
    readonly facts: TaskFacts,
    messages: ConversationMessage[],
    unread: number,
    private readonly surroundings: Surroundings,
  ) {
    // The thread's id follows from that of the task: task 'a1' has the thread 'a1-thread'.
    const conversation = new Conversation(facts.agentId, `${facts.id}-thread`, messages, unread);
    super(conversation, surroundings.replies, [], surroundings.reception);
  }

  get record(): AgentTask {
    // Taken out so that the spread below doesn't carry them into the record; `heldBy` shows up
    // there as `hold` instead.
    const { branch, heldBy, ...facts } = this.facts;
    const { threadId, activeTurnId, last } = this.conversation;
    const waiting = this.queue.snapshot.deliveries.filter(({ status }) => status === 'queued');
    // A hold is given only for a queued task, since an idle one has nothing to begin. `updatedAt`
    // is never earlier than the creation: with no messages, or only older ones, the creation time
    // stands.
    return {
      ...facts,
      threadId,
      state: this.#state,
      hold: this.#state === 'queued' ? this.#hold : null,
      activeTurnId,
      progress: this.#progress,
      queuedMessages: waiting.map(({ id: deliveryId, text, createdAt }) => ({
        deliveryId,
        text: text.slice(0, AGENT_TASK_QUEUED_PREVIEW),
        createdAt,
      })),
      updatedAt: last && last.createdAt > facts.createdAt ? last.createdAt : facts.createdAt,
    };
  }

  get snapshot(): ConversationSnapshot {
    const { agentId, threadId, activeTurnId, revision, messages } = this.conversation;
    // The newest messages, still in their order; a conversation shorter than the limit comes
    // whole.
    const latest = messages.slice(-CONVERSATION_SNAPSHOT_MESSAGE_LIMIT);
    return { agentId, threadId, activeTurnId, revision, messages: latest };
  }

  get readState(): AgentTaskReadState {
    return { taskId: this.facts.id, ...this.conversation.readState };
  }

  override takeNext(): void {
    // A held task leaves its queue untouched and just has the list told. Something must call this
    // again once the hold is gone, as nothing here waits for that.
    if (this.#hold) this.tellQueue();
    else super.takeNext();
  }

  override tellOfTurn(event: Parameters<Thread['tellOfTurn']>[0]): void {
    // Set before the general handling, so that a record read during it already has the new detail.
    if (event.type === 'turn-progress') this.#progress = event.detail;
    super.tellOfTurn(event);
  }

  override endTurn(status: TurnEnd, error: string | null = null): void {
    // Progress and outcome are settled before the general end of the turn, so whatever that
    // announces shows the finished state. `onEnd` comes last, because the agent may then turn to
    // another task.
    this.#progress = null;
    Object.assign(this.facts, { outcome: status, error });
    super.endTurn(status, error);
    this.surroundings.onEnd();
  }

  override publish(): void {
    // Raised before the snapshot is built, so the snapshot carries the new revision.
    this.conversation.revision += 1;
    const { id: taskId } = this.facts;
    this.reception.tell({ type: 'agent-task-conversation', taskId, snapshot: this.snapshot });
    this.surroundings.tellList();
  }

  protected override tellDelta(delta: ConversationDelta): void {
    this.reception.tell({ type: 'agent-task-conversation-delta', taskId: this.facts.id, ...delta });
  }

  protected override tellQueue(): void {
    this.surroundings.tellList();
  }

  get #hold(): AgentTaskHold | null {
    // The task's own reason goes before that of the agent, which is asked only if there is none.
    return this.facts.heldBy ?? this.surroundings.hold();
  }

  get #state(): AgentTaskState {
    // The order decides: a closed task counts as closed even with messages waiting, and a running
    // one isn't called queued while more messages wait.
    if (this.facts.closedAt) return 'closed';
    if (this.conversation.activeTurnId) return 'running';
    return this.queue.first ? 'queued' : 'idle';
  }
}
