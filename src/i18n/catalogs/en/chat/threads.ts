import { defineMessages } from '../../../translate';

/** The threads that stand beside an agent's main conversation. */
export const messages = defineMessages('mobile.chat.threads', {
  'mobile.chat.threads.unsupported': 'Update Dovik on this server to change threads here.',
  'mobile.chat.threads.filesUnsupported': 'Update Dovik on this server to send files in threads.',
});
