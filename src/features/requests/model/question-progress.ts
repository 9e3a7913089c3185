import type {
  AgentPromptQuestion,
  PromptAnswers,
  PromptResolution,
} from '#/contracts/conversation/question-prompts';
import { nextUnansweredQuestion } from '#/features/workspace/model/conversations/prompt-answers';

type Questions = readonly AgentPromptQuestion[];

/** What became of answers that were sent: one of the two is set. */
export type SentAnswers = {
  resolution: PromptResolution | null;
  /** What did not arrive, without the answers to secret questions. */
  failedAnswers: PromptAnswers | null;
};

/** How far the user is with one prompt. */
export type QuestionProgress = SentAnswers & {
  scopeId: string;
  index: number;
  answers: PromptAnswers;
  /** What is typed, by question. */
  drafts: ReadonlyMap<string, string>;
  pending: boolean;
  lostPrivateAnswer: boolean;
  replyInChat: boolean;
};

export const startQuestions = (scopeId: string): QuestionProgress => ({
  scopeId,
  index: 0,
  answers: {},
  drafts: new Map(),
  pending: false,
  resolution: null,
  failedAnswers: null,
  lostPrivateAnswer: false,
  replyInChat: false,
});

export function withoutSecrets(questions: Questions, answers: PromptAnswers): PromptAnswers {
  const secrets = new Set(questions.filter(({ isSecret }) => isSecret).map(({ id }) => id));
  return Object.fromEntries(Object.entries(answers).filter(([id]) => !secrets.has(id)));
}

/** Answers the shown question. `next` is the one to show then, or null when all have an answer. */
export function answerQuestion(
  { index, answers }: Pick<QuestionProgress, 'index' | 'answers'>,
  questions: Questions,
  texts: string[],
): { answers: PromptAnswers; next: number | null } {
  const id = questions[index]?.id ?? '';
  const given = { ...answers, [id]: texts };
  return { answers: given, next: nextUnansweredQuestion(questions, given, index) };
}

/**
 * After a failure the answers stay, but for private ones: where such a one was sent, it is the next to be
 * asked for.
 */
export function afterSending(
  progress: QuestionProgress,
  questions: Questions,
  sent: PromptAnswers,
  result: SentAnswers,
): QuestionProgress {
  const after = { ...progress, ...result, pending: false, drafts: new Map() };
  if (!result.failedAnswers) return { ...after, answers: {} };
  const answers = withoutSecrets(questions, progress.answers);
  const lostPrivateAnswer = questions.some(
    ({ id, isSecret }) => isSecret && Object.hasOwn(sent, id) && sent[id]?.length,
  );
  const missing = lostPrivateAnswer
    ? nextUnansweredQuestion(questions, answers, progress.index)
    : null;
  return { ...after, answers, lostPrivateAnswer, index: missing ?? progress.index };
}
