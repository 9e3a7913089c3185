/*
 * Sends the user's decision on an approval and gives the card its sending state and error
 * sentence. An ordinary failure is shown and spoken through the card, while a request that is no
 * longer active is reported by an alert instead.
 */
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { InactiveRequestError } from '#/shared/lib/request-fate';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import type { ApprovalDecision } from './request-types';
import { useOneAnswer } from './use-one-answer';

/** Answers an approval from its card, which shows the error. */
export function useApprovalAnswer(respond: (decision: ApprovalDecision) => Promise<void>) {
  const { t } = useText();
  const {
    sending,
    error: sentence,
    send,
  } = useOneAnswer<ApprovalDecision>('mobile.chat.approval.sendFailed');
  const [isInactive, setInactive] = useState(false);
  // The alert has told the user already, so the card's sentence is blanked and the spoken region
  // gets an empty text.
  const error = isInactive ? '' : (sentence ?? '');
  useSpokenRegion(error);

  const answer = (decision: ApprovalDecision) => {
    haptics.selection();
    void send(decision, async () => {
      try {
        await respond(decision);
      } catch (reason) {
        // The card goes with its request, so only an alert can say why.
        if (reason instanceof InactiveRequestError) {
          setInactive(true);
          showWarningAlert('turn', t('mobile.chat.approval.inactiveTitle'), reason.message);
        }
        // Thrown on, so that `useOneAnswer` does not take the failure for a success.
        throw reason;
      }
    });
  };
  return { sending, error, answer };
}
