/*
 * Keeps the host's channels and carries out what people ask of them. `command` is the main way in:
 * it answers a repeated operation from memory, and otherwise saves or archives a channel, sends a
 * message or controls a task. The rooms hold lines, tasks and revisions, while ChannelAssignments
 * runs the agents; a message that an agent can take up becomes a task that is handed to it. Rooms
 * tell their changes through `#tellChange`, which makes an event of them.
 */
import { randomUUID } from 'node:crypto';
import type { ChannelCommand } from '#/contracts/channels/channel-commands';
import {
  CHANNEL_ASSIGNMENT_LIMIT,
  type Channel,
  type ChannelDraft,
  type ChannelMessage,
  type ChannelPage,
  type ChannelSummary,
  type ChannelTask,
} from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { Caller } from '../../caller';
import type { TurnEnd } from '../../conversation/state/turn';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import { ChannelAssignments } from './channel-assignments';
import { ChannelRoom } from './channel-room';
import { authorOf, furnishedRoom } from './channel-sample';

type Command<Type extends ChannelCommand['type']> = Extract<ChannelCommand, { type: Type }>;
type ChannelNote = Pick<Command<'send'>, 'text' | 'recipientAgentId'> &
  Partial<Pick<Command<'send'>, 'replyToMessageId' | 'attachmentDraftIds'>>;
type TaskCommand = Command<'stop' | 'resume' | 'reassign' | 'cancel'>;

/** The channels of a host: groups of agents that people write to. */
export class Channels {
  readonly #rooms: ChannelRoom[];
  readonly #assignments: ChannelAssignments;
  /** What each command led to, by its `operationId`. */
  readonly #answers = new Map<string, Channel>();

  constructor(private readonly host: HostState) {
    // Has to exist before the rooms are furnished, as their waiting tasks open works in it.
    this.#assignments = new ChannelAssignments(host);
    this.#rooms = (host.content.channels ?? []).map((content) => {
      const room = furnishedRoom(content, host, this.#tellChange);
      for (const task of room.tasks) this.#assignments.waitForPeople(room, task, content);
      return room;
    });
    host.alsoWorkIn(() => this.#assignments.works);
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
    const channel = this.#carryOut(command, member);
    // Stored after success: a refused command throws before this line, so the same operationId may
    // be tried again. The answer is the channel as it was then, since rooms replace their channel
    // instead of altering it.
    this.#answers.set(command.operationId, channel);
    return channel;
  }

  create(draft: ChannelDraft, channelId: string = randomUUID()): Channel {
    const room = new ChannelRoom(newChannel(channelId, draft), this.#tellChange);
    this.#rooms.push(room);
    // Told directly, as `change` would raise the fresh revision from 1 to 2.
    this.#tellChange(room.channel);
    return room.channel;
  }

  /** A person writes; whoever is asked, or else leads, takes it up. */
  write(
    channelId: string,
    member: { id: string; name: string },
    { text, recipientAgentId, replyToMessageId, attachmentDraftIds = [] }: ChannelNote,
  ): Channel {
    const room = this.room(channelId);
    writable(room);
    const attachments = this.host.attachments.attach(attachmentDraftIds);
    const ownerAgentId = recipientAgentId ?? this.#leadOf(room);
    // Checked before the line is written, so that a refusal leaves no request without a task.
    if (ownerAgentId) this.#assignments.memberOf(room, ownerAgentId);
    // Written with no task, because the task is made from this line and points back to it.
    const request = room.write(
      { kind: 'member', ...member },
      { author: 'user', status: 'completed', text, replyToMessageId, attachments },
      null,
    );
    room.markRead(member.id, request.sequence);
    // With no agent there to answer, the line stays without a task and the change has to be told
    // here; otherwise `assign` does that.
    if (!ownerAgentId) return room.change();
    const task = newTask(request, ownerAgentId, attachmentDraftIds);
    room.tasks.push(task);
    this.#assignments.assign(room, task);
    return room.channel;
  }

  get count(): number {
    return this.#rooms.length;
  }

  /** Lines that nobody answers. */
  fill(channelId: string, lines: readonly ConversationMessage[]): void {
    const room = this.room(channelId);
    const { members } = room.channel;
    for (const [index, line] of lines.entries()) {
      // Goes round the members by the line's place, people's lines included: with two members,
      // agent lines at 0 and 2 go to the first and one at 3 to the second.
      const senderAgentId = members[index % members.length]?.agentId;
      const said = line.author === 'assistant' ? { ...line, senderAgentId } : line;
      room.write(authorOf(said, this.host), said, null);
    }
    room.change();
  }

  /** What an agent does with a task while nobody looks. */
  endTask(channelId: string, status: TurnEnd, error?: string): void {
    const room = this.room(channelId);
    // Takes the latest one. If it is still queued it has no work, so it ends up paused whatever
    // the status.
    const task = room.tasks.findLast(({ state }) => state === 'running' || state === 'queued');
    this.#assignments.end(existing(task, 'Nobody works in the channel.'), status, error);
    room.change();
  }

  delete(channelId: string): void {
    const room = this.room(channelId);
    // Ends the works before the room goes; otherwise agents would work on in a channel that is
    // gone.
    this.#assignments.stop(room);
    this.#rooms.splice(this.#rooms.indexOf(room), 1);
    this.#tellChange(room.channel);
  }

  #carryOut(command: ChannelCommand, member: Caller): Channel {
    if (command.type === 'save') return this.#save(command);
    const room = this.room(command.channelId);
    switch (command.type) {
      case 'archive':
        // Tasks paused here stay so after a restore, until somebody resumes them.
        this.#assignments.stop(room);
        return room.change({ archived: true });
      case 'restore':
        return room.change({ archived: false });
      case 'read':
        // A mark raises no revision; the channel is returned as it is.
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
    // Nobody is known in a new channel, so each member is looked up through `chat`, whose result
    // is not used; an update looks up the added ones alone.
    const known = update ? this.room(channelId).channel.members : [];
    for (const { agentId } of draft.members) {
      // Who was deleted since is a member until somebody takes them out.
      if (!known.some((member) => member.agentId === agentId)) this.host.chat(agentId);
    }
    if (update) return this.room(channelId).change(draft);
    if (this.#rooms.some(({ channel }) => channel.id === channelId)) {
      throw new Refusal(409, 'There is such a channel already.');
    }
    return this.create(draft, channelId);
  }

  #send(room: ChannelRoom, command: Command<'send'>, { membershipId, name }: Caller): Channel {
    const { text, recipientAgentId, replyToMessageId, attachmentDraftIds } = command;
    const message = { text, recipientAgentId, replyToMessageId, attachmentDraftIds };
    return this.write(room.channel.id, { id: membershipId, name }, message);
  }

  /** Whoever leads may have been deleted. */
  #leadOf({ channel }: ChannelRoom): string | null {
    // With members a, b, c and a deleted lead a, b takes over; with nobody present the answer is
    // null.
    const members = channel.members.map(({ agentId }) => agentId);
    const present = members.filter((id) => this.host.agents.some((agent) => agent.id === id));
    return present.find((id) => id === channel.leadAgentId) ?? present[0] ?? null;
  }

  #control(room: ChannelRoom, { type, taskId, recipientAgentId }: TaskCommand): Channel {
    writable(room);
    const task = room.task(taskId);
    const isOver = task.state === 'completed' || task.state === 'cancelled';
    if (isOver) throw new Refusal(409, 'The task is over.');
    // Also for resume and reassign: the old work has to close before `assign` queues the task, or
    // two works would run on it. The agent this frees may start another queued task first.
    this.#assignments.end(task, 'interrupted');
    if (type === 'stop') return room.change();
    if (type === 'cancel') {
      Object.assign(task, { state: 'cancelled', error: null, revision: task.revision + 1 });
      return room.change();
    }
    if (type === 'reassign') {
      if (!recipientAgentId) throw new Refusal(400, 'Choose who takes over.');
      this.#assignments.memberOf(room, recipientAgentId);
      task.ownerAgentId = recipientAgentId;
    }
    if (task.assignmentCount >= CHANNEL_ASSIGNMENT_LIMIT) {
      throw new Refusal(409, 'The task was handed on too often. Write a new message instead.');
    }
    // What it led to so far no longer counts.
    for (const message of room.messages) message.superseded ||= message.taskId === task.id;
    // Comes after the marking, so that the line it writes for the task still counts.
    this.#assignments.assign(room, task);
    return room.channel;
  }

  /**
   * An arrow field keeps `this` when passed to the rooms, and is set before the constructor's body
   * runs, which already uses it.
   */
  readonly #tellChange = ({ id: channelId, revision }: Channel) =>
    this.host.tell({ type: 'channels-changed', channelId, revision });
}

function writable({ channel }: ChannelRoom): void {
  if (channel.archived) throw new Refusal(409, 'The channel is archived.');
}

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
  // A task from a person is its own root, whereas a part handed on keeps the rootTaskId of the
  // task it came from. Revision and assignmentCount start at 0, and `assign` brings both to 1.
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
