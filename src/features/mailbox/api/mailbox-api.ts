/*
 * Reads the account's mailbox and changes it, with requestMobileAccount for the calls. loadMailbox
 * fetches overview, inbox and senders side by side and gives them back as one record;
 * runMailboxAction has requestOf turn an action into a request and returns nothing, so a caller
 * has to load again to see the effect. Both look up their failure text at the time of the call.
 */
import { MailboxWireError } from '#/contracts/mailbox/mailbox-codecs';
import {
  decodeInboxPage,
  decodeOverview,
  decodeSenders,
  type MailboxInboxPage,
  type MailboxOverview,
  type MailboxSender,
} from '#/contracts/mailbox/mailbox-records';
import { INBOX_PAGE_DEFAULT } from '#/contracts/mailbox/mailbox-values';
import { pathSegment } from '#/contracts/team-protocol/path-segment';
import {
  type MobileAccountRequest,
  requestMobileAccount,
} from '#/features/auth/api/mobile-auth/account-request';
import type { MobileCredential } from '#/features/auth/api/mobile-auth/session-records';
import { currentText } from '#/i18n/text-bundle';

export type MailboxData = {
  overview: MailboxOverview;
  /** The newest mails; there may be more. */
  inbox: MailboxInboxPage;
  senders: MailboxSender[];
};

export type MailboxAction =
  | { kind: 'remove-sender'; email: string }
  /** Those two decide about the sender of the message. */
  | { kind: 'allow' | 'block'; messageId: string }
  | { kind: 'delete'; messageId: string };

const PATH = '/v2/mailbox/';

export async function loadMailbox(session: MobileCredential): Promise<MailboxData> {
  const failed = currentText().t('mobile.mailbox.loadFailed');
  const read = <Answer>(path: string, decode: (body: unknown) => Answer) =>
    requestMobileAccount(session, `${PATH}${path}`, {}, orNull(decode), failed);
  // One failed read rejects the whole, so a mailbox is never handed out with a part missing.
  const [overview, inbox, senders] = await Promise.all([
    read('', decodeOverview),
    read(`inbox?limit=${INBOX_PAGE_DEFAULT}`, decodeInboxPage),
    read('senders', decodeSenders),
  ]);
  return { overview, inbox, senders };
}

const orNull =
  <Answer>(decode: (body: unknown) => Answer) =>
  (body: unknown): Answer | null => {
    try {
      return decode(body);
    } catch (error) {
      // Only an answer of the wrong shape becomes null; an error of another kind is passed on
      // unchanged.
      if (error instanceof MailboxWireError) return null;
      throw error;
    }
  };

export async function runMailboxAction(
  session: MobileCredential,
  action: MailboxAction,
): Promise<void> {
  const { path, ...request } = requestOf(action);
  // That it has worked is all there is to know.
  const accept = () => true;
  const failed = currentText().t('mobile.mailbox.actionFailed');
  await requestMobileAccount(session, `${PATH}${path}`, request, accept, failed);
}

function requestOf(action: MailboxAction): MobileAccountRequest & { path: string } {
  if (action.kind === 'remove-sender') {
    // The address travels in the body, not in the path.
    return { method: 'DELETE', path: 'senders', body: JSON.stringify({ email: action.email }) };
  }
  const path = `messages/${pathSegment(action.messageId)}`;
  if (action.kind === 'delete') return { method: 'DELETE', path };
  // The kind is the last part of the path: allowing the mail m1 posts to messages/m1/allow.
  return { method: 'POST', path: `${path}/${action.kind}`, body: '{}' };
}
