/*
 * English texts for the webhook of a routine: its address, its signing secret, its event filters
 * and the requests it skipped. A routine gets its address and secret by being saved, so `urlNew`
 * covers the time before that and `urlPending` the time until the server has created the address.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * The secret can be seen once, which is why `secretOnce` asks for a copy right away and
 * `rotateBody` warns that the old one stops working. `filterCount` reads “1 filter” for 1 and “3
 * filters” for 3.
 */
export const messages = defineMessages('mobile.agent.webhook', {
  'mobile.agent.webhook.url': 'Address',
  'mobile.agent.webhook.urlNew': 'Save the routine to get its address and signing secret.',
  'mobile.agent.webhook.urlPending':
    'The server has not created the address yet. Open this routine again later.',
  'mobile.agent.webhook.copyUrl': 'Copy address',
  'mobile.agent.webhook.secret': 'Signing secret',
  'mobile.agent.webhook.secretHidden': 'Hidden signing secret',
  'mobile.agent.webhook.secretOnce': 'Copy the secret now. It will not be shown again.',
  'mobile.agent.webhook.copySecret': 'Copy secret',
  'mobile.agent.webhook.copyFailed': 'Could not copy',
  'mobile.agent.webhook.rotate': 'Create a new secret',
  'mobile.agent.webhook.rotateTitle': 'Create a new signing secret?',
  'mobile.agent.webhook.rotateBody':
    'The current secret will stop working, and the server will refuse requests that use it.',
  'mobile.agent.webhook.rotateConfirm': 'Create',
  'mobile.agent.webhook.rotateFailed': 'Could not create a new secret. Try again.',
  'mobile.agent.webhook.events': 'Events',
  'mobile.agent.webhook.filterEvents': 'Filter events',
  'mobile.agent.webhook.eventsAll': 'All events',
  'mobile.agent.webhook.filterCount': { one: '{count} filter', other: '{count} filters' },
  'mobile.agent.webhook.activity': 'Skipped requests',
  'mobile.agent.webhook.activityFailed':
    'Could not load the skipped requests. Open this routine again.',
  'mobile.agent.webhook.activity.ignored': 'Skipped',
  'mobile.agent.webhook.activity.ignoredEventType': 'Skipped: another event type',
  'mobile.agent.webhook.activity.ignoredFilter': 'Skipped: the filters did not match',
  'mobile.agent.webhook.activity.ignoredInactive': 'Skipped: the routine was paused',
});
