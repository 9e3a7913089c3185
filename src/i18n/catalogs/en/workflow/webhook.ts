import { defineMessages } from '#/source-texts/translate';

/** The address that starts a workflow, and the secret that its callers need. */
export const messages = defineMessages('mobile.workflow.webhook', {
  'mobile.workflow.webhook.title': 'Webhook',
  'mobile.workflow.webhook.saveFirst': 'Save the workflow to get its address.',
  'mobile.workflow.webhook.newSecret': 'Create a new secret',
  'mobile.workflow.webhook.secretHint':
    'Each call needs the secret. A new one replaces the old one at once.',
  'mobile.workflow.webhook.adminOnly': 'Only owners and admins can create a new secret.',
  'mobile.workflow.webhook.secretTitle': 'Copy the secret now. It’s shown only once.',
  'mobile.workflow.webhook.copySecret': 'Copy',
  'mobile.workflow.webhook.secretFailed': 'Could not create a new secret',
});
