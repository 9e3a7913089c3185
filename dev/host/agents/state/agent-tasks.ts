/*
 * Holds the task threads of each agent, the latest first, and decides when they may work. Sample
 * tasks, new starts and branches all enter through open, which gives each TaskThread the callbacks
 * it needs to tell of the list, to ask whether a turn must wait and to report that one has ended.
 * Such an end leads to the threads with queued messages, the oldest first. Other operations find
 * their thread by agent and task id, and a second map recognises starts and branches that are sent
 * twice.
 */
import {
  AGENT_TASK_LIMIT_V1_MAX,
  type AgentTaskHold,
  type AgentTasksSnapshot,
  agentTaskLimit,
} from '#/contracts/agents/agent-tasks';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { agentProviderDescriptor, isAgentProvider } from '#/contracts/providers/agent-providers';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import type { NewMessage } from '../../conversation/state/thread';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import { conversation } from '../../sample/script';
import { TASKS } from '../../sample/tasks';
import { newTaskFacts, type TaskFacts, TaskThread } from './task-thread';

export type TaskAddress = { agentId: string; taskId: string };

/** What agents work on beside their main conversations. */
export class AgentTasks {
  /** The latest first, by the agent. */
  readonly #threads = new Map<string, TaskThread[]>();
  /** The task that each start led to, by the message's or the branch's own id. */
  readonly #started = new Map<string, TaskThread>();

  constructor(private readonly host: HostState) {
    for (const [agentId, tasks] of Object.entries(TASKS[host.content.name] ?? {})) {
      for (const { chat, unread = 0, waiting = [], ...members } of tasks) {
        const messages = conversation(members.id, chat);
        const createdAt = messages[0]?.createdAt ?? now();
        // The sample's own fields come last and win over the fresh ones, including the creation
        // time taken from the first message.
        const facts = { ...newTaskFacts(agentId, members.title), createdAt, ...members };
        // Each opened thread goes to the front, so the sample's last task ends up first in the
        // list.
        const thread = this.open(facts, messages, unread);
        const { last } = thread.conversation;
        // A last message whose question is unanswered belongs to a turn that is still open. The
        // turn is restored before the waiting texts are sent, so they meet a thread that is at
        // work.
        if (last?.turnId && last.questionPrompt?.resolution === null) {
          thread.conversation.activeTurnId = last.turnId;
        }
        for (const text of waiting) thread.send({ text });
      }
    }
    // Passed as a function so that the host also sees threads that are opened later.
    host.alsoWorkIn(() => [...this.#threads.values()].flat());
  }

  snapshot(agentId: string): AgentTasksSnapshot {
    return {
      agentId,
      tasks: this.of(agentId).map(({ record }) => record),
      // The list has no room for a higher number.
      limit: Math.min(this.#limitOf(agentId), AGENT_TASK_LIMIT_V1_MAX),
    };
  }

  /**
   * Opening and deleting put a new array into the map, so a caller can go on iterating over the
   * one it got here.
   */
  of(agentId: string): readonly TaskThread[] {
    this.host.chat(agentId);
    return this.#threads.get(agentId) ?? [];
  }

  find({ agentId, taskId }: TaskAddress): TaskThread {
    const thread = this.of(agentId).find(({ facts }) => facts.id === taskId);
    return existing(thread, 'The thread is no longer there.');
  }

  start(agentId: string, message: NewMessage): TaskThread {
    return this.#once(message.clientMessageId, () => {
      // The title is the first line of the trimmed text: 'Fix it\nplease' gives 'Fix it'. An empty
      // text gives an empty string, which is why the operator is || and not ??, and then the first
      // attachment's name is used.
      const title = message.text.trim().split('\n', 1)[0] || message.attachments?.[0]?.name;
      const thread = this.open(newTaskFacts(agentId, title ?? ''));
      thread.send(message);
      return thread;
    });
  }

  /** Begins with a copy of what was said up to a message. */
  branch(agentId: string, taskId: string | null, messageId: string, requestId: string): TaskThread {
    // The prefix keeps request ids apart from client message ids, which share the same map.
    return this.#once(`branch ${requestId}`, () => {
      // A null taskId means a branch off the agent's main conversation.
      const source = taskId === null ? null : this.find({ agentId, taskId });
      const { messages } = source ?? this.host.chat(agentId);
      const end = messages.findIndex(({ id }) => id === messageId);
      if (end < 0) throw new Refusal(404, 'The message is no longer there.');
      // Stays null for the main conversation, and then the branch takes its title from the text of
      // the chosen message.
      const sourceTitle = source?.facts.title ?? null;
      const facts: TaskFacts = {
        ...newTaskFacts(agentId, sourceTitle ?? messages[end]?.text ?? ''),
        branch: {
          sourceTaskId: taskId,
          sourceTitle,
          sourceMessageId: messageId,
          throughMessageId: messageId,
        },
      };
      // The chosen message is included: at index 2, three messages are copied. The deep copy keeps
      // later changes in the source out of the branch.
      return this.open(facts, structuredClone(messages.slice(0, end + 1)));
    });
  }

  send(address: TaskAddress, message: NewMessage) {
    const thread = this.find(address);
    if (thread.facts.closedAt) throw new Refusal(409, 'The thread is closed.');
    return thread.send(message);
  }

  /** Gives the task another name, closes it or opens it again. */
  change(address: TaskAddress, changes: Partial<Pick<TaskFacts, 'title' | 'closedAt'>>): void {
    const thread = this.find(address);
    // Only a closing time ends the work. A rename has no closedAt and a reopening has null, so
    // both just assign their field.
    if (changes.closedAt) thread.close();
    Object.assign(thread.facts, changes);
    this.tellList(address.agentId);
  }

  /** Lets a task begin that something else held back. */
  release(address: TaskAddress): void {
    const thread = this.find(address);
    // The hold has to go before the thread is asked to take its next message, or it would still
    // count as held back.
    delete thread.facts.heldBy;
    thread.takeNext();
  }

  delete(address: TaskAddress): void {
    const thread = this.find(address);
    thread.close();
    // Read after closing, since ending a thread runs callbacks that use the same lists.
    const others = this.of(address.agentId).filter((one) => one !== thread);
    this.#threads.set(address.agentId, others);
    this.tellList(address.agentId);
  }

  /** As long as the agent is still there: its threads ask for it while they end. */
  deleteAll(agentId: string): void {
    for (const thread of this.of(agentId)) thread.close();
    this.#threads.delete(agentId);
  }

  /** Adds a thread as it is, with what was said in it so far. */
  open(facts: TaskFacts, messages: ConversationMessage[] = [], unread = 0): TaskThread {
    const { agentId } = facts;
    const others = this.of(agentId);
    // Closed threads count too, as they stay in the list until they are deleted. The check comes
    // first, so a refusal leaves the list unchanged.
    if (others.length >= INPUT_LIMITS.agentTasks) {
      throw new Refusal(409, 'The agent has too many threads. Delete one first.');
    }
    const thread = new TaskThread(facts, messages, unread, {
      replies: [this.host.chat(agentId).nextReply()],
      reception: this.host.reception,
      tellList: () => this.tellList(agentId),
      hold: () => this.#holdOf(agentId),
      onEnd: () => this.#takeUpNext(agentId),
    });
    this.#threads.set(agentId, [thread, ...others]);
    return thread;
  }

  /** A start that is sent once more finds the same task. */
  #once(key: string | undefined, start: () => TaskThread): TaskThread {
    // Without a key, each call starts a new thread. If the start throws, nothing is stored and the
    // same key can be tried again.
    const thread = (key && this.#started.get(key)) || start();
    if (key) this.#started.set(key, thread);
    return thread;
  }

  /**
   * Null means the turn may begin. With a limit of 3, two running threads leave room and a third
   * makes the next one wait. The reason depends on whether the provider can run several turns at
   * once.
   */
  #holdOf(agentId: string): AgentTaskHold | null {
    if (this.#running(agentId).length < this.#limitOf(agentId)) return null;
    const { provider } = this.host.chat(agentId).agent;
    const isConcurrent =
      isAgentProvider(provider) && agentProviderDescriptor(provider).concurrentTurns;
    return isConcurrent ? 'task-limit' : 'one-turn';
  }

  #running(agentId: string): TaskThread[] {
    return this.of(agentId).filter(({ turnMembers }) => turnMembers);
  }

  #takeUpNext(agentId: string): void {
    // The list has the latest first, so it is reversed to let the longest-standing thread go
    // first. Reading the map directly avoids asking the host for the agent, and an agent without
    // threads gives an empty loop.
    for (const thread of this.#threads.get(agentId)?.toReversed() ?? []) {
      if (thread.queue.first) thread.takeNext();
    }
  }

  /**
   * An agent whose provider isn't recognised works on one task at a time.
   */
  #limitOf(agentId: string): number {
    const { agent } = this.host.chat(agentId);
    return isAgentProvider(agent.provider) ? agentTaskLimit(agent) : 1;
  }

  tellList(agentId: string): void {
    this.host.tell({ type: 'agent-tasks-changed', snapshot: this.snapshot(agentId) });
  }
}
