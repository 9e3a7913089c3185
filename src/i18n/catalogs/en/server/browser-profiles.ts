import { defineMessages } from '#/source-texts/translate';

/** The browser profiles of a server. */
export const messages = defineMessages('mobile.server.browserProfiles', {
  'mobile.server.browserProfiles.title': 'Profiles',
  'mobile.server.browserProfiles.description':
    'A browser profile keeps its own sign-ins, cookies and tabs. Several agents can use the same profile.',
  'mobile.server.browserProfiles.shared': 'Shared browser',
  'mobile.server.browserProfiles.sharedHint':
    'Agents without a profile or a browser of their own use this browser together.',
  'mobile.server.browserProfiles.agents': { one: '{count} agent', other: '{count} agents' },
  'mobile.server.browserProfiles.tabs': { one: '{count} tab', other: '{count} tabs' },
  'mobile.server.browserProfiles.usage': '{agents} · {tabs}',
  'mobile.server.browserProfiles.add': 'Add a profile',
  'mobile.server.browserProfiles.new': 'New profile',
  'mobile.server.browserProfiles.newForAgentHint':
    'The agent uses this profile as soon as you add it.',
  'mobile.server.browserProfiles.name': 'Name',
  'mobile.server.browserProfiles.color': 'Colour',
  'mobile.server.browserProfiles.addConfirm': 'Add',
  'mobile.server.browserProfiles.saveFailed': 'Could not save the profile. Try again.',
  'mobile.server.browserProfiles.incomplete':
    'The profile was added, but not all of it could be saved. Check its colour and agents.',
  'mobile.server.browserProfiles.agentsTitle': 'Agents',
  'mobile.server.browserProfiles.addAgents': 'Choose agents',
  'mobile.server.browserProfiles.agentsHint':
    'Each agent has one browser. Agents that you remove from this profile use the shared browser.',
  'mobile.server.browserProfiles.ownHint':
    'An agent that leaves its own browser can’t go back to it.',
  'mobile.server.browserProfiles.clear': 'Clear data',
  'mobile.server.browserProfiles.clearHint':
    'Clearing signs the profile out of all sites. The profile itself stays.',
  'mobile.server.browserProfiles.clearTitle': 'Clear the data of {name}?',
  'mobile.server.browserProfiles.clearBody':
    'This deletes its cookies and signs it out of all sites.',
  'mobile.server.browserProfiles.delete': 'Delete profile',
  'mobile.server.browserProfiles.deleteTitle': 'Delete {name}?',
  'mobile.server.browserProfiles.deleteBody':
    'This deletes the profile with its sign-ins, cookies and tabs.',
  'mobile.server.browserProfiles.deleteAgents': 'It is in use by {agents}.',
  'mobile.server.browserProfiles.limit':
    'A server can have up to {limit} browser profiles. Delete one to add another.',
  'mobile.server.browserProfiles.gone': 'This browser profile no longer exists.',
  'mobile.server.browserProfiles.loading': 'Loading browser profiles…',
  'mobile.server.browserProfiles.loadFailed': 'Could not load the browser profiles',
  'mobile.server.browserProfiles.unavailable':
    'Connect to this server as owner or admin to manage browser profiles.',
  'mobile.server.browserProfiles.unsupported':
    'Update Dovik on this server to use browser profiles.',
});
