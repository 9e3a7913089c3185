import type { MailboxInboxItem } from '#/contracts/mailbox/mailbox-records';
import { foreignLabel, showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { emailLabel } from '#/ui/blocks/short-label';

const LONGEST_NAME = 80;
const LONGEST_SUBJECT = 200;

/** In full, for who a mail is from can't be told by less. */
export const addressLabel = (address: string): string => emailLabel(showHiddenSigns(address));

/** What the sender calls themselves; empty when that is nothing, or would pass for another address. */
export const nameLabel = ({ from: { name } }: MailboxInboxItem): string =>
  name === null || /[@﹫＠]/.test(name) ? '' : foreignLabel(name, LONGEST_NAME);

export const senderLabel = (mail: MailboxInboxItem): string =>
  nameLabel(mail) || addressLabel(mail.from.address);

/** Empty for a mail without one. */
export const subjectLabel = ({ subject }: MailboxInboxItem): string =>
  foreignLabel(subject, LONGEST_SUBJECT);
