import { defineMessages } from '../../translate';

/** Finds things, and shortens long lists. */
export const messages = defineMessages('mobile.search', {
  'mobile.search.seeAll': 'See all',
  'mobile.search.clear': 'Clear search',
});
