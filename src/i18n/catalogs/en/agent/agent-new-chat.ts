import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.agentNewChat', {
  'mobile.agent.agentNewChat.title': 'New chats on its own',
  'mobile.agent.agentNewChat.footer':
    'The agent can start a new chat on its own, for example when you change the subject.',
});
