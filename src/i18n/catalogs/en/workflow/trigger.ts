import { defineMessages } from '#/source-texts/translate';

/** What starts a workflow. */
export const messages = defineMessages('mobile.workflow.trigger', {
  'mobile.workflow.trigger.manual': 'Manually',
  'mobile.workflow.trigger.manualHint': 'Starts when someone runs it',
  'mobile.workflow.trigger.schedule': 'On a schedule',
  'mobile.workflow.trigger.scheduleHint': 'Starts at the times you choose',
  'mobile.workflow.trigger.webhook': 'By webhook',
  'mobile.workflow.trigger.webhookHint': 'Starts when its address is called',
  'mobile.workflow.trigger.message': 'By message',
  'mobile.workflow.trigger.messageHint': 'Starts when a message arrives',
  'mobile.workflow.trigger.github': 'On a GitHub event',
  'mobile.workflow.trigger.githubHint': 'Starts when something happens on GitHub',
  'mobile.workflow.trigger.repeatAt': '{repeat} at {time}',
  'mobile.workflow.trigger.startsWhen': 'How it starts',
  'mobile.workflow.trigger.timezone': 'In the time zone {zone}',
  'mobile.workflow.trigger.serverZone': 'In the time zone of the server',
});
