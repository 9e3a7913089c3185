/*
 * Describes the records of running agents as shapes built from smaller shapes, each text and list
 * with its own limit. Approvals come in a full and a compact form made by one builder, and the
 * runtime snapshot takes the compact one. The snapshot also limits how many requests may be
 * pending in all. The guards at the end test a single record against these shapes.
 */
import { anyOf, textUpTo } from '../../values/record-guard';
import { isBoolean } from '../../values/runtime-values';
import { jsonGuard, list, orNull, type RecordShape, record } from './record-shapes';
import { AVATAR_MEMBERS } from './records';
import { isV1Identifier, isV1RequestId } from './values';

// What agents are doing and waiting for: the runtime snapshot, and the requests that events bring.

const TURN_MEMBERS = {
  botId: isV1Identifier,
  threadId: isV1Identifier,
  turnId: isV1Identifier,
};

export const BROWSER_TAKEOVER = record({
  requestId: isV1RequestId,
  ...TURN_MEMBERS,
  tabId: isV1Identifier,
});

/**
 * "text" limits the command and the reason, "path" limits the working directory, the grant root
 * and each listed path, and "paths" limits the number of entries in the read list and in the write
 * list separately.
 */
type ApprovalLimits = { text: number; path: number; paths: number };

/**
 * Both forms of an approval are built here, so a member added once appears in both and they differ
 * only in limits and in "truncated".
 */
function approvalMembers({ text, path, paths }: ApprovalLimits) {
  return {
    requestId: isV1RequestId,
    ...TURN_MEMBERS,
    kind: anyOf(['command', 'file-change', 'permissions']),
    command: orNull(textUpTo(text)),
    cwd: orNull(textUpTo(path)),
    reason: orNull(textUpTo(text)),
    grantRoot: orNull(textUpTo(path)),
    permissions: orNull(
      record({
        fileSystem: record({
          read: list(textUpTo(path), paths),
          write: list(textUpTo(path), paths),
        }),
        network: isBoolean,
      }),
    ),
  };
}

export const APPROVAL = record(approvalMembers({ text: 100_000, path: 4096, paths: 100 }));

/** The short form inside a runtime snapshot. */
const COMPACT_APPROVAL = record({
  ...approvalMembers({ text: 240, path: 240, paths: 3 }),
  truncated: isBoolean,
});

const RUNTIME_BOT = record({
  id: isV1Identifier,
  name: textUpTo(80),
  notifications: isBoolean,
  preview: textUpTo(240),
  updatedAt: orNull(textUpTo(160)),
  ...AVATAR_MEMBERS,
});

const RUNTIME_TURN = record(TURN_MEMBERS);

const RUNTIME_WORK = record({
  id: isV1Identifier,
  botId: isV1Identifier,
  turnId: orNull(isV1Identifier),
  status: anyOf(['starting', 'running', 'failed']),
  text: textUpTo(240),
  error: orNull(textUpTo(240)),
});

const RUNTIME_MESSAGE = record({
  botId: isV1Identifier,
  id: isV1Identifier,
  text: textUpTo(240),
  createdAt: textUpTo(160),
});

/**
 * Options are null or a list of at most five, each with a label and a description.
 */
const RUNTIME_PROMPT_QUESTION = record({
  id: isV1Identifier,
  header: textUpTo(80),
  question: textUpTo(240),
  isSecret: isBoolean,
  options: orNull(list(record({ label: textUpTo(120), description: textUpTo(120) }), 5)),
});

const RUNTIME_PROMPT = record({
  requestId: isV1RequestId,
  ...TURN_MEMBERS,
  questions: list(RUNTIME_PROMPT_QUESTION, 32),
});

const FAILED_TURN = record({ botId: isV1Identifier, turnId: isV1Identifier });

/**
 * Serves twice: as the limit of each pending list and as the limit of the three together.
 */
const PENDING_LIMIT = 4;
const PENDING_LISTS = ['pendingPrompts', 'pendingApprovals', 'pendingBrowserTakeovers'];

/**
 * The last argument adds a rule that no single member can express. Two prompts, two approvals and
 * one takeover each fit their own list, but flatMap joins them to five entries, which is over
 * four, so the snapshot is refused.
 */
export const RUNTIME_SNAPSHOT: RecordShape = record(
  {
    bots: list(RUNTIME_BOT, 100),
    activeTurns: list(RUNTIME_TURN, 100),
    work: list(RUNTIME_WORK, 7),
    latestMessages: list(RUNTIME_MESSAGE, 100),
    attentionComplete: isBoolean,
    pendingPrompts: list(RUNTIME_PROMPT, PENDING_LIMIT),
    pendingApprovals: list(COMPACT_APPROVAL, PENDING_LIMIT),
    pendingBrowserTakeovers: list(BROWSER_TAKEOVER, PENDING_LIMIT),
    failedTurns: list(FAILED_TURN, 100),
  },
  (snapshot) => PENDING_LISTS.flatMap((name) => snapshot[name]).length <= PENDING_LIMIT,
);

const isFullApproval = jsonGuard(APPROVAL);
const isCompactApproval = jsonGuard(COMPACT_APPROVAL);

/**
 * The caller has to know which form it holds. A command of 300 letters fits the full form but
 * exceeds the 240 of the compact one.
 */
export function isV1Approval(value: unknown, compact: boolean): boolean {
  return compact ? isCompactApproval(value) : isFullApproval(value);
}

export const isV1BrowserTakeover = jsonGuard(BROWSER_TAKEOVER);
/**
 * The functions are taken off their shapes here, so "accepts" must go on working without "this".
 */
export const isV1RuntimeBot = RUNTIME_BOT.accepts;
export const isV1RuntimeTurn = RUNTIME_TURN.accepts;
export const isV1RuntimeWork = RUNTIME_WORK.accepts;
export const isV1RuntimeMessage = RUNTIME_MESSAGE.accepts;
export const isV1RuntimePrompt = RUNTIME_PROMPT.accepts;
export const isV1RuntimePromptQuestion = RUNTIME_PROMPT_QUESTION.accepts;
export const isV1FailedTurn = FAILED_TURN.accepts;
