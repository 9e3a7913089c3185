/*
 * Keeps the channels and turns people's commands into changes of them. A command first passes a
 * check on its `operationId`, then goes to the room it names and, where an agent has to act, on to
 * a task and a `ChannelWork` that plays out the reply. Rooms hold messages and tasks, while one
 * list of works serves all rooms and is tied to them through the task objects themselves. Changes
 * are announced by channel id and revision.
 */
import { randomUUID } from 'node:crypto';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import type {
  Channel,
  ChannelDraft,
  ChannelMessage,
  ChannelPage,
  ChannelSummary,
  ChannelTask,
} from '#/contracts/channels/channels';
import { channelRoutingConversationEventItemType } from '#/contracts/conversation/conversation-event-markers';
import type { Caller } from '../feature';
import { existing, Refusal } from '../refusal';
import { sceneFor } from '../sample/scenes/scenes';
import { ChannelRoom } from './channel-room';
import { furnishedRoom } from './channel-sample';
import { ChannelWork } from './channel-work';
import type { HostState } from './host-state';
import { now } from './now';

type Command<Type extends ChannelCommand['type']> = Extract<ChannelCommand, { type: Type }>;
type TaskCommand = Command<'stop' | 'resume' | 'reassign' | 'cancel'>;

/** The channels of a host: groups of agents that people write to. */
export class Channels {
  readonly #rooms: ChannelRoom[];
  readonly #works: ChannelWork[] = [];
  /** What each command led to, by its `operationId`. */
  readonly #answers = new Map<string, Channel>();

  /**
   * The body can already use `#tellChange`, though it is declared last, because fields are
   * initialised before the body runs. The host must have its `requests` by then, since waiting
   * tasks of the sample ask for approval right here.
   */
  constructor(private readonly host: HostState) {
    this.#rooms = (host.content.channels ?? []).map((content) => {
      const room = furnishedRoom(content, host, this.#tellChange);
      for (const task of room.tasks) this.#waitForPeople(room, task);
      return room;
    });
    host.alsoWorkIn(() => this.#works);
  }

  room(channelId: string): ChannelRoom {
    const room = this.#rooms.find(({ channel }) => channel.id === channelId);
    return existing(room, 'The channel is no longer there.');
  }

  summaries(memberId: string): ChannelSummary[] {
    return this.#rooms.map((room) => room.summary(memberId));
  }

  page(channelId: string, beforeSequence?: number): ChannelPage {
    return this.room(channelId).page(beforeSequence);
  }

  /** A command that comes twice is carried out once. */
  command(command: ChannelCommand, member: Caller): Channel {
    const known = this.#answers.get(command.operationId);
    if (known) return known;
    // A command that throws leaves no answer behind, so the same `operationId` can be sent again
    // and is then carried out.
    const channel = this.#carryOut(command, member);
    this.#answers.set(command.operationId, channel);
    return channel;
  }

  create(draft: ChannelDraft, channelId: string = randomUUID()): Channel {
    const room = new ChannelRoom(newChannel(channelId, draft), this.#tellChange);
    this.#rooms.push(room);
    this.#tellChange(room.channel);
    return room.channel;
  }

  delete(channelId: string): void {
    const room = this.room(channelId);
    // Once the room is off the list, no command can reach it any more to stop its work.
    this.#stopWork(room);
    this.#rooms.splice(this.#rooms.indexOf(room), 1);
    this.#tellChange(room.channel);
  }

  #carryOut(command: ChannelCommand, member: Caller): Channel {
    // Has to precede the lookup: a channel that is about to be created has no room yet, and `room`
    // would throw.
    if (command.type === 'save') return this.#save(command);
    const room = this.room(command.channelId);
    switch (command.type) {
      case 'archive':
        this.#stopWork(room);
        return room.change({ archived: true });
      case 'restore':
        return room.change({ archived: false });
      case 'read':
        room.markRead(member.membershipId, command.throughSequence);
        return room.channel;
      case 'send':
        return this.#send(room, command, member);
      case 'request':
        throw new Refusal(400, 'Only routines of this server ask for work.');
      default:
        return this.#control(room, command);
    }
  }

  #save({ channelId, draft, update }: Command<'save'>): Channel {
    // The lookup serves only its refusal: an unknown agent throws before a channel is created or
    // changed.
    for (const { agentId } of draft.members) this.host.chat(agentId);
    if (update) return this.room(channelId).change(draft);
    if (this.#rooms.some(({ channel }) => channel.id === channelId)) {
      throw new Refusal(409, 'There is such a channel already.');
    }
    return this.create(draft, channelId);
  }

  #send(room: ChannelRoom, command: Command<'send'>, member: Caller): Channel {
    writable(room);
    const { text, recipientAgentId, replyToMessageId, attachmentDraftIds } = command;
    const attachments = this.host.attachments.attach(attachmentDraftIds);
    const { members, leadAgentId } = room.channel;
    // Without a recipient the lead takes the task, and without a lead the first member: with
    // members a and b and no lead, that is a. A channel without members gives null, and the
    // message is then written without a task.
    const ownerAgentId = recipientAgentId ?? leadAgentId ?? members[0]?.agentId ?? null;
    // Checked before the message is written, so a refused recipient leaves no line in the channel.
    if (ownerAgentId) this.#memberOf(room, ownerAgentId);
    const request = room.write(
      { kind: 'member', id: member.membershipId, name: member.name },
      { author: 'user', status: 'completed', text, replyToMessageId, attachments },
      null,
    );
    room.markRead(member.membershipId, request.sequence);
    if (!ownerAgentId) return room.change();
    const task = newTask(request, ownerAgentId, attachmentDraftIds);
    room.tasks.push(task);
    this.#assign(room, task);
    return room.channel;
  }

  #control(room: ChannelRoom, { type, taskId, recipientAgentId }: TaskCommand): Channel {
    writable(room);
    const task = room.task(taskId);
    const isOver = task.state === 'completed' || task.state === 'cancelled';
    if (isOver) throw new Refusal(409, 'The task is over.');
    this.#works.find((work) => work.task === task)?.interrupt();
    if (type === 'stop') return room.channel;
    if (type === 'cancel') {
      // Set after the interrupt, so that 'cancelled' replaces any state the task was given while
      // interrupting. From here on the task counts as over and refuses further commands.
      Object.assign(task, { state: 'cancelled', error: null, revision: task.revision + 1 });
      return room.change();
    }
    if (type === 'reassign') {
      if (!recipientAgentId) throw new Refusal(400, 'Choose who takes over.');
      this.#memberOf(room, recipientAgentId);
      task.ownerAgentId = recipientAgentId;
    }
    // What it led to so far no longer counts.
    for (const message of room.messages) message.superseded ||= message.taskId === task.id;
    // Has to follow the marking above: the routing line written from here on belongs to the new
    // attempt and must still count.
    this.#assign(room, task);
    return room.channel;
  }

  #assign(room: ChannelRoom, task: ChannelTask): void {
    // This lookup and the next one can throw. Both run before the task is touched, so a refused
    // assignment raises neither its revision nor its count.
    const work = this.#workOn(room, task, randomUUID());
    const { id, name } = this.#memberOf(room, task.ownerAgentId ?? '');
    // Read before the count goes up. A new task with revision 0 and count 0 is 'assigned' and
    // leaves with 1 and 1; the next pass finds count 1, says 'continued' and leaves with 2.
    const action = task.assignmentCount > 0 ? 'continued' : 'assigned';
    Object.assign(task, {
      state: 'running',
      error: null,
      revision: task.revision + 1,
      assignmentCount: task.assignmentCount + 1,
    });
    room.write(
      { kind: 'coordinator', id: 'coordinator', name: room.channel.name },
      {
        author: 'system',
        source: 'system',
        status: 'completed',
        itemType: channelRoutingConversationEventItemType(action, id),
        text: name,
      },
      task.id,
    );
    // Listed before it starts, so that a command can find and interrupt the work as soon as it
    // runs.
    this.#works.push(work);
    const reply = this.host.chat(task.ownerAgentId ?? '').nextReply();
    work.start(sceneFor(task.instruction, reply));
  }

  #workOn(room: ChannelRoom, task: ChannelTask, turnId: string): ChannelWork {
    const { id, name } = this.host.chat(task.ownerAgentId ?? '').agent;
    return new ChannelWork(room, task, { kind: 'agent', id, name }, turnId, this.host.reception);
  }

  /** Some agents of the sample wait for somebody since their latest line. */
  #waitForPeople(room: ChannelRoom, task: ChannelTask): void {
    // A task without any message falls back to the empty object, has no turn id and is skipped
    // like one that is not running.
    const { turnId } = room.messages.findLast(({ taskId }) => taskId === task.id)?.message ?? {};
    if (task.state !== 'running' || !turnId) return;
    const work = this.#workOn(room, task, turnId);
    // Listed but not started: the work carries on the turn of the latest line instead of getting a
    // new one.
    this.#works.push(work);
    const sample = this.host.content.channels?.find(({ id }) => id === room.channel.id);
    // A task finds its sample entry by place alone: the second task of the room takes the approval
    // of the second sample task. That needs `room.tasks` in the order of the sample, so this must
    // run before tasks are added.
    const { approval } = sample?.tasks?.[room.tasks.indexOf(task)] ?? {};
    for (const turn of approval ? work.openTurns : []) {
      // The turn is spread last, so its fields win over those of the sample approval.
      this.host.requests.askForApproval({ ...approval, ...turn } as AgentApproval);
    }
  }

  #memberOf(room: ChannelRoom, agentId: string) {
    const isMember = room.channel.members.some((member) => member.agentId === agentId);
    if (!isMember) throw new Refusal(400, 'The agent is not in this channel.');
    return this.host.chat(agentId).agent;
  }

  #stopWork(room: ChannelRoom): void {
    for (const work of this.#works) if (room.tasks.includes(work.task)) work.interrupt();
  }

  /**
   * An arrow function, because it is handed to the rooms on its own and would otherwise lose
   * `this`. The event carries no content, just which channel changed and its revision.
   */
  readonly #tellChange = ({ id: channelId, revision }: Channel) =>
    this.host.tell({ type: 'channels-changed', channelId, revision });
}

/**
 * Guards 'send' and the task commands. Reading, restoring and saving also work on an archived
 * channel.
 */
function writable({ channel }: ChannelRoom): void {
  if (channel.archived) throw new Refusal(409, 'The channel is archived.');
}

/**
 * The draft is spread first, so that a field of the same name in it cannot replace the ones set
 * here.
 */
const newChannel = (id: string, draft: ChannelDraft): Channel => ({
  ...draft,
  id,
  archived: false,
  revision: 1,
  createdAt: now(),
});

const newTask = (
  { channelId, id: requestMessageId, message }: ChannelMessage,
  ownerAgentId: string,
  attachmentDraftIds: string[],
): ChannelTask => {
  // Needed twice: a task made from a message is its own root, so `rootTaskId` equals `id` and
  // there is no parent. The state 'queued' lasts only until `#send` passes the task to `#assign`.
  const id = randomUUID();
  return {
    id,
    channelId,
    rootTaskId: id,
    parentTaskId: null,
    ownerAgentId,
    requestMessageId,
    attachmentDraftIds,
    instruction: message.text,
    expectedResult: '',
    sourceMessageIds: [],
    dependencies: [],
    resources: [],
    state: 'queued',
    revision: 0,
    assignmentCount: 0,
    error: null,
  };
};
