/*
 * Checks unknown input that should be a channel command or a request to read a channel, and builds
 * the result from the checked members, so that other members at the top level are dropped.
 * `parseChannelCommand` checks the two ids that all commands share and leaves the rest to
 * `parseForm`, which picks its checks by `type`. The inner helpers answer null for a wrong field.
 * The exported parsers turn that into an error with one fixed text, which does not say which field
 * was wrong.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import { isFilledText, isNullableIdentifier } from '../values/record-guard';
import {
  type DynamicRecord,
  isBoundedString,
  isDynamicRecord,
  isIdentifier,
} from '../values/value-guards';
import {
  type ChannelDraft,
  isChannelCount,
  isChannelDraft,
  isUniqueIdentifierList,
  normalizeChannelDraft,
} from './channels';

export type ChannelRead = {
  channelId: string;
  /** The `olderCursor` of the page before; absent for the latest page. */
  beforeSequence?: number;
};

/** A routine that asks for work in the channel. */
export type ChannelRequestOrigin = {
  kind: 'routine';
  routineId: string;
  routineName: string;
  runId: string;
};

type ChannelCommandForm =
  | {
      type: 'save';
      draft: ChannelDraft;
      /** Set when an existing channel is edited. */
      update?: true;
    }
  | { type: 'archive' | 'restore' }
  | { type: 'read'; throughSequence: number }
  | {
      /**
       * The four share one form, so `recipientAgentId` must be named for each of them, if only as
       * null.
       */
      type: 'stop' | 'resume' | 'reassign' | 'cancel';
      taskId: string;
      recipientAgentId: string | null;
    }
  | {
      type: 'send';
      text: string;
      recipientAgentId: string | null;
      replyToMessageId: string | null;
      attachmentDraftIds: string[];
    }
  | {
      type: 'request';
      text: string;
      recipientAgentId: string | null;
      requestMessageId: string;
      origin: ChannelRequestOrigin;
    };

/** A command that is sent again keeps its `operationId`. */
export type ChannelCommand = { operationId: string; channelId: string } & ChannelCommandForm;

export function parseChannelRead(value: unknown): ChannelRead {
  if (isDynamicRecord(value) && isIdentifier(value.channelId)) {
    const { channelId, beforeSequence } = value;
    // Compares with undefined because 0 is a valid cursor. Null is neither absent nor a count, so
    // it falls through to the error.
    if (beforeSequence === undefined) return { channelId };
    if (isChannelCount(beforeSequence)) return { channelId, beforeSequence };
  }
  throw new Error('Provide a valid channel and message cursor.');
}

/**
 * Null stands for any wrong origin. The routine's name is only bounded in length and may be empty,
 * unlike the two ids.
 */
function parseOrigin(value: unknown): ChannelRequestOrigin | null {
  if (!isDynamicRecord(value) || value.kind !== 'routine') return null;
  const { routineId, routineName, runId } = value;
  return isIdentifier(routineId) &&
    isBoundedString(routineName, INPUT_LIMITS.routineName) &&
    isIdentifier(runId)
    ? { kind: 'routine', routineId, routineName, runId }
    : null;
}

/** Null when a field of the command's form is wrong. */
function parseForm(body: DynamicRecord): ChannelCommandForm | null {
  const { type, text, recipientAgentId } = body;
  switch (type) {
    case 'save': {
      // The upgrade has to come before the check, since a draft without `title` and `instructions`
      // fails it. A value that is no record becomes undefined, which the guard refuses. The draft
      // is passed on whole and not rebuilt member by member.
      const draft = normalizeChannelDraft(body.draft);
      if (!isChannelDraft(draft)) return null;
      return body.update === true ? { type, draft, update: true } : { type, draft };
    }
    case 'archive':
    case 'restore':
      return { type };
    case 'read': {
      const { throughSequence } = body;
      return isChannelCount(throughSequence) ? { type, throughSequence } : null;
    }
    case 'stop':
    case 'resume':
    case 'reassign':
    case 'cancel': {
      const { taskId } = body;
      return isIdentifier(taskId) && isNullableIdentifier(recipientAgentId)
        ? { type, taskId, recipientAgentId }
        : null;
    }
    case 'send': {
      const { replyToMessageId, attachmentDraftIds } = body;
      // The guards stand before `trim` and `length`, which need a text and a list. A text of ' '
      // with one draft passes, and with no drafts it is refused. Trimming serves the test only:
      // the text is passed on with its blanks.
      return isBoundedString(text, INPUT_LIMITS.messageText) &&
        isNullableIdentifier(recipientAgentId) &&
        isNullableIdentifier(replyToMessageId) &&
        isUniqueIdentifierList(attachmentDraftIds) &&
        (text.trim() !== '' || attachmentDraftIds.length > 0)
        ? { type, text, recipientAgentId, replyToMessageId, attachmentDraftIds }
        : null;
    }
    case 'request': {
      const { requestMessageId } = body;
      const origin = parseOrigin(body.origin);
      // A request has no attachments to fall back on, so the text itself must hold more than
      // blanks.
      return isFilledText(text, INPUT_LIMITS.messageText) &&
        isNullableIdentifier(recipientAgentId) &&
        isIdentifier(requestMessageId) &&
        origin !== null
        ? { type, text, recipientAgentId, requestMessageId, origin }
        : null;
    }
    // Also taken when `type` is missing or is no text.
    default:
      return null;
  }
}

export function parseChannelCommand(value: unknown): ChannelCommand {
  if (isDynamicRecord(value) && isIdentifier(value.operationId) && isIdentifier(value.channelId)) {
    const { operationId, channelId } = value;
    const form = parseForm(value);
    // No form has an `operationId` or `channelId` of its own, so the spread cannot replace the
    // checked ids.
    if (form !== null) return { operationId, channelId, ...form };
  }
  throw new Error('Provide a valid channel command.');
}
