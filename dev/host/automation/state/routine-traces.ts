import type { EventRoutineOwner, EventRoutineRun } from '#/contracts/automation/event-routines';
import { routineRunConversationEventItemType } from '#/contracts/conversation/conversation-event-markers';
import { Channels } from '../../channels/state/channels';
import type { NewLine } from '../../conversation/state/conversation';
import type { HostState } from '../../host-state';

/** What a run leaves in the conversation of its agent or channel: the request, an answer and a note. */
export function leaveTraces(
  host: HostState,
  { kind, id: ownerId }: EventRoutineOwner,
  { id: runId, routineId, routineName, instruction, scheduledFor, status }: EventRoutineRun,
): Partial<EventRoutineRun> {
  if (status === 'queued') return {};
  const turnId = `${runId}-turn`;
  const request: NewLine = {
    author: 'user',
    source: 'routine',
    status: 'completed',
    text: instruction,
    routine: { routineId, runId, name: routineName, scheduledFor },
    turnId,
  };
  const answerOf = (agentId: string): NewLine => ({
    author: 'assistant',
    source: 'assistant',
    status: 'completed',
    text: host.chat(agentId).nextReply(),
    turnId,
  });
  const note: NewLine = {
    author: 'system',
    source: 'system',
    status: 'completed',
    itemType: routineRunConversationEventItemType(status, routineId, runId),
    text: routineName,
  };

  const isAnswered = status === 'succeeded';
  if (kind === 'agent') {
    const chat = host.chat(ownerId);
    const answers = isAnswered ? [answerOf(ownerId)] : [];
    for (const line of [request, ...answers, note]) chat.add(line);
    chat.publish();
    return {};
  }
  const room = host.of(Channels).room(ownerId);
  const { name, leadAgentId, members } = room.channel;
  const coordinator = { kind: 'coordinator', id: 'coordinator', name } as const;
  const { id: requestMessageId } = room.write(coordinator, request, null);
  const agentId = leadAgentId ?? members[0]?.agentId;
  if (agentId && isAnswered) {
    const { id, name } = host.chat(agentId).agent;
    room.write({ kind: 'agent', id, name }, answerOf(agentId), null);
  }
  room.write(coordinator, note, null);
  room.change();
  return { requestMessageId };
}
