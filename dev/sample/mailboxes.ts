/*
 * Holds the sample mailboxes, by the address of the account that each belongs to. Mails carry
 * their age instead of a date, and the rules below them name some of the same senders, so that
 * both lists tell one story. An account without an entry has no mailbox, which differs from one
 * whose lists are empty.
 */
import type { MailboxInboxItem, MailboxSender } from '#/contracts/mailbox/mailbox-records';
import { MAILBOX_DOMAIN } from '#/contracts/mailbox/mailbox-values';
import { MAIN_EMAIL, type SampleEmail } from './accounts';

export type MailSample = Pick<MailboxInboxItem, 'status' | 'from' | 'subject'> &
  Partial<Pick<MailboxInboxItem, 'policy' | 'failureCode' | 'sizeBytes'>> & { minutesAgo: number };

export type MailboxSample = {
  address: string;
  /** The newest first. */
  mails: readonly MailSample[];
  rules: readonly Pick<MailboxSender, 'email' | 'state' | 'source'>[];
};

const MIB = 1024 ** 2;
/**
 * Counted in minutes, the unit of `minutesAgo`: a day is 1440, and nine days are 12,960. `MIB`
 * counts bytes, so 18 of them are 18,874,368.
 */
const HOUR = 60;
const DAY = 24 * HOUR;

/**
 * Shared by several mails and by the rule that allows him, so that the address in both stays the
 * same. The sender of the first mail, by contrast, has no rule at all.
 */
const jonas = { address: 'jonas@pier-museum.example', name: 'Jonas Brandt' };
const ada = { address: MAIN_EMAIL, name: 'Ada Lovelace' };

/** The other accounts have no address yet. */
export const MAILBOXES: Partial<Record<SampleEmail, MailboxSample>> = {
  [MAIN_EMAIL]: {
    address: `ada.lovelace@${MAILBOX_DOMAIN}`,
    mails: [
      {
        status: 'quarantined',
        from: { address: 'noor@harbour-press.example', name: 'Noor Haddad' },
        subject: 'Interview about the new exhibition',
        minutesAgo: 12,
      },
      { status: 'received', from: jonas, subject: 'Photos of the pier', minutesAgo: 30 },
      {
        status: 'quarantined',
        from: { address: 'orders@sailcloth-and-rope.example', name: null },
        subject: '',
        minutesAgo: 3 * HOUR,
      },
      {
        status: 'processing',
        policy: 'owner',
        from: ada,
        subject: 'Sort these receipts by month, and add up what the boat has cost',
        sizeBytes: 18 * MIB,
        minutesAgo: 4 * HOUR,
      },
      { status: 'delivered', from: jonas, subject: 'Opening hours in winter', minutesAgo: DAY },
      { status: 'replied', from: jonas, subject: 'Who has the key?', minutesAgo: 2 * DAY },
      {
        status: 'failed',
        policy: 'owner',
        from: ada,
        subject: 'Tide tables',
        failureCode: 'run',
        minutesAgo: 3 * DAY,
      },
      { status: 'deleted', from: jonas, subject: '', minutesAgo: 9 * DAY },
    ],
    rules: [
      { email: jonas.address, state: 'allow', source: 'quarantine' },
      { email: 'offers@cheap-anchors.example', state: 'block', source: 'user' },
      { email: 'orders@sailcloth-and-rope.example', state: 'pending', source: 'quarantine' },
      { email: 'old.friend@closed-club.example', state: 'bounced', source: 'bounce' },
    ],
  },
  'ben@example.com': { address: `ben@${MAILBOX_DOMAIN}`, mails: [], rules: [] },
};
