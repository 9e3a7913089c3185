import { defineMessages } from '#/source-texts/translate';

/** The things that wait for the user, each by its kind. */
export const messages = defineMessages('mobile.personal.attention', {
  'mobile.personal.attention.question': 'Question',
  'mobile.personal.attention.approval': 'Approval',
  'mobile.personal.attention.takeover': 'Your turn',
  'mobile.personal.attention.failed': 'Problem',
  'mobile.personal.attention.completed': 'Answer',
  'mobile.personal.attention.loading': 'Looking for what needs you…',
  'mobile.personal.attention.stale': 'These requests may be out of date.',
  'mobile.personal.attention.partial': 'The server may have more requests than are listed here.',
  'mobile.personal.attention.threadUnavailable': 'This thread is no longer available.',
});
