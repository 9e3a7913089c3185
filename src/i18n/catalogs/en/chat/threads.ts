import { defineMessages } from '../../../translate';

/** The threads that stand beside an agent's main conversation. */
export const messages = defineMessages('mobile.chat.threads', {
  'mobile.chat.threads.main': 'Main chat',
  'mobile.chat.threads.new': 'New thread',
  'mobile.chat.threads.all': 'All threads',
  'mobile.chat.threads.agentInfo': 'About this agent',
  'mobile.chat.threads.menuAttention': {
    one: 'Options for {name}. {count} thread has news.',
    other: 'Options for {name}. {count} threads have news.',
  },

  'mobile.chat.threads.unsupported': 'Update Dovik on this server to change threads here.',
  'mobile.chat.threads.filesUnsupported': 'Update Dovik on this server to send files in threads.',
});
