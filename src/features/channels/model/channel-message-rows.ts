/*
 * Turns channel messages into the rows a chat list draws. Each message is tried as a routine
 * marker, a question, a routing note, a plan and a thought, in this order, and is otherwise a
 * plain message; the last two special kinds are open to agents only. Rows are cached per message,
 * together with the two facts that depend on its surroundings, so that projecting a list again
 * gives the same objects for what hasn't changed.
 */
import type { ChannelMessage } from '#/contracts/channels/channels';
import { cleanAgentMessageText } from '#/contracts/conversation/citations';
import { channelRoutingConversationEvent } from '#/contracts/conversation/conversation-event-markers';
import { hasContent } from '#/features/chat/model/chat-messages';
import { projectPlan } from '#/features/chat/model/chat-plan-rows';
import {
  latestRoutineRunMessages,
  routineMarker,
  routineRow,
} from '#/features/chat/model/routine-markers';
import type { ChatRoutingRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { madeOnce } from '#/shared/lib/made-once';

/**
 * The greedy name leaves just the last full stop outside: `Assigned to Desk No. 2.` gives `Desk
 * No. 2`.
 */
const ROUTING_NOTE = /^(Assigned to|Continuing existing work with) (.+)\.$/;

/** Who work went to. Some servers write it as a text. */
function routingEvent({ author, taskId, message }: ChannelMessage): ChatRoutingRow['event'] | null {
  const event = channelRoutingConversationEvent(message);
  if (event) return event;
  // The words alone prove nothing, as anybody may write them. They count only in a finished system
  // text that stands under an agent, belongs to a task and has no item type.
  const mayBeNote =
    message.itemType === undefined &&
    author.kind === 'agent' &&
    message.author === 'system' &&
    message.status === 'completed' &&
    taskId !== null;
  const [, beginning, agentName] = (mayBeNote && ROUTING_NOTE.exec(message.text)) || [];
  if (agentName === undefined) return null;
  const action = beginning === 'Assigned to' ? 'assigned' : 'continued';
  return { action, agentId: null, agentName };
}

function rowOf(
  channelMessage: ChannelMessage,
  isOwn: boolean,
  isLatestOfRun: boolean,
): ChatRowItem | null {
  const { id, author: speaker, superseded, message } = channelMessage;
  const { text, status, turnId, questionPrompt: prompt, uiBlock } = message;
  const marker = routineMarker(message);
  // A marker without a run id is shown each time; of those with one, only the latest of the run.
  if (marker) return marker.runId && !isLatestOfRun ? null : routineRow(id, marker);
  if (prompt) {
    // An open question of superseded work is shown as expired, on a copy of the prompt. One that
    // has been resolved keeps its resolution.
    const isClosed = superseded && prompt.resolution === null;
    const shown = isClosed ? { ...prompt, resolution: { status: 'expired' } as const } : prompt;
    return { kind: 'question', id, turnId, prompt: shown, uiBlock };
  }
  const event = routingEvent(channelMessage);
  if (event) return { kind: 'channel-routing', id, event };
  if (speaker.kind === 'agent') {
    const plan = projectPlan(message);
    if (plan) return { ...plan, id };
    // Superseded thoughts fall through to the plain message, whose row carries `superseded`; the
    // thinking row doesn't.
    if (message.itemType === 'commentary' && !superseded) {
      const streaming = status === 'streaming';
      return { kind: 'thinking', id, turnId, steps: [{ id, text }], streaming };
    }
  }
  return {
    kind: 'message',
    id,
    author: isOwn ? 'user' : 'agent',
    speaker,
    superseded,
    body: speaker.kind === 'member' ? text : cleanAgentMessageText(text),
    streaming: status === 'streaming',
    status,
    replyToMessageId: message.replyToMessageId,
    attachments: message.attachments,
    imageGeneration: message.imageGeneration,
    createdAt: message.createdAt,
  };
}

const knownRows = madeOnce<ChatRowItem | null>();

/** The rows of a channel, in the order of its messages: the same row for the same message. */
export function projectChannelMessages(
  messages: readonly ChannelMessage[],
  membershipId: string | null,
): ChatRowItem[] {
  const latestOfRuns = latestRoutineRunMessages(messages.map(({ message }) => message));
  return messages.flatMap((channelMessage) => {
    const { author, message } = channelMessage;
    // A question may come without text, so it's kept even when the message has no content.
    if (!message.questionPrompt && !hasContent(message)) return [];
    const isOwn = author.kind === 'member' && author.id === membershipId;
    const isLatestOfRun = latestOfRuns.has(message.id);
    // The list at the end names what the row depends on besides its message. Without
    // `isLatestOfRun`, a run's earlier row would stay after a later one has come.
    const row = knownRows(channelMessage, () => rowOf(channelMessage, isOwn, isLatestOfRun), [
      isOwn,
      isLatestOfRun,
    ]);
    return row ?? [];
  });
}
