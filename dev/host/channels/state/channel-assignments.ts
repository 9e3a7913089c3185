/*
 * Puts agents to work on channel tasks and keeps the list of works in progress over all channels.
 * A task is queued by `assign`, started by `#beginNext` as soon as its agent is free and the
 * channel is below its limit, and closed through its ChannelWork, whose `onEnd` may hand a part on
 * and starts what waits. The state lives on the task object itself, and works are found by that
 * object, so tasks are changed in place and not replaced.
 */
import { randomUUID } from 'node:crypto';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import {
  CHANNEL_PARALLEL_LIMIT,
  type ChannelMessage,
  type ChannelTask,
} from '#/contracts/channels/channels';
import { channelRoutingConversationEventItemType } from '#/contracts/conversation/conversation-event-markers';
import type { TurnEnd } from '../../conversation/state/turn';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';
import type { ChannelContent } from '../../sample/host-content';
import { sceneFor } from '../../sample/scenes/scenes';
import type { ChannelRoom } from './channel-room';
import { ChannelWork } from './channel-work';

const HANDED_ON = 'Add what people should know from your side, in one line.';

/** Who works on what in the channels. */
export class ChannelAssignments {
  readonly works: ChannelWork[] = [];

  constructor(private readonly host: HostState) {}

  /** Begins at once, or as soon as the channel and the agent have room for it. */
  assign(room: ChannelRoom, task: ChannelTask): void {
    const { id, name } = this.memberOf(room, task.ownerAgentId ?? '');
    // Read before the count goes up: 0 means a first assignment, anything higher a further one.
    const action = task.assignmentCount > 0 ? 'continued' : 'assigned';
    Object.assign(task, {
      state: 'queued',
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
    room.change();
    this.#beginNext(room);
  }

  /** Ends the agent's work on the task, if there is any. */
  end(task: ChannelTask, status: TurnEnd, error?: string): void {
    // A running task has a work, and ending it sets the state. A queued one has none yet and is
    // paused here, whatever the status.
    this.#workOn(task)?.endTurn(status, error);
    if (task.state === 'queued') task.state = 'paused';
  }

  stop(room: ChannelRoom): void {
    // Ending one task can start a queued one further on in the list, which the loop then reaches
    // and ends too; those already passed are paused and no longer wait.
    for (const task of room.tasks) this.end(task, 'interrupted');
  }

  memberOf(room: ChannelRoom, agentId: string) {
    const isMember = room.channel.members.some((member) => member.agentId === agentId);
    if (!isMember) throw new Refusal(400, 'The agent is not in this channel.');
    return this.host.chat(agentId).agent;
  }

  /** Some agents of the sample wait for somebody since their latest line. */
  waitForPeople(room: ChannelRoom, task: ChannelTask, content: ChannelContent): void {
    const { turnId } = room.messages.findLast(({ taskId }) => taskId === task.id)?.message ?? {};
    if (task.state !== 'running' || !turnId) return;
    const work = this.#open(room, task, turnId);
    // Matches by position, because the sample's tasks were pushed into the room in this order.
    const { approvals = [], takeover } = content.tasks?.[room.tasks.indexOf(task)] ?? {};
    for (const turn of work.openTurns) {
      for (const approval of approvals) {
        this.host.requests.askForApproval({ ...approval, ...turn } as AgentApproval);
      }
      if (takeover) this.host.requests.askForTakeover({ ...takeover, ...turn });
    }
  }

  #beginNext(room: ChannelRoom): void {
    for (const task of room.tasks.filter(({ state }) => state === 'queued')) {
      // Counted anew for each task, since the pass before may have started one. With agent a at
      // work and tasks queued for a and b, a's is skipped and b's begins if the limit allows.
      const running = room.tasks.filter(({ state }) => state === 'running');
      const isBusy = running.some(({ ownerAgentId }) => ownerAgentId === task.ownerAgentId);
      if (isBusy || running.length >= CHANNEL_PARALLEL_LIMIT) continue;
      task.state = 'running';
      const reply = this.host.chat(task.ownerAgentId ?? '').nextReply();
      this.#open(room, task, randomUUID()).start(sceneFor(task.instruction, reply));
    }
  }

  #open(room: ChannelRoom, task: ChannelTask, turnId: string): ChannelWork {
    const { id, name } = this.host.chat(task.ownerAgentId ?? '').agent;
    const author: ChannelMessage['author'] = { kind: 'agent', id, name };
    const work = new ChannelWork(room, task, author, turnId, {
      reception: this.host.reception,
      onEnd: (status) => {
        // Has to run once per work: a second time indexOf would give -1 and splice would drop
        // somebody else's work. ChannelWork sees to that.
        this.works.splice(this.works.indexOf(work), 1);
        if (status === 'completed') this.#handOn(room, task);
        this.#beginNext(room);
      },
    });
    this.works.push(work);
    return work;
  }

  /** Whoever leads the channel leaves a part of what nobody else was asked for to another member. */
  #handOn(room: ChannelRoom, task: ChannelTask): void {
    const { members, leadAgentId } = room.channel;
    const others = members.filter(({ agentId }) => agentId !== leadAgentId);
    // Goes round by the number of tasks: with 3 tasks and 2 others, 3 % 2 = 1 picks the second.
    // Without others the index is NaN and there is no helper.
    const helper = others[room.tasks.length % others.length];
    // A part has a parent and is not handed on again, which keeps the chain at one step.
    if (!helper || task.parentTaskId || task.ownerAgentId !== leadAgentId) return;
    const part: ChannelTask = {
      ...task,
      id: randomUUID(),
      parentTaskId: task.id,
      ownerAgentId: helper.agentId,
      instruction: HANDED_ON,
      expectedResult: 'One line',
      attachmentDraftIds: [],
      assignmentCount: 0,
      revision: 0,
    };
    room.tasks.push(part);
    this.assign(room, part);
  }

  #workOn(task: ChannelTask): ChannelWork | undefined {
    return this.works.find((work) => work.task === task);
  }
}
