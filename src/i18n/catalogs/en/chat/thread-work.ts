import { defineMessages } from '#/source-texts/translate';

/** Stands in the agent's own chat while it waits for the user in a thread. */
export const messages = defineMessages('mobile.chat.threadWork', {
  'mobile.chat.threadWork.waiting': 'Waiting in “{thread}”',
  'mobile.chat.threadWork.open': '{label}. Open the thread.',
});
