import type { PendingApproval } from '../live-types';
import { requestKey } from './open-requests';

/** Its texts are cut: the user does not see all of what they would allow. */
export const approvalIsPartial = (approval: PendingApproval) => approval.truncated === true;

const CUT_TEXTS = ['command', 'cwd', 'reason', 'grantRoot'] as const;

/** Whether `whole` is the approval that the server has told in short. */
const isWholeOf = (whole: PendingApproval, short: PendingApproval): boolean =>
  !approvalIsPartial(whole) &&
  requestKey(whole) === requestKey(short) &&
  whole.kind === short.kind &&
  CUT_TEXTS.every((name) => {
    const [text, start] = [whole[name], short[name]];
    return text === null || start === null ? text === start : text.startsWith(start);
  });

/** The approvals that a server has told in short, with all that was known of them. */
export const withWholeTexts = (
  told: readonly PendingApproval[],
  held: readonly PendingApproval[],
): PendingApproval[] =>
  told.map((approval) =>
    approvalIsPartial(approval)
      ? (held.find((whole) => isWholeOf(whole, approval)) ?? approval)
      : approval,
  );
