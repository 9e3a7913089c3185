import { defineMessages } from '../../translate';

/** Finds things, and shortens long lists. */
export const messages = defineMessages('mobile.search', {
  'mobile.search.seeAll': 'See all',
  'mobile.search.clear': 'Clear search',
  'mobile.search.filter.all': 'All',
  'mobile.search.filter.agents': 'Agents',
  'mobile.search.filter.channels': 'Channels',
  'mobile.search.filter.messages': 'Messages',
  'mobile.search.filter.files': 'Files',
  'mobile.search.filter.routines': 'Routines',
  'mobile.search.filter.settings': 'Settings',
});
