import { defineMessages } from '../../translate';

/** The list of chats that the app opens with. */
export const messages = defineMessages('mobile.agent.home', {
  'mobile.agent.home.noServers': 'No servers yet',
  'mobile.agent.home.noServersBody':
    'Install Dovik on your computer and sign in there with the same account, or ask somebody to invite you to their server.',
});
