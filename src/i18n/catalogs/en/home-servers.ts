import { defineMessages } from '#/source-texts/translate';

/** Changing from one server to another. */
export const messages = defineMessages('mobile.home.servers', {
  'mobile.home.servers.current': 'Current server',
  'mobile.home.servers.add': 'Add a server',
});
