import { defineMessages } from '#/source-texts/translate';

/** Services outside Dovik that a server is connected to. */
export const messages = defineMessages('mobile.server.connectors', {
  'mobile.server.connectors.onServer': 'On {name}',
  'mobile.server.connectors.notSetUp': 'Not set up',
  'mobile.server.connectors.available': 'Available connectors',
  'mobile.server.connectors.statusConnected': 'Connected',
  'mobile.server.connectors.statusAttention': 'Needs you',
  'mobile.server.connectors.statusConnecting': 'Connecting',
  'mobile.server.connectors.statusPaused': 'Paused',
  'mobile.server.connectors.statusExpired': 'Sign-in expired',
  'mobile.server.connectors.statusNotSetUp': 'Not set up',
  'mobile.server.connectors.statusUnknown': 'Status unknown',
  'mobile.server.connectors.localOnly': 'Computer only',
  'mobile.server.connectors.readFailed': 'Could not load this connector',
  'mobile.server.connectors.unavailable':
    'Only owners and admins of this server can manage its connectors.',
  'mobile.server.connectors.unsupported': 'Update Dovik on this server to use this connector.',
  'mobile.server.connectors.actionFailed': '{name} could not do this. Try again.',
  'mobile.server.connectors.openFailed': 'Could not open this page. Try again.',
  'mobile.server.connectors.notInBrowser':
    'To connect {name}, use the Dovik app on your phone. In a browser, it may not work.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Answer messages',
  'mobile.server.connectors.reconnect': 'Reconnect',
  'mobile.server.connectors.disconnect': 'Disconnect',
  'mobile.server.connectors.noAgent': 'No agent',
  'mobile.server.connectors.broken': 'Agents can’t answer here at the moment.',
  'mobile.server.connectors.unanswered': 'No agent answers here yet.',
  'mobile.server.connectors.addAgent': 'Add agent',
  'mobile.server.connectors.later': 'Later',
});
