import { defineMessages } from '#/source-texts/translate';

/** The files of one agent, and those of a whole server. */
export const messages = defineMessages('mobile.agent.files', {
  'mobile.agent.files.category.workspaces': 'Workspace',
  'mobile.agent.files.category.attachments': 'Attachments',
  'mobile.agent.files.category.generated': 'Files from agents',
  'mobile.agent.files.category.chats': 'Chat history',
  'mobile.agent.files.total': '{name} uses {size}',
  'mobile.agent.files.chatsBySize': 'Chats by size',
  'mobile.agent.files.fileCount': { one: '{count} file', other: '{count} files' },
  'mobile.agent.files.messageCount': { one: '{count} message', other: '{count} messages' },
  'mobile.agent.files.files': 'Files',
  'mobile.agent.files.empty':
    'Files that you send to {name}, and files that it creates, appear here.',
  'mobile.agent.files.truncated': 'Only the largest files are shown.',
  'mobile.agent.files.fromAgent': 'From the agent',
  'mobile.agent.files.missing': 'Not found',
  'mobile.agent.files.downloading': 'Downloading…',
  'mobile.agent.files.removeTitle': 'Remove this file?',
  'mobile.agent.files.removeBody':
    '{name} will be removed from this list. The message that it came with will stay in the chat.',
  'mobile.agent.files.removeNamed': 'Remove {name}',
  'mobile.agent.files.deleteTitle': 'Delete this file?',
  'mobile.agent.files.deleteBody':
    '{name} will be deleted from the server’s disk. Messages with it will stay in the chat, without the file.',
  'mobile.agent.files.deleteNamed': 'Delete {name}',
  'mobile.agent.files.keep': 'Keep',
  'mobile.agent.files.deleteFailed': 'Could not delete the file',
  'mobile.agent.files.deleteFailedBody': 'Dovik could not delete this file. Try again.',
});
