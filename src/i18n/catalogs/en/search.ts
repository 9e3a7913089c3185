import { defineMessages } from '#/source-texts/translate';

/** Finds things, and shortens long lists. */
export const messages = defineMessages('mobile.search', {
  'mobile.search.seeAll': 'See all',
  'mobile.search.clear': 'Clear search',
  'mobile.search.close': 'Close search',
  'mobile.search.filter.all': 'All',
  'mobile.search.filter.agents': 'Agents',
  'mobile.search.filter.channels': 'Channels',
  'mobile.search.filter.messages': 'Messages',
  'mobile.search.filter.files': 'Files',
  'mobile.search.filter.routines': 'Routines',
  'mobile.search.filter.settings': 'Settings',
  'mobile.search.loading': 'Searching…',
  'mobile.search.showMore': 'Show more messages',
  'mobile.search.showMoreFiles': 'Show more files',
  'mobile.search.hintTitle': 'Search all messages',
  'mobile.search.hintBody': 'Type a word that you or an agent wrote.',
  'mobile.search.emptyTitle': 'Nothing found',
  'mobile.search.emptyBody': 'Check the spelling, or try another word.',
  'mobile.search.clearFilter': 'Search everything',
  'mobile.search.failedTitle': 'Could not search everything',
  'mobile.search.errorBody': 'Try again.',
  'mobile.search.away':
    '{server} is not connected. Its messages, files and routines can be searched when it is back.',
  'mobile.search.authorText': '{author}: {text}',
  'mobile.search.youWrote': 'You: {text}',
  'mobile.search.fileDetail': '{name} · {size}',
  'mobile.search.routinePaused': 'Paused',
});
