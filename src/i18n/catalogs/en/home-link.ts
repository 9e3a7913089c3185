import { defineMessages } from '#/source-texts/translate';

/** How the connection to a server stands, in one line. */
export const messages = defineMessages('mobile.home.link', {
  'mobile.home.link.offline': 'This phone has no internet connection.',
  'mobile.home.link.offlineSends':
    'This phone has no internet connection. What you send goes out once it is back.',
  'mobile.home.link.reconnecting': 'Reconnecting to the server.',
  'mobile.home.link.starting': 'The server is starting.',
  'mobile.home.link.planEnded': 'The plan for this server has ended.',
  'mobile.home.link.waitingForHost': 'The server is offline.',
});
