import { defineMessages } from '#/source-texts/translate';

/** What Dovik keeps on a server's disk. */
export const messages = defineMessages('mobile.server.storage', {
  'mobile.server.storage.total': 'Dovik on {name}',
  'mobile.server.storage.free': '{size} free on this disk',
  'mobile.server.storage.byType': 'By type',
  'mobile.server.storage.group.workspaces': 'Agent workspaces',
  'mobile.server.storage.group.files': 'Chat files',
  'mobile.server.storage.group.chats': 'Chat history',
  'mobile.server.storage.group.downloads': 'Downloads',
  'mobile.server.storage.group.app': 'App data',
  'mobile.server.storage.category.runtimes': 'Provider runtimes',
  'mobile.server.storage.category.caches': 'Cached server files',
  'mobile.server.storage.category.logs': 'Logs',
  'mobile.server.storage.agents': 'Agents',
  'mobile.server.storage.removedAgent': 'Removed agent',
  'mobile.server.storage.chatCount': { one: '{count} chat', other: '{count} chats' },
  'mobile.server.storage.largestChats': 'Largest chats',
  'mobile.server.storage.allFiles': 'All files',
  'mobile.server.storage.noFiles': 'No files are stored on this server',
  'mobile.server.storage.empty': 'Nothing stored yet',
  'mobile.server.storage.measureAgain': 'Measure again',
  'mobile.server.storage.loadFailed': 'Could not measure the storage',
  'mobile.server.storage.cleanUp': 'Clean up',
  'mobile.server.storage.canBeCleared': '{size} can be freed. Chats and workspaces stay.',
  'mobile.server.storage.clear': 'Clear',
  'mobile.server.storage.clearCategory': 'Clear {category}',
  'mobile.server.storage.clearTitle.caches': 'Clear cached server files?',
  'mobile.server.storage.clearBody.caches':
    'These are copies of server files. Dovik will download them again when you open them.',
  'mobile.server.storage.clearTitle.logs': 'Clear logs?',
  'mobile.server.storage.clearBody.logs':
    'These are diagnostic logs. New logs will start right away.',
  'mobile.server.storage.clearFailed': 'Could not clear the data',
  'mobile.server.storage.clearFailedBody':
    'Dovik could not clear this data on the server. Try again.',
});
