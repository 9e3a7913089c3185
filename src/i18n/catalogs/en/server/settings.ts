import { defineMessages } from '#/source-texts/translate';

/** The settings of a server. */
export const messages = defineMessages('mobile.server.settings', {
  'mobile.server.settings.general': 'General',
  'mobile.server.settings.aiSection': 'AI and tools',
  'mobile.server.settings.dataSection': 'Data',
  'mobile.server.settings.maintenanceSection': 'Maintenance',
  'mobile.server.settings.yourRole': 'Your role',
  'mobile.server.settings.members': 'Members',
  'mobile.server.settings.memberCount': '{count} of {limit}',
  'mobile.server.settings.providers': 'AI providers',
  'mobile.server.settings.providersConnected': '{count} connected',
  'mobile.server.settings.connectors': 'Connectors',
  'mobile.server.settings.mcp': 'MCP servers',
  'mobile.server.settings.mcpCount': '{count} added',
  'mobile.server.settings.sites': 'Sites',
  'mobile.server.settings.siteCount': '{count} of {limit}',
  'mobile.server.settings.vault': 'Vault',
  'mobile.server.settings.storage': 'Storage',
  'mobile.server.settings.importAgents': 'Import agents',
  'mobile.server.settings.transfer': 'Transfer',
  'mobile.server.settings.updates': 'Software updates',
  'mobile.server.settings.updateAvailable': 'Update available',
  'mobile.server.settings.updateFailed': 'That did not work. Try again.',
  'mobile.server.settings.refresh': 'Refresh connection',
  'mobile.server.settings.refreshing': 'Refreshing…',
  'mobile.server.settings.restart': 'Restart server',
  'mobile.server.settings.restarting': 'Restarting…',
  'mobile.server.settings.restartTitle': 'Restart {name}?',
  'mobile.server.settings.restartBody':
    'This takes about a minute. Agents will stop what they are doing, and members will lose the connection until the server is back. Files and chats are kept.',
  'mobile.server.settings.restartConfirm': 'Restart',
  'mobile.server.settings.restarted': '{name} is restarting.',
  'mobile.server.settings.leave': 'Leave server',
  'mobile.server.settings.leaveTitle': 'Leave {name}?',
  'mobile.server.settings.leaveBody': 'You will need another invitation to join again.',
  'mobile.server.settings.remove': 'Remove server',
  'mobile.server.settings.removeTitle': 'Remove {name}?',
  'mobile.server.settings.removeBody':
    'This removes the server from the account service for all members. The files and chats on its computer will stay. To use it again, register it on that computer.',
  'mobile.server.settings.name': 'Server name',
  'mobile.server.settings.nameLength': 'Use {min} to {max} characters.',
  'mobile.server.settings.logo': 'Server logo',
  'mobile.server.settings.addLogo': 'Add logo',
  'mobile.server.settings.editLogo': 'Edit server logo',
  'mobile.server.settings.changeLogo': 'Change logo',
  'mobile.server.settings.removeLogo': 'Remove logo',
  'mobile.server.settings.identitySaveFailed':
    'Could not save the server’s name and logo. Try again.',
  'mobile.server.settings.identityNotAllowed':
    'Only an owner or admin can change the server’s name and logo.',
  'mobile.server.settings.identityOffline': 'Connect to this server to change its name and logo.',
  'mobile.server.settings.identityUnsupported':
    'Update Dovik on this server to change its name and logo here.',
  'mobile.server.settings.timezone': 'Time zone',
  'mobile.server.settings.timezoneAutomatic': 'Automatic',
  'mobile.server.settings.timezoneSystem': 'Server time zone: {zone}',
  'mobile.server.settings.timezonePhone': 'This phone',
  'mobile.server.settings.timezoneSearch': 'Search time zones',
  'mobile.server.settings.timezoneNoMatch': 'No time zone matches your search.',
  'mobile.server.settings.timezoneMore': 'Type more of the name to see other time zones.',
  'mobile.server.settings.timezoneDescription':
    'New routines use this time zone if the sender’s own is not known.',
  'mobile.server.settings.timezoneLoading': 'Loading the time zone…',
  'mobile.server.settings.timezoneLoadFailed': 'Could not load the server’s time zone',
  'mobile.server.settings.timezoneSaveFailed': 'Could not save the time zone. Try again.',
  'mobile.server.settings.timezoneUnavailable':
    'Connect to this server as owner or admin to change the time zone.',
  'mobile.server.settings.timezoneUnsupported':
    'Update Dovik on this server to change the time zone here.',
  'mobile.server.settings.keySection': 'Server key',
  'mobile.server.settings.keyDescription':
    'Change the key if the server’s key file was copied or exposed. Members stay paired.',
  'mobile.server.settings.keyChanged': 'Last changed',
  'mobile.server.settings.keySigned': 'The previous key and the new key signed this change.',
  'mobile.server.settings.keyChange': 'Change key',
  'mobile.server.settings.keyChanging': 'Changing the key…',
  'mobile.server.settings.keyConfirmTitle': 'Change the key of {name}?',
  'mobile.server.settings.keyConfirmBody':
    'Do this if the server’s key file was copied or exposed. The current key and the new one both sign the change, so paired apps stay paired and move to the new key when they reconnect. Pairing links from before the change will stop working.',
  'mobile.server.settings.keyConfirm': 'Change',
  'mobile.server.settings.keyChangedNow':
    'Server key changed. Members’ apps move to the new key when they reconnect.',
  'mobile.server.settings.keyFollowing':
    'The server uses the new key. This app moves to it when the server list loads again.',
  'mobile.server.settings.keyChangeFailed': 'Could not change the server key. Try again.',
  'mobile.server.settings.keyOwnerOnly': 'Only the owner can change the server key.',
  'mobile.server.settings.keyUnsupported': 'Update Dovik on this server to change its key here.',
  'mobile.server.settings.memoryLimit': 'Memories per agent',
  'mobile.server.settings.memoryLimitDescription':
    'How many memories each agent on this server can keep.',
  'mobile.server.settings.memoryLimitLoadFailed': 'Could not load this server’s memory limit',
  'mobile.server.settings.memoryLimitSaveFailed': 'Could not save the memory limit. Try again.',
  'mobile.server.settings.memoryLimitUnsupported':
    'Update Dovik on this server to change its memory limit here.',
});
