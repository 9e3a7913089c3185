import { defineMessages } from '#/source-texts/translate';

/** What each member may do with each agent. */
export const messages = defineMessages('mobile.server.roles', {
  'mobile.server.roles.title': 'Access roles',
  'mobile.server.roles.description':
    'Roles decide which agents a member can see, chat with or manage.',
  'mobile.server.roles.loading': 'Loading the roles…',
  'mobile.server.roles.loadFailed': 'Could not load the roles',
  'mobile.server.roles.empty': 'No roles yet',
  'mobile.server.roles.create': 'Create a role',
  'mobile.server.roles.newRole': 'New role',
  'mobile.server.roles.everyone': 'Everyone',
  'mobile.server.roles.everyoneHint': 'This applies to every member of the server.',
  'mobile.server.roles.agentCount': { one: '{count} agent', other: '{count} agents' },
  'mobile.server.roles.memberCount': { one: '{count} member', other: '{count} members' },
  'mobile.server.roles.assignHint':
    'To give someone a role, open their page in the list of members.',
  'mobile.server.roles.name': 'Role name',
  'mobile.server.roles.agents': 'Agents',
  'mobile.server.roles.agentLevel': '{role}: {agent}',
  'mobile.server.roles.level.none': 'No access',
  'mobile.server.roles.level.view': 'View',
  'mobile.server.roles.level.chat': 'Chat',
  'mobile.server.roles.level.manage': 'Manage',
  'mobile.server.roles.roleHint': 'This applies to the members who have this role.',
  'mobile.server.roles.noAgents': 'This server has no agents yet.',
  'mobile.server.roles.saveFailed': 'Could not save the change. Try again.',
  'mobile.server.roles.changed':
    'Someone else has just changed the roles. Check them, then try again.',
  'mobile.server.roles.delete': 'Delete role',
  'mobile.server.roles.deleteTitle': 'Delete {name}?',
  'mobile.server.roles.deleteBody':
    'Members who have this role will lose the access that it gives them.',
  'mobile.server.roles.gone': 'This role no longer exists.',
  'mobile.server.roles.memberTitle': 'Roles of {name}',
  'mobile.server.roles.memberHint': 'The roles of a member decide which agents they can use.',
  'mobile.server.roles.memberNone': 'No roles',
  'mobile.server.roles.memberEmpty': 'There are no roles yet. Create one in the server’s settings.',
  'mobile.server.roles.memberAdmin':
    'Owners and admins can use every agent, so they need no roles.',
  'mobile.server.roles.unavailable': 'Connect to this server as owner or admin to manage roles.',
  'mobile.server.roles.unsupported': 'Update Dovik on this server to use roles.',
});
