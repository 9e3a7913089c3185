import { defineMessages } from '#/source-texts/translate';

/** The web sites that agents have published. */
export const messages = defineMessages('mobile.server.sites', {
  'mobile.server.sites.empty': 'No sites yet',
  // Here the count is the limit.
  'mobile.server.sites.usage': {
    one: '{used} of {count} site in use',
    other: '{used} of {count} sites in use',
  },
  'mobile.server.sites.loadFailed': 'Could not load the sites',
  'mobile.server.sites.expiryNote': 'Sites with a date go offline on that day.',
  'mobile.server.sites.expires': 'Until {date}',
  'mobile.server.sites.blocked': 'Blocked',
  'mobile.server.sites.unlinked': 'Not linked to a server',
  'mobile.server.sites.offline': 'Connect to this server to see its sites.',
  'mobile.server.sites.openFailed': 'Could not open this site. Try again.',
  'mobile.server.sites.deleteTitle': 'Delete {hostname}?',
  'mobile.server.sites.deleteDescription':
    'The site will go offline for everyone. You can’t undo this.',
  'mobile.server.sites.deleteFailed': 'Could not delete the site. Try again.',
  'mobile.server.sites.unsupported': 'Update Dovik on this server to see its sites.',
});
