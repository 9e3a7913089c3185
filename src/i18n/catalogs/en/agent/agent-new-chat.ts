/*
 * The setting that lets an agent start a new chat without being asked, and its explanation.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.agentNewChat', {
  'mobile.agent.agentNewChat.title': 'Automatic new chats',
  'mobile.agent.agentNewChat.footer':
    'The agent can start a new chat on its own, for example when you change the subject.',
});
