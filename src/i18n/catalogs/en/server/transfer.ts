import { defineMessages } from '#/source-texts/translate';

/** Moving agents and settings from one server to another in a file. */
export const messages = defineMessages('mobile.server.transfer', {
  'mobile.server.transfer.title': 'Transfer',
  'mobile.server.transfer.lede':
    'Move your agents, their files and the server’s settings to another server.',
  'mobile.server.transfer.notMoved':
    'Sign-ins are not transferred. Sign in to your providers again on the other server.',
  'mobile.server.transfer.export': 'Export',
  'mobile.server.transfer.exportNote': 'Save agents and settings of this server to a file',
  'mobile.server.transfer.import': 'Import',
  'mobile.server.transfer.importNote': 'Add agents and settings from another server’s file',
  'mobile.server.transfer.unavailable':
    'Connect to this server as owner or admin to transfer agents and settings.',
  'mobile.server.transfer.unsupported':
    'Update Dovik on this server to transfer agents and settings.',
  'mobile.server.transfer.loadFailed': 'Could not load what can be exported. Try again.',
  'mobile.server.transfer.exportAgents': 'Agents to export',
  'mobile.server.transfer.includeFiles': 'Include files',
  'mobile.server.transfer.includeFilesNote':
    'Adds these agents’ files. The export will take longer.',
  'mobile.server.transfer.includeSettings': 'Include server settings',
  'mobile.server.transfer.includeSettingsNote': 'Adds the settings of this server.',
  'mobile.server.transfer.contains': 'Contents',
  'mobile.server.transfer.filesSize': 'Files: {size}',
  'mobile.server.transfer.noFiles': 'No files',
  'mobile.server.transfer.settings': 'Server settings',
  'mobile.server.transfer.noSettings': 'No server settings',
  'mobile.server.transfer.exportFile': 'Export',
  'mobile.server.transfer.exporting': 'Exporting…',
  'mobile.server.transfer.exportFailed': 'Could not export the agents. Try again.',
  'mobile.server.transfer.exportTooLarge':
    'This export is too large for your phone. Leave out files or agents, then try again.',
  'mobile.server.transfer.sharingUnavailable': 'This phone can’t share the file.',
  'mobile.server.transfer.saved': 'The export is ready',
  'mobile.server.transfer.savedStep1': 'Save the file',
  'mobile.server.transfer.savedStep1Note':
    'Choose a place where you can find it again. If you closed the share sheet, share the file again.',
  'mobile.server.transfer.savedStep2': 'Import it on the other server',
  'mobile.server.transfer.savedStep2Note':
    'In the settings of that server, open Transfer › Import and choose the file.',
  'mobile.server.transfer.shareAgain': 'Share the file again',
  'mobile.server.transfer.exportAgain': 'Start a new export',
  'mobile.server.transfer.importLede':
    'Choose a file that another server exported. You can check what is in it before you import it.',
  'mobile.server.transfer.choose': 'Choose a file',
  'mobile.server.transfer.chooseAnother': 'Choose another file',
  'mobile.server.transfer.reading': 'Reading the file…',
  'mobile.server.transfer.sending': 'Sending… {percent}%',
  'mobile.server.transfer.openFailed': 'Could not read this file. Choose another one.',
  'mobile.server.transfer.source': 'Exported from Dovik {version} on {date}',
  'mobile.server.transfer.sourceNoDate': 'Exported from Dovik {version}',
  'mobile.server.transfer.importWarnings': 'Check these',
  'mobile.server.transfer.importAgents': 'Agents to import',
  'mobile.server.transfer.nameExists': 'This name is already in use here',
  'mobile.server.transfer.importSettings': 'Import server settings',
  'mobile.server.transfer.importSettingsNote': 'Applies the settings in the file to this server.',
  'mobile.server.transfer.submit': { one: 'Import {count} agent', other: 'Import {count} agents' },
  'mobile.server.transfer.submitSettings': 'Import settings only',
  'mobile.server.transfer.importing': 'Importing…',
  'mobile.server.transfer.importFailed':
    'Could not finish the import. Choose the file to try again.',
  'mobile.server.transfer.imported': {
    one: '{count} agent imported',
    other: '{count} agents imported',
  },
  'mobile.server.transfer.next': 'Imported agents use this server’s approval rules.',
  'mobile.server.transfer.signIn': 'Sign in again',
  'mobile.server.transfer.signInNote':
    'These providers were signed in on the other server, but not on this one. Sign in to them in Server settings › AI providers.',
  'mobile.server.transfer.notImported': 'Not imported',
  'mobile.server.transfer.warnings': 'Check these',
});
