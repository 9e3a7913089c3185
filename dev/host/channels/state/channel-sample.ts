/*
 * Builds a ChannelRoom from the sample's content. The script is turned into lines, the tasks are
 * made from those lines, then the lines are written with the task they belong to, and the read
 * marks are set last. `authorOf` also serves lines that are added to a channel later.
 */
import type { ChannelMessage, ChannelTask } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import type { ChannelContent } from '../../sample/host-content';
import { conversation } from '../../sample/script';
import { ChannelRoom } from './channel-room';

/** A channel as the sample tells it, with its history and what has come of it. */
export function furnishedRoom(
  content: ChannelContent,
  host: HostState,
  tellChange: ConstructorParameters<typeof ChannelRoom>[1],
): ChannelRoom {
  const { id, name, title, instructions, members, lead, isArchived = false, unread = 0 } = content;
  const lines = conversation(id, content.chat);
  const createdAt = lines[0]?.createdAt ?? now();
  const room = new ChannelRoom(
    {
      id,
      name,
      title,
      instructions,
      members: members.map((agentId) => ({ agentId })),
      leadAgentId: lead,
      archived: isArchived,
      revision: lines.length,
      createdAt,
    },
    tellChange,
  );
  // Made before the lines are written, because a line gets its taskId as it is written.
  const tasks = (content.tasks ?? []).map((task) => taskOf(task, id, lines));
  room.tasks.push(...tasks);
  for (const line of lines) {
    // Matches the answers alone; a request keeps a null taskId unless it is listed among them,
    // just like a request that a person sends.
    const task = tasks.find(({ sourceMessageIds }) => sourceMessageIds.includes(line.id));
    const written = room.write(authorOf(line, host), line, task?.id ?? null);
    written.superseded = content.superseded?.includes(line.id) ?? false;
  }
  // Comes after the lines, since a mark cannot pass the last one. With 8 lines and unread 2 the
  // mark is 6; more unread than lines leaves it at 0.
  for (const person of host.people) room.markRead(person.id, lines.length - unread);
  return room;
}

/** Who wrote a line. People are known by their names; "you" is the owner of the host. */
export function authorOf(
  { author, senderAgentId, senderMember }: ConversationMessage,
  { people, agents }: HostState,
): ChannelMessage['author'] {
  if (author === 'system') return { kind: 'coordinator', id: 'coordinator', name: '' };
  if (senderAgentId) {
    const name = agents.find(({ id }) => id === senderAgentId)?.name ?? '';
    return { kind: 'agent', id: senderAgentId, name };
  }
  // A name that matches nobody, or no name at all, falls back to the owner.
  const person =
    people.find(({ name }) => name === senderMember?.name) ??
    people.find(({ role }) => role === 'owner');
  return { kind: 'member', id: person?.id ?? '', name: person?.name ?? '' };
}

/** The lines are counted from 1: the request, and what the agent wrote about it. */
function taskOf(
  { request, answers = [], ...members }: NonNullable<ChannelContent['tasks']>[number],
  channelId: string,
  lines: readonly ConversationMessage[],
): ChannelTask {
  const idOf = (line: number | string) =>
    typeof line === 'string' ? line : (lines[line - 1]?.id ?? '');
  const requestMessageId = idOf(request);
  const id = `${channelId}-task-${request}`;
  // The sample's own members come last and override these defaults; a count of 1 makes a later
  // assignment read as 'continued'.
  return {
    id,
    channelId,
    rootTaskId: id,
    parentTaskId: null,
    requestMessageId,
    attachmentDraftIds: [],
    instruction: lines.find((line) => line.id === requestMessageId)?.text ?? '',
    expectedResult: '',
    sourceMessageIds: answers.map(idOf),
    dependencies: [],
    resources: [],
    revision: 1,
    assignmentCount: 1,
    error: null,
    ...members,
  };
}
