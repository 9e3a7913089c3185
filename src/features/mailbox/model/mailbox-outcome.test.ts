/*
 * Checks how hasOutcome judges an action whose answer was lost, by comparing the mailbox before it
 * with the one read afterwards. Each row gives the action, both mailboxes and whether the action
 * counts as done, with cases where another device was faster.
 */
import { expect, test } from 'vitest';
import type { MailboxStatus, SenderState } from '#/contracts/mailbox/mailbox-values';
import type { MailboxAction, MailboxData } from '../api/mailbox-api';
import { hasOutcome } from './mailbox-outcome';

/** A mailbox with one mail of Noor, unless it is gone, and one rule about her. */
function mailbox(status?: MailboxStatus, state?: SenderState): MailboxData {
  // The address has a capital N and the rule has none, so the row "a blocked mail is gone" holds
  // only if case is ignored.
  const mail = { id: 'mail', status, from: { address: 'Noor@press.example', name: null } };
  const rule = { email: 'noor@press.example', state };
  // Without a status the inbox is empty, without a state there is no rule. The cast allows for the
  // fields left out, which hasOutcome does not read.
  return { inbox: { items: status ? [mail] : [] }, senders: state ? [rule] : [] } as MailboxData;
}

const decide = (kind: 'allow' | 'block' | 'delete'): MailboxAction => ({ kind, messageId: 'mail' });
const waiting = mailbox('quarantined', 'pending');

test.each([
  ['an allowed mail is received', decide('allow'), waiting, mailbox('received', 'allow'), true],
  ['one that still waits is not allowed', decide('allow'), waiting, waiting, false],
  ['another device has blocked it', decide('allow'), waiting, mailbox(undefined, 'block'), false],
  ['another device has allowed it', decide('block'), waiting, mailbox('replied', 'allow'), false],
  ['a blocked mail is gone', decide('block'), waiting, mailbox(undefined, 'block'), true],
  ['a deleted mail allows nobody', decide('allow'), waiting, mailbox(), false],
  ['a mail is marked as deleted', decide('delete'), mailbox('failed'), mailbox('deleted'), true],
  ['a deleted one stays', decide('delete'), mailbox('deleted'), mailbox('deleted'), false],
  ['a deleted one is gone', decide('delete'), mailbox('deleted'), mailbox(), true],
  [
    'a rule is gone',
    { kind: 'remove-sender', email: 'noor@press.example' } as const,
    mailbox('failed', 'block'),
    mailbox('failed'),
    true,
  ],
])('%s', (_, action, before, now, expected) => {
  expect(hasOutcome(action, before, now)).toBe(expected);
});
