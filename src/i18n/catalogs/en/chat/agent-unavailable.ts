import { defineMessages } from '#/source-texts/translate';

/** Stands in place of a chat whose agent is gone. */
export const messages = defineMessages('mobile.chat.agentUnavailable', {
  'mobile.chat.agentUnavailable.title': 'This agent is not available',
  'mobile.chat.agentUnavailable.body':
    'It may have been deleted, or you may no longer have access to it.',
  'mobile.chat.agentUnavailable.goBack': 'Go back',
});
