/*
 * Texts for a mailbox through which agents get mail: its address and usage, mail held until the
 * user decides about the sender, the inbox with a status for each e-mail, and the senders decided
 * on so far.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * A quarantined e-mail reads "Waiting for you", the same words as waitingTitle, so keep the two
 * alike. Removing a sender is not blocking: the decision is dropped, and the next mail is held
 * again. The usage text has no unit of its own, so {used} and {quota} must bring theirs. The line
 * breaks in decide set its two choices apart.
 */
export const messages = defineMessages('mobile.mailbox', {
  'mobile.mailbox.title': 'Mailbox',
  'mobile.mailbox.builtIn': 'Built in',
  'mobile.mailbox.loadFailed': 'Could not load the mailbox. Try again.',
  'mobile.mailbox.actionFailed': 'Could not change the mailbox. Try again.',

  'mobile.mailbox.address': 'Your address',
  'mobile.mailbox.copy': 'Copy address',
  'mobile.mailbox.copied': 'Copied',
  'mobile.mailbox.copyFailed': 'Could not copy the address',
  'mobile.mailbox.openAddressFooter':
    'Mail to this address goes to your agents. Mail from someone new waits until you allow the sender.',
  'mobile.mailbox.usage': '{used} of {quota} used',

  'mobile.mailbox.waitingTitle': 'Waiting for you',
  'mobile.mailbox.allow': 'Allow',
  'mobile.mailbox.block': 'Block',
  'mobile.mailbox.decide':
    'Allow: your agents get this mail and all later ones from this sender.\n\nBlock: they get none.',
  'mobile.mailbox.noSubject': 'No subject',

  'mobile.mailbox.inbox': 'Inbox',
  'mobile.mailbox.empty': 'No mail yet',
  'mobile.mailbox.status.received': 'Received',
  'mobile.mailbox.status.delivered': 'Delivered',
  'mobile.mailbox.status.processing': 'In progress',
  'mobile.mailbox.status.replied': 'Answered',
  'mobile.mailbox.status.failed': 'Failed',
  'mobile.mailbox.status.quarantined': 'Waiting for you',
  'mobile.mailbox.status.deleted': 'Deleted',
  'mobile.mailbox.delete': 'Delete',
  'mobile.mailbox.deleteTitle': 'Delete this e-mail?',
  'mobile.mailbox.deleteBody': 'You can’t undo this.',

  'mobile.mailbox.senders': 'Senders',
  'mobile.mailbox.openSenders':
    'Who can write to your agents. If you remove a sender, their next mail waits for you again.',
  'mobile.mailbox.emptySenderRules': 'You have not allowed or blocked anyone yet.',
  'mobile.mailbox.sender.allow': 'Allowed',
  'mobile.mailbox.sender.block': 'Blocked',
  'mobile.mailbox.sender.pending': 'Not decided yet',
  'mobile.mailbox.sender.bounced': 'Mail to this address came back',
  'mobile.mailbox.remove': 'Remove',
});
