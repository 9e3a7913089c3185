import { defineMessages } from '#/source-texts/translate';

/** Lists and searches, and what each page of a listing begins with. */
export const messages = defineMessages('mobile.marketplace', {
  'mobile.marketplace.installed': 'Installed',
  'mobile.marketplace.row.installed': '{name}, installed',
  'mobile.marketplace.loadFailed': 'Could not load this from the marketplace. Try again.',
  'mobile.marketplace.empty': 'Nothing found',
  'mobile.marketplace.search.placeholder': 'Search the marketplace',
  'mobile.marketplace.search.close': 'Close the search',
  'mobile.marketplace.filter.allKinds': 'All kinds',
  'mobile.marketplace.filter.installed': 'Installed',
  'mobile.marketplace.filter.clear': 'Clear',
  'mobile.marketplace.overview.mostInstalled': 'Most installed',
  'mobile.marketplace.overview.installs': 'Installs: {installs}',
  'mobile.marketplace.overview.seeAll': 'See all',
  'mobile.marketplace.overview.apps': 'Apps',
  'mobile.marketplace.overview.skills': 'Skills',
  'mobile.marketplace.listing.creator': 'by {name}',
  'mobile.marketplace.listing.notFound': 'This is no longer in the marketplace.',
  'mobile.marketplace.facts.installs': 'Installs',
  'mobile.marketplace.facts.category': 'Category',
  'mobile.marketplace.facts.version': 'Version',
  'mobile.marketplace.facts.updated': 'Updated',
});
