import { defineMessages } from '#/source-texts/translate';

/** What starts a routine. */
export const messages = defineMessages('mobile.agent.trigger', {
  'mobile.agent.trigger.onceDescription': 'On the date and at the time you choose',
  'mobile.agent.trigger.hourlyDescription': 'Every hour during the hours you choose',
  'mobile.agent.trigger.dailyDescription': 'Every day at the time you choose',
  'mobile.agent.trigger.weeklyDescription': 'Every week on the day you choose',
  'mobile.agent.trigger.monthlyDescription': 'Every month on the day you choose',
  'mobile.agent.trigger.yearlyDescription': 'Every year on the date you choose',
  'mobile.agent.trigger.custom': 'Custom',
  'mobile.agent.trigger.customDescription': 'On a cron schedule',
  'mobile.agent.trigger.groupAdvanced': 'Advanced',
  'mobile.agent.trigger.webhookDescription': 'When this webhook gets a request',
});
