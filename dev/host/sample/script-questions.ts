/*
 * Builds the steps of a scripted conversation in which somebody is asked something. asks wraps one
 * question and hands it to asksAll, while asksWith adds a block with a state of its own; both ways
 * end in says. The request id becomes the id of the message too, so others can refer to it. A null
 * resolution means that the question is still open.
 */
import type {
  AgentPromptOption,
  AgentPromptQuestion,
  PromptAnswers,
  PromptResolution,
} from '#/contracts/conversation/question-prompts';
import { uiBlockAnswersFromResponse } from '#/contracts/question-blocks/ui-block-answers';
import { uiBlockFallbackQuestions } from '#/contracts/question-blocks/ui-block-fallback';
import {
  type UiBlockResponse,
  uiBlockOutcomeText,
} from '#/contracts/question-blocks/ui-block-response';
import { UI_BLOCK_VERSION, type UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';
import { type Members, type Step, says } from './script';

const ITEM_TYPE = 'question_prompt';

const answered = (answers: PromptAnswers): PromptResolution => ({
  status: 'answered',
  responses: Object.fromEntries(
    Object.entries(answers).map(([id, texts]) => [id, { status: 'answered', answers: texts }]),
  ),
});

/**
 * The two words for an ending become a status, and other text is the answer: 'Cards too' is filed
 * as ['Cards too'] under the key answer. No outcome, or an empty one, gives null.
 */
function resolutionOf(outcome?: string): PromptResolution | null {
  if (outcome === 'cancelled' || outcome === 'expired') return { status: outcome };
  return outcome ? answered({ answer: [outcome] }) : null;
}

type Question = { header: string; question: string; options?: AgentPromptOption[] };

/** A plain question. Without an outcome it is still open; a text is the answer. */
export function asks(
  requestId: string,
  { header, question, options }: Question,
  outcome?: string | 'cancelled' | 'expired',
  members?: Members,
): Step {
  // The id has to be the key under which resolutionOf files the answer, or the two no longer
  // match.
  const asked = { id: 'answer', header, question, isSecret: false, options: options ?? null };
  return asksAll(requestId, [asked], members, resolutionOf(outcome));
}

/** Several questions at once. */
export const asksAll = (
  requestId: string,
  questions: AgentPromptQuestion[],
  members?: Members,
  resolution: PromptResolution | null = null,
): Step =>
  says(questions[0]?.question ?? '', {
    id: requestId,
    itemType: ITEM_TYPE,
    questionPrompt: { requestId, questions, resolution },
    ...members,
  });

/** A question with buttons or fields; without a response it is still open. */
export function asksWith(
  requestId: string,
  spec: UiBlockSpec,
  response?: UiBlockResponse,
  members?: Members,
): Step {
  // The prompt and the block are filled from the same response, so they are open or answered
  // together.
  return says('', {
    id: requestId,
    itemType: ITEM_TYPE,
    questionPrompt: {
      requestId,
      questions: uiBlockFallbackQuestions(spec),
      resolution: response ? answered(uiBlockAnswersFromResponse(spec, response)) : null,
    },
    uiBlock: {
      version: UI_BLOCK_VERSION,
      blockId: requestId,
      spec,
      state: response
        ? { status: 'answered', response, outcome: uiBlockOutcomeText(spec, response) }
        : { status: 'pending' },
    },
    ...members,
  });
}
