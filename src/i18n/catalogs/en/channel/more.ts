import { defineMessages } from '#/source-texts/translate';

/** The form of a channel's routine. */
export const messages = defineMessages('mobile.more.channel', {
  'mobile.more.channel.weekday': 'Weekday',
  'mobile.more.channel.timeHint': 'Four digits, such as 09:30.',
  'mobile.more.channel.webhookKept':
    'A request from elsewhere starts this routine. That can’t be changed here.',
});
