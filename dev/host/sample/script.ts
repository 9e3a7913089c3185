import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import {
  CONVERSATION_PLAN_ITEM_TYPE,
  type ConversationPlan,
  conversationPlanText,
} from '#/contracts/conversation/conversation-plans';
import { attachmentOf } from '../conversation/state/attachments';
import { describeFile } from './made-files';

// Conversations are written down like a script: moments, and who says what. Ids, turns and times follow.

export type Members = Partial<ConversationMessage>;

type Line = { message: Members & { text: string }; beginsTurn?: true };
type Moment = { at: Date } | { minutesLater: number };
export type Step = Line | Moment;

const MINUTE_MS = 60_000;
const BETWEEN_LINES_MS = 35_000;

/** A time of day, some days ago. */
export function day(daysAgo: number, time: string): { at: Date } {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const at = new Date();
  at.setDate(at.getDate() - daysAgo);
  at.setHours(hours, minutes, 0, 0);
  return { at };
}

export const timeText = ({ at }: { at: Date }): string => at.toISOString();

export const minutesAgo = (minutes: number): Moment => ({
  at: new Date(Date.now() - minutes * MINUTE_MS),
});

export const later = (minutes: number): Moment => ({ minutesLater: minutes });

/** The user speaks, and a new turn begins. */
export const you = (text: string, members?: Members): Step => ({
  message: { author: 'user', text, ...members },
  beginsTurn: true,
});

export const says = (text: string, members?: Members): Step => ({
  message: { author: 'assistant', source: 'assistant', text, ...members },
});

/** What an agent thinks before it answers. */
export const thinks = (text: string, members?: Members): Step =>
  says(text, { itemType: 'commentary', ...members });

/** Phones that know no plans show the text. */
export const planned = (plan: ConversationPlan): Members & { text: string } => ({
  itemType: CONVERSATION_PLAN_ITEM_TYPE,
  text: conversationPlanText(plan),
  plan,
});

export const plans = (plan: ConversationPlan, members?: Members): Step =>
  says('', { ...planned(plan), ...members });

/** Something that the host wrote down. */
export const notes = (itemType: string, text: string): Step => ({
  message: { author: 'system', source: 'system', itemType, text },
});

export const files = (...names: string[]): Members => ({
  attachments: names.map((name) => attachmentOf(name, describeFile(name))),
});

export function conversation(agentId: string, steps: readonly Step[]): ConversationMessage[] {
  const messages: ConversationMessage[] = [];
  let at = Date.now();
  let turns = 0;
  for (const step of steps) {
    if ('at' in step) at = step.at.getTime();
    else if ('minutesLater' in step) at += step.minutesLater * MINUTE_MS;
    else {
      if (step.beginsTurn) turns += 1;
      const isSystem = step.message.author === 'system';
      messages.push({
        id: `${agentId}-${messages.length + 1}`,
        createdAt: new Date(at).toISOString(),
        author: 'assistant',
        status: 'completed',
        ...(!isSystem && turns > 0 && { turnId: `${agentId}-turn-${turns}` }),
        // Answers are written into it, and each host answers for itself.
        ...structuredClone(step.message),
      });
      at += BETWEEN_LINES_MS;
    }
  }
  return messages;
}
