import type { MailboxAction, MailboxData } from '../api/mailbox-api';

const OPPOSITE = { allow: 'block', block: 'allow' } as const;

/** Whether the mailbox is now as an action was to leave it, for when its answer got lost. */
export function hasOutcome(action: MailboxAction, before: MailboxData, now: MailboxData): boolean {
  if (action.kind === 'remove-sender') {
    return now.senders.every(({ email }) => email !== action.email);
  }
  const find = ({ inbox }: MailboxData) => inbox.items.find(({ id }) => id === action.messageId);
  const [earlier, mail] = [find(before), find(now)];
  if (action.kind === 'delete') {
    // One that was listed as deleted before can still be deleted for good.
    return !mail || (mail.status === 'deleted' && earlier?.status !== 'deleted');
  }
  const sender = earlier?.from.address.toLowerCase();
  const rule = now.senders.find(({ email }) => email.toLowerCase() === sender)?.state;
  // Another device may have deleted it, and decided nothing about its sender.
  if (!mail) return rule === action.kind;
  // It also waits no longer when another device has decided the opposite.
  return mail.status !== 'quarantined' && rule !== OPPOSITE[action.kind];
}
