import { INPUT_LIMITS } from '../values/input-limits';
import { listOf, recordGuard, textUpTo } from '../values/record-guard';
import { isIdentifier } from '../values/value-guards';

const isQuestionText = textUpTo(INPUT_LIMITS.messageText);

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
  question: (value): value is string => isQuestionText(value) && value.trim() !== '',
  earlier: listOf(
    recordGuard<SideQuestionTurn>({
      question: isQuestionText,
      answer: textUpTo(INPUT_LIMITS.sideQuestionAnswer),
    }),
    INPUT_LIMITS.sideQuestionTurns,
  ),
});

export function parseAskSideQuestion(value: unknown): AskSideQuestion {
  if (!isAskSideQuestion(value)) throw new Error('Provide a valid side question.');
  return {
    agentId: value.agentId,
    question: value.question.trim(),
    earlier: value.earlier.map(({ question, answer }) => ({ question, answer })),
  };
}
