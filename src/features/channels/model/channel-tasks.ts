/*
 * Derives from a channel's tasks and messages what the user can act on and which agents are at
 * work. The functions are pure and share no state. Activity joins two sources, owners of running
 * tasks and authors of streaming messages, and the latest message with a turn then settles turn
 * and phase.
 */
import type { ChannelMessage, ChannelTask } from '#/contracts/channels/channels';
import type { ChannelAgentActivity } from './channel-types';

/** Those that go on only when the user says how. */
export function channelTasksNeedingAction(tasks: readonly ChannelTask[]): ChannelTask[] {
  return tasks.filter(({ state }) => state === 'failed' || state === 'paused');
}

/** Cancelling ends a whole family of tasks: the ids of those that offer it, one of each family. */
export function channelTaskCancelCards(tasks: readonly ChannelTask[]): Set<string> {
  const chosen = new Map<string, string>();
  for (const { id, rootTaskId } of tasks) {
    // The first task of a family holds the place until its root turns up and replaces it: b then
    // a, both with root a, gives a.
    if (id === rootTaskId || !chosen.has(rootTaskId)) chosen.set(rootTaskId, id);
  }
  return new Set(chosen.values());
}

const isStreaming = ({ message }: ChannelMessage) => message.status === 'streaming';

/** Which agents are at work in a channel, and in which turn. */
export function channelTaskActivities(
  tasks: readonly ChannelTask[],
  messages: readonly ChannelMessage[],
  leadAgentId: string | null,
): ChannelAgentActivity[] {
  const running = tasks.filter(({ state }) => state === 'running');
  const runningIds = new Set(running.map(({ id }) => id));
  const byAgents = messages.filter(
    ({ author, superseded }) => !superseded && author.kind !== 'member',
  );
  // A later message of the same agent overwrites the earlier one, so messages must come oldest
  // first.
  const latestOfTurns = new Map(
    byAgents.filter(({ message }) => message.turnId).map((message) => [message.author.id, message]),
  );
  const isForLead = tasks.some(
    ({ ownerAgentId, state }) => !ownerAgentId && (state === 'queued' || state === 'waiting'),
  );
  // The set keeps the place where an agent was first added, so a lead that already works isn't
  // moved to the end.
  const active = new Set([
    ...running.flatMap(({ ownerAgentId }) => ownerAgentId ?? []),
    ...byAgents.filter(isStreaming).map(({ author }) => author.id),
    ...(leadAgentId && isForLead ? [leadAgentId] : []),
  ]);
  return Array.from(active, (agentId) => {
    const latest = latestOfTurns.get(agentId);
    const isWriting = latest !== undefined && isStreaming(latest);
    // A finished message still gives its turn while its task runs; if it belongs to an earlier
    // task, the turn is null.
    const isLive = isWriting || runningIds.has(latest?.taskId ?? '');
    const isAnswer = isWriting && latest.message.itemType !== 'commentary';
    return {
      agentId,
      turnId: (isLive && latest?.message.turnId) || null,
      phase: isAnswer ? 'responding' : 'working',
      detail: null,
    };
  });
}
