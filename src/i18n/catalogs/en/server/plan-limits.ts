import { defineMessages } from '#/source-texts/translate';

/** What is left of the plans with AI providers. */
export const messages = defineMessages('mobile.server.planLimits', {
  'mobile.server.planLimits.title': 'Plan limits',
  'mobile.server.planLimits.empty': 'No plan limits',
  'mobile.server.planLimits.window.fiveHour': '5 hours',
  'mobile.server.planLimits.window.daily': 'Daily',
  'mobile.server.planLimits.window.weekly': 'Weekly',
  'mobile.server.planLimits.window.monthly': 'Monthly',
  'mobile.server.planLimits.window.hours': { one: '{count} hour', other: '{count} hours' },
  'mobile.server.planLimits.window.minutes': '{minutes} minutes',
  'mobile.server.planLimits.window.limit': 'Limit',
  'mobile.server.planLimits.left': '{percent}% left',
  'mobile.server.planLimits.windowLeft': '{window}: {percent}% left',
  'mobile.server.planLimits.resetsAt': 'Resets {time}',
});
