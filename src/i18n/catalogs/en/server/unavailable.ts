/*
 * The text for a server that is gone, keyed directly under `mobile.server`.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.server', {
  'mobile.server.unavailable': 'This server is no longer available.',
});
