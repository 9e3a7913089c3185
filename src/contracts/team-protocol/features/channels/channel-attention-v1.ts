/*
 * Adds to a decoded channel answer what only the raw wire value still holds. The path picks the
 * case: rows of the channel list gain threads, open tasks and details of the last message, while a
 * channel page gains the question blocks of its messages. Both cases pair answer and wire by
 * position, so the two must be in the same order. Other paths get their answer back as it is.
 */
import { CHANNEL_AUTHOR_KINDS } from '../../../channels/channels';
import { decodeRecord, listDecoder } from '../../../values/decoder-helpers';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { anyOf, integerFrom } from '../../../values/record-guard';
import { requestPath } from '../../../values/request-path';
import { type DynamicRecord, isDynamicRecord, isIdentifier } from '../../../values/value-guards';
import { type UiBlocksWire, withConversationUiBlocks } from '../conversation/ui-blocks';
import { fields, guarded } from '../route-codecs';
import { CHANNEL_ROUTES } from './channel-routes';

export const TEAM_CHANNEL_ATTENTION_CAPABILITY = 'channel-attention-v1';

export function isChannelAttentionRoute(path: string): boolean {
  const pathname = requestPath(path);
  return pathname === CHANNEL_ROUTES.list || pathname === CHANNEL_ROUTES.read;
}

const threadAgent = guarded(isIdentifier, 'channel agent');
const threadId = guarded(isIdentifier, 'channel thread');
const authorKind = guarded(anyOf(CHANNEL_AUTHOR_KINDS), 'channel preview author');
const authorId = guarded(isIdentifier, 'channel author');
const previewStatus = guarded(
  anyOf(['streaming', 'completed', 'failed', 'interrupted']),
  'channel preview status',
);

const summaryAttention = fields(
  {},
  {
    threads: listDecoder(
      (value) => {
        // Only the two identifiers are kept; other members of a thread are dropped.
        const thread = decodeRecord(value, 'channel thread');
        return { agentId: threadAgent(thread.agentId), threadId: threadId(thread.threadId) };
      },
      'Invalid channel threads.',
      INPUT_LIMITS.agents,
    ),
    openTasks: guarded(integerFrom(0), 'channel open tasks'),
  },
);

/** Who wrote the last message, and whether it is complete. */
function previewAttention({ author, status }: DynamicRecord): DynamicRecord {
  const attention: DynamicRecord = {};
  // A missing or null author is skipped, whereas for the status only undefined is: a null status
  // goes to its codec.
  if (author !== undefined && author !== null) {
    const { kind, id } = decodeRecord(author, 'channel preview author');
    attention.author = { kind: authorKind(kind), id: authorId(id) };
  }
  if (status !== undefined) attention.status = previewStatus(status);
  return attention;
}

function withSummaryAttention(summary: unknown, wire: unknown): unknown {
  // A wire list shorter than the answer gives undefined here, and that row stays as it was.
  if (!isDynamicRecord(summary) || !isDynamicRecord(wire)) return summary;
  const decorated = { ...summary, ...summaryAttention(wire) };
  const { lastMessage } = summary;
  // A preview is extended, not created: if either side has no last message, the summary keeps its
  // own.
  return isDynamicRecord(lastMessage) && isDynamicRecord(wire.lastMessage)
    ? { ...decorated, lastMessage: { ...lastMessage, ...previewAttention(wire.lastMessage) } }
    : decorated;
}

/** The conversation messages inside the entries of a channel. */
function messagesOf(answer: unknown): { messages: unknown[] } | null {
  // An entry that is no record becomes null instead of being left out, so that the indexes still
  // match when the messages are put back.
  if (!isDynamicRecord(answer) || !Array.isArray(answer.messages)) return null;
  return {
    messages: answer.messages.map((entry) => (isDynamicRecord(entry) ? entry.message : null)),
  };
}

function withChannelUiBlocks(answer: unknown, wire: unknown, wireForm?: UiBlocksWire): unknown {
  const plain = messagesOf(answer);
  const decorated = withConversationUiBlocks(plain, messagesOf(wire), wireForm);
  // The same object back means nothing was added, so the original answer is returned without a
  // copy.
  if (decorated === null || decorated === plain) return answer;
  const { messages, ...rest } = answer as { messages: unknown[] };
  return {
    ...rest,
    messages: messages.map((entry, index) =>
      isDynamicRecord(entry) ? { ...entry, message: decorated.messages[index] } : entry,
    ),
  };
}

/**
 * Puts back what the codec of channels leaves out: in the list what a row needs to say where the user is
 * wanted, in a channel the question blocks of its messages.
 */
export function withChannelAttention(
  path: string,
  answer: unknown,
  wire: unknown,
  wireForm?: UiBlocksWire,
): unknown {
  const pathname = requestPath(path);
  if (pathname === CHANNEL_ROUTES.read) return withChannelUiBlocks(answer, wire, wireForm);
  return pathname === CHANNEL_ROUTES.list && Array.isArray(answer) && Array.isArray(wire)
    ? answer.map((summary, index) => withSummaryAttention(summary, wire[index]))
    : answer;
}
