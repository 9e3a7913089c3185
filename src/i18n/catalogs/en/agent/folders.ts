import { defineMessages } from '#/source-texts/translate';

/** The folders on a server that an agent may use. */
export const messages = defineMessages('mobile.agent.folders', {
  'mobile.agent.folders.title': 'Folders',
  'mobile.agent.folders.valueAll': 'All folders',
  'mobile.agent.folders.valueNone': 'No added folders',
  'mobile.agent.folders.valueCount': {
    one: '{count} added folder',
    other: '{count} added folders',
  },
  'mobile.agent.folders.valueMissing': '{count} missing',
  'mobile.agent.folders.readFailed': 'Could not load the folders',
  'mobile.agent.folders.failed': 'Could not change the folders',
  'mobile.agent.folders.wideAccess':
    'With “{access}”, {agent} can also use other folders. Choose “{workspace}” to keep it to the ones below.',
  'mobile.agent.folders.always': 'Always available',
  'mobile.agent.folders.workspace': 'Workspace',
  'mobile.agent.folders.shared': 'Shared folder',
  'mobile.agent.folders.added': 'Added folders',
  'mobile.agent.folders.add': 'Add a folder',
  'mobile.agent.folders.notFound': 'Not found in {path}',
  'mobile.agent.folders.locate': 'Find this folder',
  'mobile.agent.folders.remove': 'Remove {folder}',
  'mobile.agent.folders.removeTitle': 'Remove {folder}?',
  'mobile.agent.folders.removeBody':
    '{agent} will no longer be able to use {folder}. The folder itself will stay where it is.',
  'mobile.agent.folders.excluded': 'Excluded folders',
  'mobile.agent.folders.exclude': 'Exclude a folder',
  'mobile.agent.folders.excludedIn': 'In {folder}',
  'mobile.agent.folders.include': 'Allow {folder} again',
  'mobile.agent.folders.includeTitle': 'Allow {folder} again?',
  'mobile.agent.folders.includeBody': '{agent} will be able to use {folder} again.',
  'mobile.agent.folders.includeConfirm': 'Allow',
  'mobile.agent.folders.browseTitle': 'Choose a folder',
  'mobile.agent.folders.addHere': 'Add',
  'mobile.agent.folders.excludeHere': 'Exclude',
  'mobile.agent.folders.locateHere': 'Choose',
  'mobile.agent.folders.places': 'Places',
  'mobile.agent.folders.home': 'Home folder',
  'mobile.agent.folders.parent': 'Back to {folder}',
  'mobile.agent.folders.browseEmpty': 'No folders here',
  'mobile.agent.folders.browseFailed': 'Could not open this folder',
  'mobile.agent.folders.browseTruncated': 'Only the first {count} folders are shown.',
  'mobile.agent.folders.notAddedTitle': 'Folder not added',
  'mobile.agent.folders.alreadyAdded': '{folder} is already one of the added folders.',
  'mobile.agent.folders.inWorkspace':
    '{folder} is in the workspace, so {agent} can already use it.',
  'mobile.agent.folders.inShared':
    '{folder} is in the shared folder, so {agent} can already use it.',
  'mobile.agent.folders.inFolder': '{folder} is in {parent}, so {agent} can already use it.',
  'mobile.agent.folders.limit':
    'An agent can have up to {count} added folders. Remove one, then try again.',
  'mobile.agent.folders.protected':
    'The server keeps agents out of {folder}. Choose another folder.',
  'mobile.agent.folders.missing': '{folder} no longer exists. Choose another folder.',
  'mobile.agent.folders.notExcludedTitle': 'Folder not excluded',
  'mobile.agent.folders.alreadyExcluded': '{folder} is already excluded.',
  'mobile.agent.folders.inExcluded': '{folder} is in {parent}, which is already excluded.',
  'mobile.agent.folders.excludeLimit':
    'You can exclude up to {count} folders. Allow one of them again, then try again.',
  'mobile.agent.folders.excludeOutside':
    '{agent} can’t use {folder} anyway, so there is no need to exclude it.',
  'mobile.agent.folders.excludeRoot':
    'You can’t exclude all of {folder}. Choose a folder inside it.',
  'mobile.agent.folders.unsupported':
    'Update Dovik on this server to choose the agent’s folders here.',
});
