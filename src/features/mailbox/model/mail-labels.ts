import type { MailboxInboxItem } from '#/contracts/mailbox/mailbox-records';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { textStart } from '#/shared/lib/graphemes';
import { emailLabel } from '#/ui/blocks/short-label';

const LONGEST_NAME = 80;
const LONGEST_SUBJECT = 200;

/** Anybody can write these: none may pass for another text, or push what stands around it out of sight. */
function label(text: string, longest: number): string {
  const line = showHiddenSigns(text.replace(/\s+/g, ' ').trim());
  const start = textStart(line, longest);
  return start === line ? line : `${start}…`;
}

/** In full, for who a mail is from can't be told by less. */
export const addressLabel = (address: string): string => emailLabel(showHiddenSigns(address));

/** What the sender calls themselves; empty when that is nothing, or would pass for another address. */
export const nameLabel = ({ from: { name } }: MailboxInboxItem): string =>
  name === null || /[@﹫＠]/.test(name) ? '' : label(name, LONGEST_NAME);

export const senderLabel = (mail: MailboxInboxItem): string =>
  nameLabel(mail) || addressLabel(mail.from.address);

/** Empty for a mail without one. */
export const subjectLabel = ({ subject }: MailboxInboxItem): string =>
  label(subject, LONGEST_SUBJECT);

/** Keeps the direction of a text from turning around what stands beside it. */
export const isolated = (text: string): string => `\u2068${text}\u2069`;
