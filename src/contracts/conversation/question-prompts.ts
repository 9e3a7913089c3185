/*
 * Describes the questions an agent puts to a person, the responses, and how the whole prompt
 * ended, with guards for values of unknown origin. The prompt guard builds on the others: it
 * checks each question with its options, then the resolution, and through that each response. Text
 * lengths and the numbers of questions and options come from the shared input limits.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { listOf, mapOf, nullableOf, recordGuard, textUpTo } from '../values/record-guard';
import {
  isBoolean,
  isDynamicRecord,
  isRequestId,
  isString,
  type RequestId,
} from '../values/value-guards';

/** The prompt question by which a person decides on what an MCP server asks for. */
export const MCP_ELICITATION_DECISION_QUESTION_ID = 'mcp-elicitation-decision';

export type AgentPromptOption = { label: string; description: string };

export type AgentPromptQuestion = {
  id: string;
  header: string;
  question: string;
  isSecret: boolean;
  multiSelect?: boolean;
  /** Null when the answer is typed. */
  options: AgentPromptOption[] | null;
};

/** A secret question is answered without `answers`. */
export type PromptResponse = { status: 'answered'; answers?: string[] } | { status: 'skipped' };

export type PromptResolution =
  /** The responses by question id. */
  | { status: 'answered'; responses: Record<string, PromptResponse> }
  | { status: 'cancelled' }
  | { status: 'expired' };

export type AgentQuestionPrompt = {
  requestId: RequestId;
  questions: AgentPromptQuestion[];
  /** Null while the questions are open. */
  resolution: PromptResolution | null;
};

/** The answer texts by question id. */
export type PromptAnswers = Record<string, string[]>;

/**
 * The second argument holds the fields that may be absent. Options are required but may be null,
 * which marks a typed answer.
 */
export const isAgentPromptQuestion = recordGuard<AgentPromptQuestion>(
  {
    id: textUpTo(INPUT_LIMITS.identifier),
    header: textUpTo(INPUT_LIMITS.promptHeader),
    question: textUpTo(INPUT_LIMITS.promptQuestion),
    isSecret: isBoolean,
    options: nullableOf(
      listOf(
        recordGuard<AgentPromptOption>({
          label: textUpTo(INPUT_LIMITS.promptOptionLabel),
          description: textUpTo(INPUT_LIMITS.promptOptionDescription),
        }),
        INPUT_LIMITS.promptOptions,
      ),
    ),
  },
  { multiSelect: isBoolean },
);

const isTextList = listOf(isString);

function isPromptResponse(value: unknown): value is PromptResponse {
  if (!isDynamicRecord(value)) return false;
  // The status decides what else is checked. A skipped response passes at once; an answered one
  // may lack answers, as for a secret question, but if present they must be a list of strings.
  return (
    value.status === 'skipped' ||
    (value.status === 'answered' && (value.answers === undefined || isTextList(value.answers)))
  );
}

const areResponses = mapOf(isString, isPromptResponse);

function isPromptResolution(value: unknown): value is PromptResolution {
  if (!isDynamicRecord(value)) return false;
  // Only an answered prompt carries responses, so they are checked for that status alone.
  // Cancelled and expired pass on the status by itself.
  return (
    value.status === 'cancelled' ||
    value.status === 'expired' ||
    (value.status === 'answered' && areResponses(value.responses))
  );
}

/**
 * Null is a valid resolution, so a prompt passes while its questions are still open.
 */
export const isAgentQuestionPrompt = recordGuard<AgentQuestionPrompt>({
  requestId: isRequestId,
  questions: listOf(isAgentPromptQuestion, INPUT_LIMITS.promptQuestions),
  resolution: nullableOf(isPromptResolution),
});
