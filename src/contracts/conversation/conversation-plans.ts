/*
 * Holds an agent's plan as a bounded checklist and converts it to message text and back. Loose
 * input goes through `clampConversationPlan`, which shortens the texts, drops blank steps and
 * makes the ids distinct. Text read by `parseConversationPlanText` ends in the same function, so
 * both ways give a plan within the same limits.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isIdentifier, isOneOf } from '../values/value-guards';
import { cleanText } from './clean-text';

export const CONVERSATION_PLAN_ITEM_TYPE = 'plan';
export const CONVERSATION_PLAN_STEP_STATUSES = ['pending', 'inProgress', 'completed'] as const;
export const CONVERSATION_PLAN_STEP_LIMIT = 100;

export type ConversationPlanStep = {
  id: string;
  text: string;
  /** The wording while the step runs. */
  activeText?: string;
  status: (typeof CONVERSATION_PLAN_STEP_STATUSES)[number];
};

/** An agent's plan as a checklist. */
export type ConversationPlan = {
  explanation: string | null;
  steps: ConversationPlanStep[];
};

/** A plan whose texts have any length and whose steps may share ids. */
export type UncleanPlan = {
  explanation: string | null;
  steps: readonly { id: string; text: string; activeText?: string; status: unknown }[];
};

/**
 * The same limit that the cleaning cuts to.
 */
const isPlanText = textUpTo(INPUT_LIMITS.promptQuestion);

export const isConversationPlanStep = recordGuard<ConversationPlanStep>(
  { id: isIdentifier, text: isPlanText, status: anyOf(CONVERSATION_PLAN_STEP_STATUSES) },
  { activeText: isPlanText },
);

export const isConversationPlan = recordGuard<ConversationPlan>({
  explanation: nullableOf(isPlanText),
  steps: listOf(isConversationPlanStep, CONVERSATION_PLAN_STEP_LIMIT),
});

/** Bounds and cleans a plan; null when no step has a text. */
export function clampConversationPlan(plan: UncleanPlan): ConversationPlan | null {
  const steps: ConversationPlanStep[] = [];
  const ids = new Set<string>();
  for (const { id, text, activeText, status } of plan.steps) {
    // Counts the steps kept, not those seen: blank steps don't use up the limit, and the rest
    // after the 100th is dropped without an error.
    if (steps.length === CONVERSATION_PLAN_STEP_LIMIT) break;
    const stepText = cleanText(text, INPUT_LIMITS.promptQuestion);
    if (stepText === '') continue;
    // Chosen after the blank check, so a dropped step doesn't reserve its id.
    const stepId = freeStepId(id, ids);
    ids.add(stepId);
    const stepActiveText = cleanText(activeText ?? '', INPUT_LIMITS.promptQuestion);
    // Spreading `false` adds nothing, so a blank active wording leaves the key out instead of
    // storing an empty text. An unknown status such as `done` becomes `pending`.
    steps.push({
      id: stepId,
      text: stepText,
      ...(stepActiveText !== '' && { activeText: stepActiveText }),
      status: isOneOf(CONVERSATION_PLAN_STEP_STATUSES, status) ? status : 'pending',
    });
  }
  if (steps.length === 0) return null;
  const explanation = cleanText(plan.explanation ?? '', INPUT_LIMITS.promptQuestion);
  return { explanation: explanation === '' ? null : explanation, steps };
}

function freeStepId(id: string, taken: ReadonlySet<string>): string {
  // An empty id falls back to the number of ids in use.
  const wanted = cleanText(id, INPUT_LIMITS.identifier) || String(taken.size);
  if (isIdentifier(wanted) && !taken.has(wanted)) return wanted;
  // The set is finite, so the search ends. With `step-2` and `a` taken it starts at 2 and returns
  // `step-3`.
  let number = taken.size;
  while (taken.has(`step-${number}`)) number += 1;
  return `step-${number}`;
}

/** The plan as a message text: the explanation, then one checklist line per step. */
export function conversationPlanText({ explanation, steps }: ConversationPlan): string {
  // Just two marks exist, so a step in progress is written like a pending one.
  const lines = steps.map(
    ({ status, text }) => `- [${status === 'completed' ? 'x' : ' '}] ${text}`,
  );
  return (explanation ? `${explanation}\n\n` : '') + lines.join('\n');
}

/**
 * A step needs at least one character of text and has to fit on one line.
 */
const stepLinePattern = /^- \[( |x)\] (.+)$/;

/** Reads the form that `conversationPlanText` writes; null when the text doesn't end in a checklist. */
export function parseConversationPlanText(text: string): ConversationPlan | null {
  const lines = text.split('\n');
  const firstStep = lines.findIndex((line) => stepLinePattern.test(line));
  if (firstStep === -1) return null;
  const steps: ConversationPlanStep[] = [];
  for (const line of lines.slice(firstStep)) {
    const [, mark, stepText] = stepLinePattern.exec(line) ?? [];
    // Once the checklist has begun, a line of another form, even an empty one, rejects the whole
    // text.
    if (stepText === undefined) return null;
    steps.push({
      id: String(steps.length),
      text: stepText,
      status: mark === 'x' ? 'completed' : 'pending',
    });
  }
  const explanation = lines.slice(0, firstStep).join('\n').trim();
  // Cleaning also joins the lines of an explanation: `One` and `two` on separate lines become `One
  // two`.
  return clampConversationPlan({ explanation: explanation === '' ? null : explanation, steps });
}
