/*
 * Starting a new chat with an agent, from the question asked first to the errors when it fails.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `footer` and `confirmBody` make the same promise, that the agent forgets the chat but messages
 * and memories stay, so change them together.
 */
export const messages = defineMessages('mobile.agent.newChat', {
  'mobile.agent.newChat.title': 'Start a new chat',
  'mobile.agent.newChat.starting': 'Starting…',
  'mobile.agent.newChat.footer':
    'In a new chat, the agent starts fresh and no longer knows what was said before. Your messages and its memories stay.',
  'mobile.agent.newChat.confirmTitle': 'Start a new chat with {name}?',
  'mobile.agent.newChat.confirmBody':
    'The agent will no longer know what was said in this chat. Your messages and its memories will stay.',
  'mobile.agent.newChat.confirm': 'Start',
  'mobile.agent.newChat.failed': 'Could not start a new chat',
  'mobile.agent.newChat.failedBody': 'The server could not start a new chat. Try again.',
  'mobile.agent.newChat.unsupported': 'Update Dovik on this server to start new chats.',
});
