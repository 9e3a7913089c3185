import { defineMessages } from '#/source-texts/translate';

/** The bar at the foot of the home screens. */
export const messages = defineMessages('mobile.home.tab', {
  'mobile.home.tab.chats': 'Chats',
  'mobile.home.tab.today': 'Today',
  'mobile.home.tab.attention': 'Attention',
  'mobile.home.tab.me': 'Me',
  'mobile.home.tab.new': 'New',
});
