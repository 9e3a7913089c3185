import { approvalIsPartial } from '#/features/workspace/model/live/pending-approvals';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { joinLines } from '#/shared/lib/join-lines';

/** What can be read at a glance among other cards. */
const MAX_LENGTH = 600;
const MAX_LINES = 12;

/** Whether a card can show all of what the user would allow. Else it is to be read in its chat. */
export function approvalFits(approval: PendingApproval): boolean {
  const { command, cwd, reason, grantRoot, permissions } = approval;
  const { read = [], write = [] } = permissions?.fileSystem ?? {};
  const text = joinLines(command, cwd, reason, grantRoot, ...read, ...write);
  return (
    !approvalIsPartial(approval) &&
    text.length <= MAX_LENGTH &&
    text.split(/\r\n|[\n\r\u2028\u2029]/u).length <= MAX_LINES
  );
}
