/*
 * Decides which buttons a live activity offers for a presentation: answers to an approval or a
 * question, a way to the details of a failure, and none in the other modes. Each button pairs a
 * label with a linked action that carries the ids needed to find the request again. Approvals and
 * questions pass through `redact` first, and what it would change costs the button: one may only
 * agree to a text that is fully visible.
 */
import type { DynamicIslandPresentation } from '#/contracts/desktop/dynamic-island';
import { UI_CONFIRM_ACTION_QUESTION_ID } from '#/contracts/question-blocks/ui-block-spec';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';
import { clipCharacters, isUpTo, oneLine } from './clip-characters';
import type { PendingApproval } from './dynamic-island-presentation';
import type { LinkedAction } from './live-activity-urls';

const LABEL_LENGTH = 24;
const MAX_OPTIONS = 3;

/** The longest command that the activity shows whole, and that may be allowed from there. */
export const APPROVAL_COMMAND_LENGTH = 140;

export type LiveActivityButton = { label: string; prominent: boolean; action: LinkedAction };

/**
 * Picks the union member with this mode, so that `item` has the exact type of that mode.
 */
type Presentation<Mode> = Extract<DynamicIslandPresentation, { mode: Mode }>;

/**
 * Nobody allows on the lock screen what they can't read there. It shows a command as one line, in which a second one
 * would look like part of a comment in the first.
 */
export const isShownWhole = (
  { truncated, kind, command }: Pick<PendingApproval, 'truncated' | 'kind' | 'command'>,
  redact: (text: string) => string,
): boolean =>
  !truncated &&
  kind === 'command' &&
  command !== null &&
  redact(command) === command &&
  showHiddenSigns(command) === command &&
  !command.trim().includes('\n') &&
  isUpTo(oneLine(command), APPROVAL_COMMAND_LENGTH);

/**
 * Declining needs no knowledge of the command, so that button is there for each approval.
 * Accepting is added only when `isShownWhole` holds, so a cut, masked or multi-line command leaves
 * one button.
 */
function approvalButtons(
  { serverId, item }: Presentation<'approval'>,
  t: Translate<MobileKey>,
  redact: (text: string) => string,
): LiveActivityButton[] {
  const button = (
    label: MobileKey,
    prominent: boolean,
    decision: 'accept' | 'decline',
  ): LiveActivityButton => ({
    label: t(label),
    prominent,
    action: {
      type: 'respond-approval',
      serverId,
      agentId: item.agent.id,
      requestId: item.requestId,
      turnId: item.turnId,
      decision,
    },
  });
  const decline = button('mobile.liveActivity.button.decline', false, 'decline');
  const { truncated, approval } = item;
  return isShownWhole({ ...approval, truncated }, redact)
    ? [decline, button('mobile.liveActivity.button.approve', true, 'accept')]
    : [decline];
}

/**
 * Gives all options or none: a partial choice would hide from the user that there are other
 * answers.
 */
function optionButtons(
  { serverId, item }: Presentation<'question'>,
  redact: (text: string) => string,
): LiveActivityButton[] {
  const [question, second] = item.questions;
  // The action answers a single question id, so a request with two questions can't be completed
  // from here. A secret one is left to the app as well.
  if (!question || second || question.isSecret) return [];
  // Some of its actions are for owners and admins alone.
  if (question.id === UI_CONFIRM_ACTION_QUESTION_ID) return [];
  // A question without options, such as one for free text, ends with an empty list here.
  const options = question.options ?? [];
  if (options.length > MAX_OPTIONS) return [];
  // Tests the full label, before clipping, because the full label is what gets sent.
  if (options.some(({ label }) => redact(label) !== label)) return [];
  const shown = options.map(({ label }) => clipCharacters(label, LABEL_LENGTH));
  // Cut short, two answers may look the same.
  if (new Set(shown).size < shown.length) return [];
  // The button shows the clipped label, but the answer holds the whole one: an option of 30
  // characters is cut to the limit of 24 on screen and still sent with all 30.
  return options.map(({ label }, index) => ({
    label: shown[index] ?? label,
    prominent: index === 0,
    action: {
      type: 'answer-prompt',
      serverId,
      agentId: item.agent.id,
      requestId: item.requestId,
      turnId: item.turnId,
      answers: { [question.id]: [label] },
    },
  }));
}

export function liveActivityButtons(
  presentation: DynamicIslandPresentation,
  t: Translate<MobileKey>,
  redact: (text: string) => string,
): LiveActivityButton[] {
  switch (presentation.mode) {
    case 'approval':
      return approvalButtons(presentation, t, redact);
    case 'question':
      return optionButtons(presentation, redact);
    case 'failed': {
      const { serverId, item } = presentation;
      const label = t('mobile.liveActivity.button.openDetails');
      const { turnId, agent } = item;
      // `as const` keeps the type a literal, without which the object would not fit
      // `LinkedAction`.
      const action = { type: 'open-failure', serverId, agentId: agent.id, turnId } as const;
      return [{ label, prominent: true, action }];
    }
    default:
      return [];
  }
}
