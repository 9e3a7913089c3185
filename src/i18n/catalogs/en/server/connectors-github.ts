/*
 * English texts for connecting a server to GitHub, from the sign-in code through the connected
 * account and its repositories to disconnecting. They are registered under one key prefix and
 * exported as a single catalog. The wording assumes that both the code and the choice of
 * repositories are entered on GitHub, not in the app.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Keys repeat the whole prefix from the first argument, so change both together. Words in braces
 * are slots, and their names must match the values supplied at display time. A count picks the
 * form of moreRepositories: 1 gives “1 more repository is not listed here.”, 5 gives “5 more
 * repositories are not listed here.” Keep noRepositories, noMatch and notConnected distinct, since
 * an empty list, a fruitless search and a missing connection each need different advice.
 */
export const messages = defineMessages('mobile.server.connectors.github', {
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Let agents work with your repositories',
  'mobile.server.connectors.github.description':
    'Agents on {host} can work with your GitHub repositories.',
  'mobile.server.connectors.github.unavailable':
    'This server can’t sign in to GitHub. Update Dovik on the server, then try again.',
  'mobile.server.connectors.github.connect': 'Connect GitHub',
  'mobile.server.connectors.github.codeTitle': 'Sign-in code',
  'mobile.server.connectors.github.codeFooter': 'Enter this code on GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Copy the code and open GitHub',
  'mobile.server.connectors.github.accountTitle': 'Account',
  'mobile.server.connectors.github.connectedAs': 'Connected as {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repositories',
  'mobile.server.connectors.github.repositoriesFooter':
    'Agents can only use the repositories that you choose on GitHub.',
  'mobile.server.connectors.github.repositoriesLoading': 'Loading…',
  'mobile.server.connectors.github.repositoriesFailed': 'Could not load the repositories',
  'mobile.server.connectors.github.chooseRepositories': 'Choose repositories on GitHub',
  'mobile.server.connectors.github.filterLabel': 'Search repositories',
  'mobile.server.connectors.github.moreRepositories': {
    one: '{count} more repository is not listed here.',
    other: '{count} more repositories are not listed here.',
  },
  'mobile.server.connectors.github.noRepositories': 'No repositories yet',
  'mobile.server.connectors.github.noMatch': 'No repository matches “{query}”',
  'mobile.server.connectors.github.notConnected': 'Connect GitHub to see your repositories.',
  'mobile.server.connectors.github.private': 'Private',
  'mobile.server.connectors.github.expired': 'Sign-in expired',
  'mobile.server.connectors.github.expiredBody':
    'GitHub no longer accepts the sign-in of {login}. Reconnect to continue.',
  'mobile.server.connectors.github.disconnect': 'Disconnect GitHub',
  'mobile.server.connectors.github.disconnectTitle': 'Disconnect GitHub?',
  'mobile.server.connectors.github.disconnectBody':
    'Agents on {host} will no longer be able to use the repositories of {login}.',
});
