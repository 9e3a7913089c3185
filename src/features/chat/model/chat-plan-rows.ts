/*
 * Turns an assistant's plan message into the row that the chat draws, or null. After a check of
 * author and item type, the plan is taken from the message or parsed from its text, and each step
 * gets a state. Nothing is kept between calls, so a growing text is read afresh each time.
 */
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import {
  CONVERSATION_PLAN_ITEM_TYPE,
  type ConversationPlan,
  type ConversationPlanStep,
  parseConversationPlanText,
} from '#/contracts/conversation/conversation-plans';

import type { ChatPlanRow, ChatPlanStep } from '#/features/message-content/model/chat-rows';

/** A longer explanation stands below the heading. */
const HEADING_LENGTH = 80;

function planOf({ plan, text, status }: ConversationMessage): ConversationPlan | null {
  const known = plan ?? parseConversationPlanText(text);
  if (known || status !== 'streaming') return known;
  // The last line may be half written.
  const lastBreak = text.lastIndexOf('\n');
  // While "A\nB\nhal" streams, only "A\nB" is parsed. With no break, or one at index 0 alone, no
  // whole line stands before it and the result is null.
  return lastBreak > 0 ? parseConversationPlanText(text.slice(0, lastBreak)) : null;
}

function planStep(step: ConversationPlanStep, streaming: boolean): ChatPlanStep {
  const { id, text, activeText, status } = step;
  if (status === 'completed') return { id, text, state: 'done' };
  // A step left in progress when the stream ends falls back to pending.
  return status === 'inProgress' && streaming
    ? { id, text: activeText || text, state: 'active' }
    : { id, text, state: 'pending' };
}

/** Null for a message that is no plan, or none that can be read. */
export function projectPlan(message: ConversationMessage): ChatPlanRow | null {
  const { id, author, itemType, status } = message;
  if (author !== 'assistant' || itemType !== CONVERSATION_PLAN_ITEM_TYPE) return null;
  const plan = planOf(message);
  if (!plan || plan.steps.length === 0) return null;
  const steps = plan.steps.map((step) => planStep(step, status === 'streaming'));
  const { explanation } = plan;
  // 80 characters still make a heading, 81 go below it.
  const isHeading = explanation !== null && explanation.length <= HEADING_LENGTH;
  return {
    kind: 'plan',
    id,
    heading: isHeading ? explanation : null,
    explanation: isHeading ? null : explanation,
    stopped:
      (status === 'interrupted' || status === 'failed') &&
      steps.some(({ state }) => state !== 'done'),
    steps,
  };
}
