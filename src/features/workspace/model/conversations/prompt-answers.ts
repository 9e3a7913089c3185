/*
 * Finds the next open question of a prompt, turns the given answers into a resolution, and turns a
 * resolution into the text that the chat shows. Answers are looked up by question id among an
 * object's own keys only, so an id such as constructor finds nothing inherited. Secret answers are
 * dropped when the resolution is made, and the label does not show them either.
 */
import type {
  AgentPromptQuestion,
  PromptAnswers,
  PromptResolution,
  PromptResponse,
} from '#/contracts/conversation/question-prompts';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';

/**
 * Null means not answered yet, while an empty list means answered with nothing, which later reads
 * as skipped.
 */
const answersTo = (
  answers: PromptAnswers,
  { id }: AgentPromptQuestion,
): readonly string[] | null => (Object.hasOwn(answers, id) ? (answers[id] ?? []) : null);

/** The next question without an answer: those behind the current one first, and itself last. */
export function nextUnansweredQuestion(
  questions: readonly AgentPromptQuestion[],
  answers: PromptAnswers,
  index: number,
): number | null {
  // Starting at 1 and ending at the length brings the current question last: of three, index 1
  // gives 2, 0, 1. Without questions the loop does not run, and the result is null.
  for (let step = 1; step <= questions.length; step += 1) {
    const next = (index + step) % questions.length;
    const question = questions[next];
    if (question && answersTo(answers, question) === null) return next;
  }
  return null;
}

/** What the answers make of the prompt. Those to secret questions stay out of it. */
export function answeredPromptResolution(
  questions: readonly AgentPromptQuestion[],
  answers: PromptAnswers,
): PromptResolution {
  // No entry at all cancels the whole prompt; a single one, even an empty list, makes the others
  // skipped.
  if (Object.keys(answers).length === 0) return { status: 'cancelled' };
  const responseTo = (question: AgentPromptQuestion): PromptResponse => {
    const given = answersTo(answers, question) ?? [];
    if (given.length === 0) return { status: 'skipped' };
    return question.isSecret ? { status: 'answered' } : { status: 'answered', answers: [...given] };
  };
  return {
    status: 'answered',
    responses: Object.fromEntries(questions.map((question) => [question.id, responseTo(question)])),
  };
}

/** How an answered question reads in the chat. */
export function promptAnswerLabel(
  question: AgentPromptQuestion,
  resolution: PromptResolution,
  t: Translate<MobileKey>,
): string {
  if (resolution.status === 'cancelled') return t('mobile.chat.question.answerCancelled');
  if (resolution.status !== 'answered') return t('mobile.chat.question.answerExpired');
  const { responses } = resolution;
  const response = Object.hasOwn(responses, question.id) ? responses[question.id] : undefined;
  // A question without a response of its own also ends here.
  if (response?.status !== 'answered') return t('mobile.chat.question.answerSkipped');
  if (question.isSecret || !response.answers) return t('mobile.chat.question.privateAnswer');
  // A list with one empty text joins to an empty string and so reads as skipped.
  return response.answers.join(', ') || t('mobile.chat.question.answerSkipped');
}
