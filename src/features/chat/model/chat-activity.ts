/*
 * Turns the live state of a chat into one line about what the agent is doing. The checks run in a
 * fixed order: sending, waiting for a person, the latest thought of the turn, the reported phase
 * or detail, and last a plain writing or thinking label. The first that holds wins, so moving one
 * changes what people read.
 */
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { completeMarkdown } from '#/features/message-content/model/unfinished-markdown';
import { openQuestion } from '#/features/requests/model/open-question';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import { searchFor } from '#/shared/lib/long-list-search';
import type { ChatMessageListProps } from './chat-types';
import { isStreamingReply } from './turn-steps';

/** More than fits on the line. */
const THOUGHT_LENGTH = 400;

export type ActivityProps = Pick<
  ChatMessageListProps,
  | 'activity'
  | 'activeTurnId'
  | 'approvals'
  | 'awaitingTurn'
  | 'browserRequests'
  | 'messages'
  | 'sending'
  | 'target'
>;

const findReplies = searchFor(isStreamingReply);
const findThoughts = searchFor((row: ChatRowItem) => row.kind === 'thinking');

export type ChatActivity = { label: string; turnId: string | null };

/** What the agent needs of a person, as far as the phone knows. */
function awaitedHelp(props: ActivityProps, turnId: string | null): MobileKey | undefined {
  const { activity, approvals = [], browserRequests = [], messages, target } = props;
  // The lists can hold entries of other agents, which say nothing about this one.
  const isFromTarget = ({ agentId }: { agentId: string }) => agentId === target.id;
  // A question goes before an approval, and an approval before the browser. For each, either the
  // live reason or an open entry is enough.
  if (activity?.reason === 'question' || openQuestion(messages, turnId)) {
    return 'mobile.chat.activity.waitingForAnswer';
  }
  if (activity?.reason === 'approval' || approvals.some(isFromTarget)) {
    return 'mobile.chat.activity.waitingForApproval';
  }
  return activity?.reason === 'takeover' || browserRequests.some(isFromTarget)
    ? 'mobile.chat.activity.waitingForBrowser'
    : undefined;
}

/** What the agent does now, or null when it rests. */
export function chatActivity(props: ActivityProps, text: TextBundle): ChatActivity | null {
  const { activity, activeTurnId = null, awaitingTurn, messages, sending } = props;
  const { t, sourceText } = text;
  const replies = findReplies(messages);
  // A running turn or a streaming reply is enough for a line, even when no live activity is known.
  if (!activity && !sending && !awaitingTurn && !activeTurnId && replies.length === 0) {
    return null;
  }

  const turnId = activity?.turnId ?? activeTurnId;
  // Once there is live activity, it says more than the message on its way, so sending counts only
  // without it.
  if (sending && !activity) return { label: t('common.sending'), turnId };
  // With live activity its phase decides whether the agent waits, and this only names the cause.
  // Without it, a known cause alone is enough.
  const help = awaitedHelp(props, turnId);
  // An agent that works elsewhere as well may be known for that work alone.
  if (activity ? activity.phase === 'waiting' : help) {
    return { label: t(help ?? 'mobile.chat.activity.waitingOnDesktop'), turnId };
  }

  // A reply of nothing but blanks isn't writing yet, so the thought stays until the first visible
  // character.
  const isWriting = replies.some(({ body }) => /\S/.test(body));
  const thinking = isWriting
    ? undefined
    : findThoughts(messages).findLast((row) => row.turnId === turnId);
  const thought = thinking?.steps.at(-1)?.text ?? '';
  // Its last words may still be on the way.
  const label = markdownPreviewText(completeMarkdown(thought.slice(0, THOUGHT_LENGTH)));
  // Empty when the turn has no thought or only markup without words; then the vaguer labels below
  // take over.
  if (label) return { label, turnId };
  if (activity?.phase === 'responding')
    return { label: t('mobile.chat.activity.responding'), turnId };
  // The detail arrives as text and not as a key, so it goes through sourceText instead of t.
  if (activity?.detail) return { label: sourceText(activity.detail), turnId };
  return {
    label: t(isWriting ? 'mobile.chat.activity.responding' : 'mobile.chat.activity.thinking'),
    turnId,
  };
}
