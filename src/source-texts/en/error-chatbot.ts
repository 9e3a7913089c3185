/*
 * Defines the English texts for the limits, the icon rules and the availability of chatbots, all
 * of them complete sentences without slots.
 */
import { defineMessages } from '../translate';

/**
 * The 200 KB icon limit and the reset at 00:00 UTC are written into the sentences, so they must be
 * edited by hand when the enforced values change. Two limits are easily confused: tooMany is about
 * how many chatbots an account holds and is solved by deleting one, whereas limit is a daily
 * allowance that returns by itself. The notFound text covers both a missing chatbot and one of
 * another account, so the reader does not learn which case applies.
 */
export const messages = defineMessages('error.chatbot', {
  'error.chatbot.notFound': 'This chatbot does not exist, or it belongs to another Dovik account.',
  'error.chatbot.tooMany': 'This account has the most chatbots it can have. Delete one first.',
  'error.chatbot.limit': "Today's chatbot limit is reached. It resets at 00:00 UTC.",
  'error.chatbot.iconInvalid':
    'The chatbot icon must be a PNG file of at most 200 KB in your workspace.',
  'error.chatbot.unavailable': 'The chatbot service is not available now. Try again later.',
});
