import { defineMessages } from '#/source-texts/translate';

/** Agents that come from another agent app. */
export const messages = defineMessages('mobile.server.import', {
  'mobile.server.import.sourceTitle': 'Import from',
  'mobile.server.import.sourceLede':
    'Your agents come with their skills, routines, memories and files.',
  'mobile.server.import.hermesNote': 'Install a skill there, then export a file',
  'mobile.server.import.grokNote': 'Add a skill there, then export a file',
  'mobile.server.import.transfer': 'Another Dovik server',
  'mobile.server.import.transferNote': 'Agents and settings from an export file',
  'mobile.server.import.unavailable': 'Connect to this server to import agents.',
  'mobile.server.import.unsupported': 'Update Dovik on this server to import agents.',
  'mobile.server.import.hermesLede':
    'Hermes Agent puts your agents into a file. Then you choose the file here.',
  'mobile.server.import.grokLede':
    'Grok Bot puts your agents into a file. Then you choose the file here.',
  'mobile.server.import.hermesStep1': '1. Install the export skill',
  'mobile.server.import.commandNote': 'Send this command to Hermes Agent.',
  'mobile.server.import.grokHelperStep': '1. Give Grok Bot the export skill',
  'mobile.server.import.grokManualSetup':
    'Open the file or copy its link, and add it to Grok Bot as a skill.',
  'mobile.server.import.grokHelperFile': 'Open the skill file',
  'mobile.server.import.copyHelperLink': 'Copy the link',
  'mobile.server.import.openHelperFailed': 'Could not open the file. Copy the link instead.',
  'mobile.server.import.step2': '2. Export your agents',
  'mobile.server.import.hermesMessageNote':
    'Send this message to Hermes Agent. It answers with a ZIP file.',
  'mobile.server.import.grokMessageNote':
    'Send this message to Grok Bot. It answers with a ZIP file.',
  'mobile.server.import.step3': '3. Choose the file',
  'mobile.server.import.chooseNote':
    'Save the ZIP file on this phone, then choose it here. You can check what is in it before you import it.',
  'mobile.server.import.copy': 'Copy',
  'mobile.server.import.copied': 'Copied',
  'mobile.server.import.copyLabel': 'Copy: {text}',
  'mobile.server.import.choose': 'Choose the ZIP file',
  'mobile.server.import.chooseAnother': 'Choose another file',
  'mobile.server.import.reading': 'Reading the file…',
  'mobile.server.import.sending': 'Sending… {percent}%',
  'mobile.server.import.readFailed': 'Could not read this file. Choose another one.',
  'mobile.server.import.applyFailed': 'Could not import the agents. Choose the file to try again.',
  'mobile.server.import.reviewTitle': 'From {source}',
  'mobile.server.import.exported': 'Exported on {date}',
  'mobile.server.import.fileSize': 'Files: {size}',
  'mobile.server.import.noFiles': 'No files',
  'mobile.server.import.warnings': 'Check these',
  'mobile.server.import.agents': 'Agents',
  'mobile.server.import.channels': 'Channels',
  'mobile.server.import.selected': '{selected} of {total} selected',
  'mobile.server.import.count.agent': { one: '{count} agent', other: '{count} agents' },
  'mobile.server.import.count.channel': { one: '{count} channel', other: '{count} channels' },
  'mobile.server.import.count.skill': { one: '{count} skill', other: '{count} skills' },
  'mobile.server.import.count.routine': { one: '{count} routine', other: '{count} routines' },
  'mobile.server.import.count.memory': { one: '{count} memory', other: '{count} memories' },
  'mobile.server.import.count.file': { one: '{count} file', other: '{count} files' },
  'mobile.server.import.nameExists': 'There is already an agent called {name} on this server.',
  'mobile.server.import.channelNeedsMember':
    'Select at least one of its agents to import this channel.',
  'mobile.server.import.channelWithout': 'Without {names}, because you did not select them.',
  'mobile.server.import.importAgents': 'Import {agents}',
  'mobile.server.import.importBoth': 'Import {agents} and {channels}',
  'mobile.server.import.importing': 'Importing…',
  'mobile.server.import.duplicatesTitle': 'Import agents with the same name?',
  'mobile.server.import.duplicatesBody':
    'This server already has agents with these names: {names}. You will then have two of each.',
  'mobile.server.import.duplicatesConfirm': 'Import',
  'mobile.server.import.resultTitle': 'Result',
  'mobile.server.import.importedAgents': 'Imported {agents}',
  'mobile.server.import.importedBoth': 'Imported {agents} and {channels}',
  'mobile.server.import.notImported': 'Not imported: {items}',
  'mobile.server.import.notImportedBoth': 'Not imported: {agents} and {channels}',
  'mobile.server.import.notImportedTitle': 'Not imported',
  'mobile.server.import.imported': 'Imported',
  'mobile.server.import.channel': 'Channel',
  'mobile.server.import.resultWarnings': 'Check these',
  'mobile.server.import.answerLost':
    'The connection dropped during the import. Check whether all agents and channels are on the server.',
});
