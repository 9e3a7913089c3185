import { defineMessages } from '#/source-texts/translate';

/** Mails, events, files and the like that an agent lists in a message. */
export const messages = defineMessages('mobile.chat.cards', {
  'mobile.chat.cards.email': 'E-mails',
  'mobile.chat.cards.event': 'Events',
  'mobile.chat.cards.file': 'Files',
  'mobile.chat.cards.task': 'Tasks',
  'mobile.chat.cards.contact': 'Contacts',
  'mobile.chat.cards.tender': 'Tenders',
  'mobile.chat.cards.result': 'Results',
  'mobile.chat.cards.count': { one: '{count} item', other: '{count} items' },
  'mobile.chat.cards.unread': 'Unread',
  'mobile.chat.cards.allDay': 'All day',
  'mobile.chat.cards.closed': 'Closed',
  'mobile.chat.cards.closesToday': 'Closes today',
  'mobile.chat.cards.daysLeft': { one: '{count} day left', other: '{count} days left' },
  'mobile.chat.cards.open': 'Open',
  'mobile.chat.cards.openIn': 'Open in {app}',
  'mobile.chat.cards.joinMeet': 'Join the meeting',
});
