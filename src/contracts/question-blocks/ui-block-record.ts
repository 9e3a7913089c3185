import { isDateTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import { isBoundedString, isIdentifier } from '../values/value-guards';
import {
  attempt,
  check,
  readId,
  readOneOf,
  readOptionalBoolean,
  readOptionalString,
  readRecord,
  readString,
  UI_BLOCK_LIMITS,
  withoutAbsent,
} from './ui-block-readers';
import { readResponse, type UiBlockResponse } from './ui-block-response';
import { readSpec, UI_BLOCK_VERSION, type UiBlockSpec } from './ui-block-spec';

export const UI_BLOCK_STATUSES = ['pending', 'answered', 'expired', 'closed'] as const;
export type UiBlockStatus = (typeof UI_BLOCK_STATUSES)[number];

/** An action that is taken by itself at a moment, unless someone answers before. */
export type UiBlockAutoAnswer = { actionId: string; at: string; done?: boolean };

export type UiBlockState = {
  status: UiBlockStatus;
  response?: UiBlockResponse;
  respondedBy?: { id: string; name: string };
  respondedAt?: string;
  /** The outcome sentence that the host stored. */
  outcome?: string;
  autoAnswer?: UiBlockAutoAnswer;
};

/** A question block inside a message, with its answer. */
export type ConversationUiBlock = {
  version: typeof UI_BLOCK_VERSION;
  blockId: string;
  spec: UiBlockSpec;
  state: UiBlockState;
};

export function normalizeConversationUiBlock(value: unknown): ConversationUiBlock | undefined {
  return attempt(() => {
    const block = readRecord(value);
    check(block.version === UI_BLOCK_VERSION);
    const spec = readSpec(block.spec);
    return {
      version: UI_BLOCK_VERSION,
      blockId: readId(block.blockId),
      spec,
      state: readState(spec, block.state),
    };
  });
}

export function isConversationUiBlock(value: unknown): value is ConversationUiBlock {
  return normalizeConversationUiBlock(value) !== undefined;
}

function readState(spec: UiBlockSpec, value: unknown): UiBlockState {
  const state = readRecord(value);
  const status = readOneOf(UI_BLOCK_STATUSES, state.status);
  const response =
    state.response === undefined ? undefined : readResponse(spec, state.response, true);
  check(status !== 'answered' || response !== undefined);
  return withoutAbsent({
    status,
    response,
    respondedBy: state.respondedBy === undefined ? undefined : readPerson(state.respondedBy),
    respondedAt: readOptionalString(state.respondedAt, UI_BLOCK_LIMITS.timestamp),
    outcome: readOptionalString(state.outcome, UI_BLOCK_LIMITS.outcome),
    autoAnswer: state.autoAnswer === undefined ? undefined : readAutoAnswer(spec, state.autoAnswer),
  });
}

function readPerson(value: unknown): { id: string; name: string } {
  const { id, name } = readRecord(value);
  check(isIdentifier(id) && isBoundedString(name, INPUT_LIMITS.accountName));
  return { id, name };
}

function readAutoAnswer(spec: UiBlockSpec, value: unknown): UiBlockAutoAnswer {
  const autoAnswer = readRecord(value);
  const actionId = readId(autoAnswer.actionId);
  check(spec.type === 'confirm' && spec.actions.some(({ id }) => id === actionId));
  const at = readString(autoAnswer.at, UI_BLOCK_LIMITS.timestamp);
  check(isDateTimeText(at));
  return withoutAbsent({ actionId, at, done: readOptionalBoolean(autoAnswer.done) });
}

const WIRE_V1_FIELD_KINDS = new Set(['text', 'textarea', 'select', 'segmented', 'date']);

/** Whether a peer that only knows the first wire version of question blocks can take the block. */
export function uiBlockFitsWireV1(spec: UiBlockSpec): boolean {
  if (spec.body !== undefined) return false;
  switch (spec.type) {
    case 'confirm':
    case 'quick_replies':
      return true;
    case 'menu':
      return false;
    case 'choice':
      return spec.allowText !== true;
    case 'form':
      return (
        spec.steps === undefined &&
        spec.fields.length <= UI_BLOCK_LIMITS.formFieldsV1 &&
        spec.fields.every(
          (field) =>
            WIRE_V1_FIELD_KINDS.has(field.kind) &&
            field.description === undefined &&
            !('maxLength' in field && field.maxLength !== undefined),
        )
      );
  }
}

/** Only a host's owners and admins may take a privileged action. */
export function uiBlockActionIsPrivileged(spec: UiBlockSpec, actionId: string): boolean {
  if (spec.type !== 'confirm') return false;
  const action = spec.actions.find(({ id }) => id === actionId);
  return (
    action !== undefined &&
    (action.style === 'danger' ||
      action.confirm === true ||
      (spec.danger === true && action.style === 'primary'))
  );
}

export function uiBlockHasPrivilegedAction(spec: UiBlockSpec): boolean {
  return (
    spec.type === 'confirm' && spec.actions.some(({ id }) => uiBlockActionIsPrivileged(spec, id))
  );
}
