/*
 * Checks a question put to an agent on the side, together with the earlier turns sent along, and
 * returns a copy of it or throws one general error.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { filledTextUpTo, listOf, recordGuard, textUpTo } from '../values/record-guard';
import { isIdentifier } from '../values/value-guards';

export type SideQuestionTurn = { question: string; answer: string };

/** A question to an agent outside its conversation. */
export type AskSideQuestion = {
  agentId: string;
  question: string;
  /** What was asked and answered before on the side, oldest first. */
  earlier: SideQuestionTurn[];
};

const isAskSideQuestion = recordGuard<AskSideQuestion>({
  agentId: isIdentifier,
  question: filledTextUpTo(INPUT_LIMITS.messageText),
  earlier: listOf(
    recordGuard<SideQuestionTurn>({
      question: textUpTo(INPUT_LIMITS.messageText),
      answer: textUpTo(INPUT_LIMITS.sideQuestionAnswer),
    }),
    INPUT_LIMITS.sideQuestionTurns,
  ),
});

/**
 * Only the new question is trimmed; earlier turns keep their texts as sent. Copying by name drops
 * unknown keys from the request and from each turn.
 */
export function parseAskSideQuestion(value: unknown): AskSideQuestion {
  if (!isAskSideQuestion(value)) throw new Error('Provide a valid side question.');
  return {
    agentId: value.agentId,
    question: value.question.trim(),
    earlier: value.earlier.map(({ question, answer }) => ({ question, answer })),
  };
}
