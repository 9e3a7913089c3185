/*
 * Finds the approval or prompt that a pressed action still refers to, or gives undefined. Both
 * lookups compare agent, request id and turn through `isMeant`, then add a check of their own for
 * links that name no turn: the command, or the ids of the answered questions.
 */
import { redactText } from '#/base/redact-text';
import type { RequestId } from '#/contracts/values/value-guards';
import { type Request, sameRequestId } from '#/features/workspace/model/live/open-requests';
import type {
  PendingApproval,
  PendingPrompt,
  PersonalAttention,
} from '#/features/workspace/model/live-types';
import { isShownWhole } from './live-activity-buttons';
import type { PressedAction } from './live-activity-links';
import type { LinkedAction } from './live-activity-urls';

// The lock screen may be hours old, and servers use the id of a request again: each of these gives what the
// user has answered there, if it still waits.

type Answer = LinkedAction & { requestId: RequestId };

const isMeant = ({ agentId, requestId, turnId }: Answer, request: Request): boolean =>
  request.agentId === agentId &&
  sameRequestId(request.requestId, requestId) &&
  (turnId === undefined || request.turnId === turnId);

export function pressedApproval(
  action: Extract<Answer, { type: 'respond-approval' }>,
  command: PressedAction['command'],
  { approvals }: Pick<PersonalAttention, 'approvals'>,
): PendingApproval | undefined {
  // Accepting needs the same command as in the link, and an approval that can be shown whole now.
  // Declining runs nothing, so the ids are enough.
  return approvals.find(
    (approval) =>
      isMeant(action, approval) &&
      (action.decision === 'decline' ||
        (approval.command === command && isShownWhole(approval, redactText))),
  );
}

export function pressedPrompt(
  action: Extract<Answer, { type: 'answer-prompt' }>,
  { prompts }: Pick<PersonalAttention, 'prompts'>,
): PendingPrompt | undefined {
  // The prompt may have more questions than were answered, but an answer to a question it lacks
  // rules it out.
  const answered = Object.keys(action.answers);
  return prompts.find(
    (prompt) =>
      isMeant(action, prompt) &&
      answered.every((id) => prompt.questions.some((question) => question.id === id)),
  );
}
