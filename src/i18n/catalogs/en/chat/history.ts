/*
 * Stands in for messages that are not there yet: while the server is out of reach, while they
 * load, and after loading failed.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Earlier messages have their own texts for loading and trying again.
 */
export const messages = defineMessages('mobile.chat.history', {
  'mobile.chat.history.connecting': 'Connecting to the server',
  'mobile.chat.history.waiting': 'Waiting for the server to come online',
  'mobile.chat.history.loading': 'Loading messages',
  'mobile.chat.history.loadFailed': 'Could not load the messages.',
  'mobile.chat.history.loadOlder': 'Show earlier messages',
  'mobile.chat.history.loadingOlder': 'Loading earlier messages…',
  'mobile.chat.history.retryOlder': 'Try again to load earlier messages',
});
