/*
 * Writes a routine run into the conversation that owns it, as finished lines that share one turn
 * id: the instruction, a reply and a note of success. An agent's chat takes the lines as they are,
 * while a channel's room also needs an author for each. Only the channel path returns a field for
 * the run, the id of the request message.
 */
import type { EventRoutineOwner, EventRoutineRun } from '#/contracts/automation/event-routines';
import { routineRunConversationEventItemType } from '#/contracts/conversation/conversation-event-markers';
import { Channels } from './channels';
import type { NewLine } from './conversation';
import type { HostState } from './host-state';

/** What a run leaves in the conversation of its agent or channel: the request, an answer and a note. */
export function leaveTraces(
  host: HostState,
  { kind, id: ownerId }: EventRoutineOwner,
  { id: runId, routineId, routineName, instruction, scheduledFor }: EventRoutineRun,
): Partial<EventRoutineRun> {
  // Derived from the run, so the run 'r1' has the turn 'r1-turn' in all its lines.
  const turnId = `${runId}-turn`;
  const request: NewLine = {
    author: 'user',
    source: 'routine',
    status: 'completed',
    text: instruction,
    routine: { routineId, runId, name: routineName, scheduledFor },
    turnId,
  };
  // A function, so that a reply is drawn only once it is known which agent speaks, if any.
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
    itemType: routineRunConversationEventItemType('succeeded', routineId, runId),
    text: routineName,
  };

  if (kind === 'agent') {
    const chat = host.chat(ownerId);
    for (const line of [request, answerOf(ownerId), note]) chat.add(line);
    chat.publish();
    return {};
  }
  const room = host.of(Channels).room(ownerId);
  const { name, leadAgentId, members } = room.channel;
  const coordinator = { kind: 'coordinator', id: 'coordinator', name } as const;
  const { id: requestMessageId } = room.write(coordinator, request, null);
  // The lead answers, or else the first member. A channel without members gets the request and the
  // note alone.
  const agentId = leadAgentId ?? members[0]?.agentId;
  if (agentId) {
    const { id, name } = host.chat(agentId).agent;
    room.write({ kind: 'agent', id, name }, answerOf(agentId), null);
  }
  room.write(coordinator, note, null);
  room.change();
  return { requestMessageId };
}
