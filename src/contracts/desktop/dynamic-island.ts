/*
 * Describes what the agents of one host show the user and what the user can do in return, as two
 * unions with a runtime guard for each. A presentation is told apart by its mode and an action by
 * its type, and the guard listed under that value checks the rest. Small guards for ids, titles,
 * agents and approvals are built first and shared by the variants, so a changed limit applies
 * wherever the guard is used. They are constants evaluated from top to bottom, so each must stand
 * above those that use it.
 */
import {
  APPROVAL_KINDS,
  type ApprovalKind,
  type ApprovalPermissions,
} from '../agents/agent-approvals';
import { type AvatarHue, isAvatarHue } from '../agents/avatar-values';
import type { AgentPromptOption, AgentPromptQuestion } from '../conversation/question-prompts';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  filledTextUpTo,
  integerFrom,
  listOf,
  mapOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isRequestId, type RequestId } from '../values/value-guards';
import { variantGuard } from '../values/variant-guard';

/** The highest count that a presentation carries. */
export const DYNAMIC_ISLAND_MAX_COUNT = 10_000;

/**
 * Bounds the ids of servers, agents, turns and messages, and the avatar seed too. Question ids and
 * client message ids go by INPUT_LIMITS.identifier instead.
 */
const ID_LENGTH = 160;
const DETAIL_LENGTH = 600;
/**
 * A list with a fourth item fails the guard and takes the whole presentation with it, so a sender
 * has to cut the list first.
 */
const WORKING_ITEMS = 3;
/**
 * Counts for read and write separately, so one approval can name up to six paths.
 */
const PERMISSION_PATHS = 3;

export type DynamicIslandAgentIdentity = {
  id: string;
  name: string;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  avatarUrl: string | null;
};

export type DynamicIslandWorkingItem = {
  agent: DynamicIslandAgentIdentity;
  /** What the agent works on. */
  task: string;
  /**
   * Null where there is no turn to name. The member itself can't be left out, unlike the turnId of
   * an attention item.
   */
  turnId: string | null;
};

/**
 * Drops multiSelect to match DynamicIslandAnswers, which holds exactly one text for each question.
 */
export type DynamicIslandQuestionItem = Omit<AgentPromptQuestion, 'multiSelect'>;

type AttentionItem = {
  requestId: RequestId;
  /** The turn that waits: servers use the id of a request again in others. */
  turnId?: string;
  agent: DynamicIslandAgentIdentity;
  title: string;
  detail: string | null;
};

/**
 * One shape serves each kind. Nothing ties the kind to the other members, so a reader must expect
 * null in them whatever the kind is.
 */
export type DynamicIslandApproval = {
  kind: ApprovalKind;
  command: string | null;
  cwd: string | null;
  reason: string | null;
  grantRoot: string | null;
  permissions: ApprovalPermissions | null;
};

/** What the agents of one host do, or what they need from the user. */
export type DynamicIslandPresentation = { serverId: string } & (
  | { mode: 'idle' }
  | { mode: 'working'; working: DynamicIslandWorkingItem[] }
  | {
      mode: 'message';
      unreadCount: number;
      message: {
        agent: DynamicIslandAgentIdentity;
        messageId: string;
        text: string;
        createdAt: string;
      };
    }
  | {
      mode: 'question';
      item: AttentionItem & { questions: DynamicIslandQuestionItem[] };
      remainingCount: number;
    }
  | {
      mode: 'approval';
      item: AttentionItem & { truncated: boolean; approval: DynamicIslandApproval };
      remainingCount: number;
    }
  | { mode: 'takeover'; item: AttentionItem }
  | { mode: 'failed'; item: Omit<AttentionItem, 'requestId'> & { turnId: string } }
);

export const IDLE_DYNAMIC_ISLAND_PRESENTATION: DynamicIslandPresentation = {
  serverId: 'local',
  mode: 'idle',
};

const isId = nonEmptyTextUpTo(ID_LENGTH);
const isTitle = nonEmptyTextUpTo(180);
/**
 * Empty text fails here, so a sender has to turn an empty detail, command or reason into null.
 */
const isNullableDetail = nullableOf(nonEmptyTextUpTo(DETAIL_LENGTH));
/**
 * Both ends are included: 10,000 passes and 10,001 makes the whole presentation fail, so larger
 * counts must be capped before they are sent.
 */
const isItemCount = integerFrom(0, DYNAMIC_ISLAND_MAX_COUNT);

const isAgentIdentity = recordGuard<DynamicIslandAgentIdentity>({
  id: isId,
  name: nonEmptyTextUpTo(120),
  avatarSeed: isId,
  avatarHue: nullableOf(isAvatarHue),
  avatarUrl: nullableOf(nonEmptyTextUpTo(2048)),
});

const isWorkingItem = recordGuard<DynamicIslandWorkingItem>({
  agent: isAgentIdentity,
  task: nonEmptyTextUpTo(240),
  turnId: nullableOf(isId),
});

const isQuestionOption = recordGuard<AgentPromptOption>({
  label: nonEmptyTextUpTo(INPUT_LIMITS.promptOptionLabel),
  description: nonEmptyTextUpTo(INPUT_LIMITS.promptOptionDescription),
});
const isQuestionItem = recordGuard<DynamicIslandQuestionItem>({
  id: nonEmptyTextUpTo(INPUT_LIMITS.identifier),
  header: nonEmptyTextUpTo(INPUT_LIMITS.promptHeader),
  question: nonEmptyTextUpTo(INPUT_LIMITS.promptQuestion),
  isSecret: isBoolean,
  options: nullableOf(listOf(isQuestionOption, INPUT_LIMITS.promptOptions)),
});

/**
 * An empty list passes. An approval that asks for read access alone still has to send an empty
 * write list, since neither member may be missing.
 */
const isPaths = listOf(nonEmptyTextUpTo(DETAIL_LENGTH), PERMISSION_PATHS);
const isApproval = recordGuard<DynamicIslandApproval>({
  kind: anyOf(APPROVAL_KINDS),
  command: isNullableDetail,
  cwd: isNullableDetail,
  reason: isNullableDetail,
  grantRoot: isNullableDetail,
  permissions: nullableOf(
    recordGuard<ApprovalPermissions>({
      fileSystem: recordGuard<ApprovalPermissions['fileSystem']>({ read: isPaths, write: isPaths }),
      network: isBoolean,
    }),
  ),
});

/**
 * Shared by the question, approval and takeover items. The failed item spells out its members
 * instead, because it has no requestId and can't do without its turnId.
 */
const ATTENTION_ITEM = {
  requestId: isRequestId,
  agent: isAgentIdentity,
  title: isTitle,
  detail: isNullableDetail,
};
/**
 * Goes in as the second argument of recordGuard, for members that may be absent but must fit when
 * present: an item without turnId passes, one with an empty turnId doesn't.
 */
const OF_TURN = { turnId: isId };

/**
 * A new mode needs an entry here before it can pass. The record guards don't list mode and let
 * unnamed members through, so an accepted value is the object as given, possibly with extra
 * members, and not a trimmed copy.
 */
export const isDynamicIslandPresentation = variantGuard<DynamicIslandPresentation, 'mode'>('mode', {
  idle: recordGuard({ serverId: isId }),
  working: recordGuard({ serverId: isId, working: listOf(isWorkingItem, WORKING_ITEMS) }),
  message: recordGuard({
    serverId: isId,
    unreadCount: isItemCount,
    message: recordGuard({
      agent: isAgentIdentity,
      messageId: isId,
      text: nonEmptyTextUpTo(600),
      createdAt: nonEmptyTextUpTo(80),
    }),
  }),
  question: recordGuard({
    serverId: isId,
    item: recordGuard(
      { ...ATTENTION_ITEM, questions: listOf(isQuestionItem, INPUT_LIMITS.promptQuestions) },
      OF_TURN,
    ),
    remainingCount: isItemCount,
  }),
  approval: recordGuard({
    serverId: isId,
    item: recordGuard({ ...ATTENTION_ITEM, truncated: isBoolean, approval: isApproval }, OF_TURN),
    remainingCount: isItemCount,
  }),
  takeover: recordGuard({ serverId: isId, item: recordGuard(ATTENTION_ITEM, OF_TURN) }),
  failed: recordGuard({
    serverId: isId,
    item: recordGuard({
      turnId: isId,
      agent: isAgentIdentity,
      title: isTitle,
      detail: isNullableDetail,
    }),
  }),
});

/** One answer to each question, by the question's id. */
export type DynamicIslandAnswers = Record<string, [string]>;

/**
 * The 1 is only an upper bound, so an empty list gets through here and is left to
 * isDynamicIslandAnswers.
 */
const isAnswerMap = mapOf(
  nonEmptyTextUpTo(INPUT_LIMITS.identifier),
  listOf(nonEmptyTextUpTo(INPUT_LIMITS.directMessageText), 1),
  INPUT_LIMITS.promptQuestions,
);

/**
 * Adds what the map guard can't express: at least one answer, exactly one text in each, and a cap
 * on all texts together. The ids aren't compared with those of the prompt, which isn't at hand
 * here.
 */
function isDynamicIslandAnswers(value: unknown): value is DynamicIslandAnswers {
  if (!isAnswerMap(value)) return false;
  const answers = Object.values(value);
  // Empty lists are refused only further down, hence the fallback to 0. For { a: ['yes'], b:
  // ['no'] } the sum is 5.
  const totalLength = answers.reduce((length, [answer]) => length + (answer?.length ?? 0), 0);
  return (
    answers.length > 0 &&
    answers.every((answer) => answer.length === 1) &&
    totalLength <= INPUT_LIMITS.promptAnswersTotalText
  );
}

type AgentTarget = { serverId: string; agentId: string };

/** What the user did. */
export type DynamicIslandAction =
  | { type: 'open-app' }
  | (AgentTarget &
      (
        | { type: 'open-agent' }
        | { type: 'open-message'; messageId: string }
        | { type: 'send-message'; text: string; clientMessageId: string }
        | { type: 'stop-agent' | 'open-failure' | 'dismiss-failure'; turnId: string }
        | { type: 'review-attention'; requestId: RequestId }
        | { type: 'respond-approval'; requestId: RequestId; decision: 'accept' | 'decline' }
        | { type: 'answer-prompt'; requestId: RequestId; answers: DynamicIslandAnswers }
      ));

const TARGET = { serverId: isId, agentId: isId };
/**
 * Serves the three actions that concern one turn. The turnId is required here, though an attention
 * item may come without one.
 */
const isTurnAction = recordGuard<AgentTarget & { turnId: string }>({ ...TARGET, turnId: isId });

export const isDynamicIslandAction = variantGuard<DynamicIslandAction, 'type'>('type', {
  'open-app': isDynamicRecord,
  'open-agent': recordGuard(TARGET),
  'open-message': recordGuard({ ...TARGET, messageId: isId }),
  'send-message': recordGuard({
    ...TARGET,
    text: filledTextUpTo(INPUT_LIMITS.directMessageText),
    clientMessageId: nonEmptyTextUpTo(INPUT_LIMITS.identifier),
  }),
  'stop-agent': isTurnAction,
  'open-failure': isTurnAction,
  'dismiss-failure': isTurnAction,
  'review-attention': recordGuard({ ...TARGET, requestId: isRequestId }),
  'respond-approval': recordGuard({
    ...TARGET,
    requestId: isRequestId,
    decision: anyOf(['accept', 'decline']),
  }),
  'answer-prompt': recordGuard({
    ...TARGET,
    requestId: isRequestId,
    answers: isDynamicIslandAnswers,
  }),
});
