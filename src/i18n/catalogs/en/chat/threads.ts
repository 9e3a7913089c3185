import { defineMessages } from '#/source-texts/translate';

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

  'mobile.chat.threads.rename': 'Rename',
  'mobile.chat.threads.renameTitle': 'Rename thread',
  'mobile.chat.threads.name': 'Name',
  'mobile.chat.threads.renameSave': 'Save',
  'mobile.chat.threads.invalidName': 'A name can’t contain tabs or line breaks.',
  'mobile.chat.threads.renameUnavailable': 'The thread can’t be renamed right now.',
  'mobile.chat.threads.delete.action': 'Delete thread',
  'mobile.chat.threads.delete.title': 'Delete this thread?',
  'mobile.chat.threads.delete.body': 'Its messages will be deleted for everyone on this server.',
  'mobile.chat.threads.error.rename': 'Could not save the new name. Try again.',
  'mobile.chat.threads.error.delete': 'Could not delete the thread. Try again.',

  'mobile.chat.threads.draftNote': 'Your first message starts a new thread with {name}.',
  'mobile.chat.threads.draftPlaceholder': 'What should {name} do?',

  'mobile.chat.threads.unsupported': 'Update Dovik on this server to change threads here.',
  'mobile.chat.threads.filesUnsupported': 'Update Dovik on this server to send files in threads.',
});
