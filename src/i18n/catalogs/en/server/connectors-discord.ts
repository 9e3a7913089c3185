import { defineMessages } from '#/source-texts/translate';

/** A "Discord server" is never just a server: that word stands for the user's own. */
export const messages = defineMessages('mobile.server.connectors.discord', {
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Let agents answer in Discord',
  'mobile.server.connectors.discord.description': 'Agents answer messages in your Discord servers.',
  'mobile.server.connectors.discord.connected': 'Connected to {workspace}',
  'mobile.server.connectors.discord.many': '{count} Discord servers',
  'mobile.server.connectors.discord.attention': {
    one: '{count} Discord server needs attention',
    other: '{count} Discord servers need attention',
  },
  'mobile.server.connectors.discord.connect': 'Connect Discord',
  'mobile.server.connectors.discord.connectFooter':
    'Discord opens in your browser. Once you choose a Discord server there, you return to Dovik.',
  'mobile.server.connectors.discord.add': 'Connect another Discord server',
  'mobile.server.connectors.discord.limit':
    'You can connect up to {count} Discord servers. Disconnect one to add another.',
  'mobile.server.connectors.discord.note': 'Each Discord server has its own answering agent.',
  'mobile.server.connectors.discord.workspaceTitle': 'Discord server',
  'mobile.server.connectors.discord.workspaceDescription':
    'Agents answer messages in this Discord server.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord does not allow everything that Dovik needs: {scopes}. Connect this Discord server again.',
  'mobile.server.connectors.discord.retryAt': 'Discord asked Dovik to wait until {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord no longer accepts this connection. Reconnect it.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} can’t open the place where it keeps its passwords. Restart Dovik there, then reconnect.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} is not getting messages from Discord at the moment. Reconnect, or try again later.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Answering agents',
  'mobile.server.connectors.discord.orchestratorDescription':
    'These agents read the messages from Discord and answer them.',
  'mobile.server.connectors.discord.orchestratorNone':
    'No one answers messages from Discord until you add an agent.',
  'mobile.server.connectors.discord.addAgent': 'Add an answering agent',
  'mobile.server.connectors.discord.agentPromptTitle': 'Add an answering agent?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} is connected, but no agent answers there yet.',
  'mobile.server.connectors.discord.disconnectTitle': 'Disconnect {workspace}?',
  'mobile.server.connectors.discord.disconnectBody':
    'Agents on {host} will no longer answer messages in {workspace}.',
  'mobile.server.connectors.discord.disconnectKept': 'Your agents will stay on the server.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'The agent that answered there will be deleted too.',
  'mobile.server.connectors.discord.installFailed': 'Could not connect Discord. Try again.',
});
