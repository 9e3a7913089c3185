import { defineMessages } from '#/source-texts/translate';

/** The list of chats. */
export const messages = defineMessages('mobile.home.chats', {
  'mobile.home.chats.offlineSaved': '{status}. This is what was last saved from {server}.',
  'mobile.home.chats.allHidden': 'All chats are hidden',
  'mobile.home.chats.seeHidden': 'See hidden chats',
  'mobile.home.chats.filter.all': 'All',
  'mobile.home.chats.filter.agents': 'Agents',
  'mobile.home.chats.filter.channels': 'Channels',
  'mobile.home.chats.filter.unread': 'Unread',
  'mobile.home.chats.emptyUnread': 'Nothing unread',
  'mobile.home.chats.emptyFilter': 'Nothing here yet',
  'mobile.home.chats.manageServers': 'Manage servers',
});
