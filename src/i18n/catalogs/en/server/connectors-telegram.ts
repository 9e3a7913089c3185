/*
 * English texts for letting an agent answer in Telegram, where the unit is a chat, either a group
 * or a direct one. Linking is finished in Telegram, after which the chat appears in the app.
 * Unlike the Slack texts, which give each workspace its own agent, these describe one agent for
 * all chats, so the agent is spoken of in the singular.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Here connected counts chats instead of naming one: 1 gives “1 chat” and 4 gives “4 chats”. The
 * disconnect texts take {chat}, not the {workspace} used for Slack and Discord, so callers can't
 * share one set of values across them. The two ways out in helpRemoved fit a chat that the app was
 * removed from, whereas helpRelay concerns {host} and suggests waiting as well. Show
 * disconnectKept or disconnectDeleted, not both.
 */
export const messages = defineMessages('mobile.server.connectors.telegram', {
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Let agents answer in Telegram',
  'mobile.server.connectors.telegram.description':
    'An agent answers messages in your Telegram chats.',
  'mobile.server.connectors.telegram.connected': { one: '{count} chat', other: '{count} chats' },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} chat needs attention',
    other: '{count} chats need attention',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Link a chat',
  'mobile.server.connectors.telegram.linkAnother': 'Link another chat',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram opens. Finish there, and the chat appears here.',
  'mobile.server.connectors.telegram.limit':
    'You can link up to {count} chats. Disconnect one to add another.',
  'mobile.server.connectors.telegram.addToGroup': 'Add to a group',
  'mobile.server.connectors.telegram.openDirectChat': 'Open a direct chat',
  'mobile.server.connectors.telegram.groupTitle': 'Telegram group',
  'mobile.server.connectors.telegram.groupDescription': 'The agent answers messages in this group.',
  'mobile.server.connectors.telegram.directTitle': 'Direct chat',
  'mobile.server.connectors.telegram.directDescription': 'The agent answers messages in this chat.',
  'mobile.server.connectors.telegram.retryAt': 'Telegram asked Dovik to wait until {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} is not getting messages from Telegram at the moment. Reconnect, or try again later.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik was removed from this chat. Disconnect the chat here, or link it again.',
  'mobile.server.connectors.telegram.helpError':
    'This chat does not work at the moment. Reconnect it.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Answering agent',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'One agent answers in all Telegram chats.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'No one answers messages from Telegram until you add an agent.',
  'mobile.server.connectors.telegram.addAgent': 'Add an answering agent',
  'mobile.server.connectors.telegram.disconnectTitle': 'Disconnect {chat}?',
  'mobile.server.connectors.telegram.disconnectBody':
    'The agent will no longer answer messages in {chat}.',
  'mobile.server.connectors.telegram.disconnectKept': 'Your agents will stay on the server.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'The agent will be deleted too.',
});
