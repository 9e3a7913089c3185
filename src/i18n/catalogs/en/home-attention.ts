import { defineMessages } from '#/source-texts/translate';

/** What waits for the user. */
export const messages = defineMessages('mobile.home.attention', {
  'mobile.home.attention.needsYou': 'Requests',
  'mobile.home.attention.problems': 'Problems',
  'mobile.home.attention.updates': 'Updates',
  'mobile.home.attention.clearAll': 'Clear all',
  'mobile.home.attention.withCount': '{label} {count}',
  'mobile.home.attention.emptyNeedsYou': 'No open requests',
  'mobile.home.attention.emptyErrors': 'No problems',
  'mobile.home.attention.emptyUpdates': 'You are all caught up',
  'mobile.home.attention.meta': '{kind} · {agent}',
  'mobile.home.attention.question': 'A question from {agent}',
  'mobile.home.attention.answer': 'Answer',
  'mobile.home.attention.signIn': 'Your turn in the browser',
  'mobile.home.attention.signInBody':
    'A page in the browser needs you. Open it, and hand it back when you are done.',
  'mobile.home.attention.openBrowser': 'Open the browser',
  'mobile.home.attention.taskReadyBody': 'The answer is ready for you to read.',
  'mobile.home.attention.failedBody': 'The agent could not finish. Open the chat to continue.',
  'mobile.home.attention.approve': 'Allow',
  'mobile.home.attention.review': 'Review',
  'mobile.home.attention.clearFailed': 'Could not clear everything',
});
