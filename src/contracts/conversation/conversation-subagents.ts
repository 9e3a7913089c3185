/*
 * Defines the shape and limits of a conversation's list of subagents and gives two ways to apply
 * them. The guards accept or reject an unknown value as it stands, while the clamp takes typed
 * subagents and shortens, drops or nulls what does not fit. Both draw on the same counts and text
 * lengths, so a limit changed here moves them together. A last function turns the list into plain
 * text lines.
 */
import { isTimeText } from '../values/date-time-text';
import { anyOf, isTrue, listOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import { isIdentifier } from '../values/value-guards';
import { cleanText } from './clean-text';

export const CONVERSATION_SUBAGENTS_ITEM_TYPE = 'subagents';
export const CONVERSATION_SUBAGENT_STATUSES = [
  'running',
  'completed',
  'failed',
  'stopped',
] as const;
export const CONVERSATION_SUBAGENT_STEP_KINDS = [
  'thinking',
  'text',
  'search',
  'read',
  'edit',
  'command',
  'web',
  'tool',
] as const;
export const CONVERSATION_SUBAGENT_LIMIT = 24;
export const CONVERSATION_SUBAGENT_STEP_LIMIT = 40;

/**
 * The time length serves the clamp alone; the guards leave times to isTimeText.
 */
const LENGTHS = { title: 300, agentType: 80, prompt: 2000, time: 160, error: 500, step: 500 };

export type ConversationSubagentStep = {
  id: string;
  kind: (typeof CONVERSATION_SUBAGENT_STEP_KINDS)[number];
  text: string;
};

/** A helper that an agent's turn started. */
export type ConversationSubagent = {
  id: string;
  title: string;
  agentType: string | null;
  prompt: string | null;
  status: (typeof CONVERSATION_SUBAGENT_STATUSES)[number];
  startedAt: string;
  endedAt: string | null;
  steps: ConversationSubagentStep[];
  error: string | null;
  /**
   * True or absent, but not false: the guard rejects false, and the clamp leaves the key out.
   */
  background?: true;
};

export const isConversationSubagentStep = recordGuard<ConversationSubagentStep>({
  id: isIdentifier,
  kind: anyOf(CONVERSATION_SUBAGENT_STEP_KINDS),
  text: textUpTo(LENGTHS.step),
});

const isConversationSubagent = recordGuard<ConversationSubagent>(
  {
    id: isIdentifier,
    title: textUpTo(LENGTHS.title),
    agentType: nullableOf(textUpTo(LENGTHS.agentType)),
    prompt: nullableOf(textUpTo(LENGTHS.prompt)),
    status: anyOf(CONVERSATION_SUBAGENT_STATUSES),
    startedAt: isTimeText,
    endedAt: nullableOf(isTimeText),
    steps: listOf(isConversationSubagentStep, CONVERSATION_SUBAGENT_STEP_LIMIT),
    error: nullableOf(textUpTo(LENGTHS.error)),
  },
  { background: isTrue },
);

export const isConversationSubagents = listOf(isConversationSubagent, CONVERSATION_SUBAGENT_LIMIT);

/** Bounds and cleans the list, keeping each subagent's latest steps; null when none is left. */
export function clampConversationSubagents(
  subagents: readonly ConversationSubagent[],
): ConversationSubagent[] | null {
  const kept = new Map<string, ConversationSubagent>();
  for (const subagent of subagents) {
    // This counts the subagents kept, not those read, so skipped ones use up no place. Once 24 are
    // kept, the rest of the list is dropped.
    if (kept.size === CONVERSATION_SUBAGENT_LIMIT) break;
    // The first subagent with an id wins; a later one with the same id is skipped, not merged.
    if (!isIdentifier(subagent.id) || kept.has(subagent.id)) continue;
    kept.set(subagent.id, clampSubagent(subagent));
  }
  return kept.size === 0 ? null : [...kept.values()];
}

function clampSubagent(subagent: ConversationSubagent): ConversationSubagent {
  // Steps are cleaned and filtered before the slice, so empty ones take no place: of 60 steps with
  // 5 empty, 55 remain and the last 40 stay. Type, prompt and error become null when no text is
  // left, while the title may end up empty. The prompt is trimmed only at its ends, which keeps
  // its inner line breaks.
  return {
    id: subagent.id,
    title: cleanText(subagent.title, LENGTHS.title),
    agentType: cleanText(subagent.agentType ?? '', LENGTHS.agentType) || null,
    prompt: subagent.prompt?.trim().slice(0, LENGTHS.prompt) || null,
    status: subagent.status,
    startedAt: subagent.startedAt.slice(0, LENGTHS.time),
    endedAt: subagent.endedAt?.slice(0, LENGTHS.time) ?? null,
    steps: subagent.steps
      .map(({ id, kind, text }) => ({ id, kind, text: cleanText(text, LENGTHS.step) }))
      .filter(({ id, text }) => isIdentifier(id) && text !== '')
      .slice(-CONVERSATION_SUBAGENT_STEP_LIMIT),
    error: cleanText(subagent.error ?? '', LENGTHS.error) || null,
    ...(subagent.background === true && { background: true }),
  };
}

export function conversationSubagentsText(subagents: readonly ConversationSubagent[]): string {
  // Using || rather than ?? lets an empty title fall through to the type, and a null or empty type
  // to the id.
  return subagents.map(({ title, agentType, id }) => `- ${title || agentType || id}`).join('\n');
}
