/*
 * Records a person's answers in the message that asked: a resolution on the prompt and, where the
 * message has a `uiBlock`, a new state on that block. Both are changed in place, and publishing is
 * left to the caller. Answers to secret questions are kept out of what either one stores.
 */
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type {
  AgentQuestionPrompt,
  PromptAnswers,
  PromptResolution,
  PromptResponse,
} from '#/contracts/conversation/question-prompts';
import { uiBlockResponseFromAnswers } from '#/contracts/question-blocks/ui-block-answers';
import { uiBlockOutcomeText } from '#/contracts/question-blocks/ui-block-response';
import { now } from '../../now';

/** Writes the answers down in the message that asked. No answer at all cancels the questions. */
export function answerQuestions(
  message: ConversationMessage,
  prompt: AgentQuestionPrompt,
  answers: PromptAnswers,
): void {
  prompt.resolution = resolutionOf(prompt, answers);
  answerBlock(message, withoutSecrets(prompt, answers));
}

function resolutionOf(
  { questions }: AgentQuestionPrompt,
  answers: PromptAnswers,
): PromptResolution {
  // Only an object without keys cancels. With `{ a: [] }` the prompt is answered and question `a`
  // is skipped.
  if (Object.keys(answers).length === 0) return { status: 'cancelled' };
  const responses = questions.map(({ id, isSecret }): [string, PromptResponse] => {
    const given = answers[id] ?? [];
    if (given.length === 0) return [id, { status: 'skipped' }];
    // For a secret, only the fact that it was answered is kept: spreading `false` adds no
    // `answers`.
    return [id, { status: 'answered', ...(!isSecret && { answers: given }) }];
  });
  return { status: 'answered', responses: Object.fromEntries(responses) };
}

/** What is kept of the answers. */
function withoutSecrets({ questions }: AgentQuestionPrompt, answers: PromptAnswers): PromptAnswers {
  const secrets = new Set(questions.filter(({ isSecret }) => isSecret).map(({ id }) => id));
  return Object.fromEntries(Object.entries(answers).filter(([id]) => !secrets.has(id)));
}

function answerBlock({ uiBlock }: ConversationMessage, answers: PromptAnswers): void {
  if (!uiBlock) return;
  const response = uiBlockResponseFromAnswers(uiBlock.spec, answers);
  // A falsy response closes the block with no outcome.
  uiBlock.state = response
    ? {
        status: 'answered',
        response,
        respondedAt: now(),
        outcome: uiBlockOutcomeText(uiBlock.spec, response),
      }
    : { status: 'closed' };
}
