import { useState } from 'react';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import { useAccountRead } from '#/features/auth/model/use-account-read';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { loadMailbox, type MailboxAction, runMailboxAction } from '../api/mailbox-api';
import { hasOutcome } from './mailbox-outcome';

/** The account's mailbox, and what its owner does there: one thing at a time. */
export function useMailbox() {
  const withSession = useAccountCall();
  const change = useChange();
  const { isBusy, run } = useOneAtATime();
  const [lastTarget, setLastTarget] = useState<string | null>(null);
  const mailbox = useAccountRead(queryKeys.mailbox(useQueryScope()), loadMailbox);
  const { data: before, refetch } = mailbox;

  const act = (action: MailboxAction) =>
    run(async () => {
      setLastTarget(action.kind === 'remove-sender' ? action.email : action.messageId);
      const send = () => withSession((session) => runMailboxAction(session, action));
      const hasWorked = await change.run(send, {
        failed: 'mobile.mailbox.actionFailed',
        // Whatever is done takes something off its list, from which another device may have taken it.
        async isGone() {
          const { data: now } = await refetch({ throwOnError: true });
          return before !== undefined && now !== undefined && hasOutcome(action, before, now);
        },
      });
      // Until then, the rows show what is no longer so.
      if (hasWorked) await refetch();
    });

  return {
    mailbox,
    act,
    isBusy,
    /** What is being changed: the id of a mail, or the address of a rule. */
    busyWith: isBusy ? lastTarget : null,
    hasFailed: change.error !== null,
    forgetError: change.forgetError,
  };
}

export type ActOnMailbox = ReturnType<typeof useMailbox>['act'];
