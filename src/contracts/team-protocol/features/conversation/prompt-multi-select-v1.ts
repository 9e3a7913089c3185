/*
 * Carries the multiSelect flag of questions from a wire record over to its decoded counterpart.
 * Events are told apart by type, conversations go through mergeMessages, and every way ends in
 * withFlags, which pairs the questions by index. The decoded side decides what exists and the wire
 * only adds flags, so a wire without matching questions changes nothing. Changed records are
 * copies.
 */
import { type DynamicRecord, isDynamicRecord } from '../../../values/value-guards';
import { eventConversationKey, mergeMessages } from '../../adapters/conversation-merges';

/** Questions that can be answered with several of their options. */
export const TEAM_PROMPT_MULTI_SELECT_CAPABILITY = 'prompt-multi-select-v1';

/** The questions of both lists belong together by their place. */
function withFlags(questions: readonly unknown[], wireQuestions: unknown): unknown[] {
  // A missing list counts as empty, so each question finds no partner and stays as it is. Pairing
  // by index holds only while decoding neither drops nor reorders questions.
  const wire: readonly unknown[] = Array.isArray(wireQuestions) ? wireQuestions : [];
  return questions.map((question, index) => {
    const wireQuestion = wire[index];
    if (!isDynamicRecord(question) || !isDynamicRecord(wireQuestion)) return question;
    const { multiSelect } = wireQuestion;
    // False means the same as absent and is not copied. Wire flags of true and false therefore
    // mark the first question and return the second untouched.
    if (multiSelect === undefined || multiSelect === false) return question;
    // Null, 1 or 'true' end up here: a malformed flag is refused, not read as false.
    if (multiSelect !== true) throw new Error('Invalid prompt multi-select flag.');
    return { ...question, multiSelect };
  });
}

/** For a record that holds questions; one without them is given back as it is. */
function withQuestionFlags(holder: DynamicRecord, wireQuestions: unknown): DynamicRecord {
  const { questions } = holder;
  return Array.isArray(questions)
    ? { ...holder, questions: withFlags(questions, wireQuestions) }
    : holder;
}

export function withConversationPromptMultiSelect<Conversation>(
  decoded: Conversation,
  wire: unknown,
): Conversation {
  return mergeMessages(decoded, wire, {
    // Tells a message without a prompt (undefined) from a prompt without questions (null).
    // withFlags takes null for an empty list.
    read: ({ questionPrompt }) =>
      isDynamicRecord(questionPrompt) ? (questionPrompt.questions ?? null) : undefined,
    // Looks at the decoded message again, as a prompt on the wire does not mean that decoding kept
    // one.
    restore: (message, wireQuestions) =>
      isDynamicRecord(message.questionPrompt)
        ? { ...message, questionPrompt: withQuestionFlags(message.questionPrompt, wireQuestions) }
        : message,
  });
}

/**
 * Has to stay in step with withEventPromptMultiSelect, which handles the first two types itself
 * and finds the conversation of others through eventConversationKey.
 */
const EVENTS_WITH_QUESTIONS: ReadonlySet<unknown> = new Set([
  'prompt',
  'runtime-snapshot',
  'conversation',
  'conversation-page',
]);

export function eventHasPromptQuestions(type: unknown): boolean {
  return EVENTS_WITH_QUESTIONS.has(type);
}

function withSnapshotFlags(snapshot: DynamicRecord, wireSnapshot: DynamicRecord): DynamicRecord {
  const { pendingPrompts } = snapshot;
  if (!Array.isArray(pendingPrompts)) return snapshot;
  // Prompts are paired by place, just like the questions inside them.
  const wirePrompts = Array.isArray(wireSnapshot.pendingPrompts) ? wireSnapshot.pendingPrompts : [];
  return {
    ...snapshot,
    pendingPrompts: pendingPrompts.map((prompt: unknown, index) => {
      const wirePrompt: unknown = wirePrompts[index];
      return isDynamicRecord(prompt) && isDynamicRecord(wirePrompt)
        ? withQuestionFlags(prompt, wirePrompt.questions)
        : prompt;
    }),
  };
}

export function withEventPromptMultiSelect(event: unknown, wire: unknown): unknown {
  if (!isDynamicRecord(event) || !isDynamicRecord(wire)) return event;
  // Here the event itself holds the questions, with no questionPrompt around them.
  if (event.type === 'prompt') return withQuestionFlags(event, wire.questions);
  if (event.type === 'runtime-snapshot') {
    return isDynamicRecord(event.snapshot) && isDynamicRecord(wire.snapshot)
      ? { ...event, snapshot: withSnapshotFlags(event.snapshot, wire.snapshot) }
      : event;
  }
  const key = eventConversationKey(event.type);
  // An event without a conversation, or with a type that has none, is returned as it is, so the
  // merge never gets undefined to work on.
  return key === null || event[key] === undefined
    ? event
    : { ...event, [key]: withConversationPromptMultiSelect(event[key], wire[key]) };
}
