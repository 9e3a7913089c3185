/*
 * Reads a question block kept in a message together with its state, and answers two questions
 * about its specification: whether an older peer can take it, and which actions are privileged.
 * Reading passes over the same value twice. The first pass yields version, id and specification;
 * the second reads the state with codecs built from that specification, because a response or an
 * automatic answer is only valid in relation to it. A failed check in either pass turns the result
 * into undefined. The wire and privilege functions expect a specification that has already been
 * read and do not validate it again.
 */
import type { CodecsOf, ValueCodec } from '../values/codec-kit';
import { isDateTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  attempt,
  blockId,
  boolean,
  fields,
  filledText,
  identifier,
  oneOf,
  refined,
  string,
} from './ui-block-codecs';
import { UI_BLOCK_LIMITS } from './ui-block-limits';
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

const person = fields({ id: identifier, name: string(INPUT_LIMITS.accountName) });
const moment = filledText(UI_BLOCK_LIMITS.timestamp);

/**
 * Only a confirm block can carry an automatic answer, and its action id must be one of the block's
 * own actions. An id that fits the general id format but names no action fails the whole state.
 */
const autoAnswerTo = (spec: UiBlockSpec): ValueCodec<UiBlockAutoAnswer> =>
  refined(
    fields({ actionId: blockId, at: refined(moment, isDateTimeText) }, { done: boolean }),
    ({ actionId }) => spec.type === 'confirm' && spec.actions.some(({ id }) => id === actionId),
  );

/**
 * An "answered" state must hold a response. The reverse is not demanded: a "pending" state that
 * already holds one still passes.
 */
const stateOf = (spec: UiBlockSpec): ValueCodec<UiBlockState> =>
  refined(
    fields({ status: oneOf(...UI_BLOCK_STATUSES) }, {
      // The true leaves out the values of secret fields. It also lets a stored block be read again
      // after a required secret was dropped from it.
      response: (value) => readResponse(spec, value, true),
      respondedBy: person,
      respondedAt: moment,
      outcome: filledText(UI_BLOCK_LIMITS.outcome),
      autoAnswer: autoAnswerTo(spec),
    } satisfies CodecsOf<UiBlockState, 'status'>),
    ({ status, response }) => status !== 'answered' || response !== undefined,
  );

const blockWithSpec = fields({
  version: oneOf(UI_BLOCK_VERSION),
  blockId,
  spec: readSpec,
});

export function normalizeConversationUiBlock(value: unknown): ConversationUiBlock | undefined {
  return attempt(() => {
    const block = blockWithSpec(value);
    // The state is read from the original value, because the first pass copies only the members it
    // names and so has no state to offer.
    return { ...block, ...fields({ state: stateOf(block.spec) })(value) };
  });
}

/**
 * This judges the value without changing it, so one that passes may still hold unknown members.
 * Take the normalized copy where those must be gone.
 */
export function isConversationUiBlock(value: unknown): value is ConversationUiBlock {
  return normalizeConversationUiBlock(value) !== undefined;
}

const WIRE_V1_FIELD_KINDS = new Set(['text', 'textarea', 'select', 'segmented', 'date']);

/** Whether a peer that only knows the first wire version of question blocks can take the block. */
export function uiBlockFitsWireV1(spec: UiBlockSpec): boolean {
  // A body rules out a block of any type, so this stands before the switch.
  if (spec.body !== undefined) return false;
  switch (spec.type) {
    case 'confirm':
    case 'quick_replies':
      return true;
    case 'menu':
      return false;
    case 'choice':
      return spec.allowText !== true;
    // One unfit field is enough to refuse the form. A form with a single "number" field does not
    // fit, nor does a "text" field that has a description or a maxLength.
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
  // The "danger" style or a second confirmation makes an action privileged by itself, while a
  // dangerous block raises only its primary actions. With danger set, a "ghost" action or one
  // without a style stays unprivileged. An unknown action id also gives false, so false does not
  // prove that the action exists.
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
