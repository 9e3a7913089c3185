import { defineMessages } from '#/source-texts/translate';

/** The list of chats that the app opens with. */
export const messages = defineMessages('mobile.agent.home', {
  'mobile.agent.home.serverTitle': 'Chats on {name}',
  'mobile.agent.home.noServers': 'No servers yet',
  'mobile.agent.home.noServersBody':
    'Install Dovik on your computer and sign in there with the same account, or ask someone to invite you to their server.',
  'mobile.agent.home.openServers': 'Go to servers',
  'mobile.agent.home.serversFailedBody': 'Could not load your servers. Try again.',
  'mobile.agent.home.chooseServer': 'Choose a server',
  'mobile.agent.home.waiting': 'Waiting for the server',
  'mobile.agent.home.waitingBody': 'Your chats appear here when the server is connected.',
  'mobile.agent.home.noAgents': 'No agents yet',
  'mobile.agent.home.noAgentsBody': 'Add an agent to start your first chat.',
  'mobile.agent.home.addAgent': 'Add an agent',
  'mobile.agent.home.newChannel': 'New channel',
  'mobile.agent.home.markAllRead': 'Mark all as read',
  'mobile.agent.home.retrySections': 'Load the sections again',
});
