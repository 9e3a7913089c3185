import { defineMessages } from '#/source-texts/translate';

/** What the user's agents have, do and need. */
export const messages = defineMessages('mobile.personal', {
  'mobile.personal.today': 'Today',
  'mobile.personal.tasks': 'Threads',
  'mobile.personal.routines': 'Routine ideas',
  'mobile.personal.routines.unavailable': 'Could not load the routines. Try again.',
  'mobile.personal.routines.body':
    'Work that an agent does for you by itself. You can change each routine once it is added.',
  'mobile.personal.routines.permission': 'Only owners and admins of this server can add these.',
  'mobile.personal.routines.add': 'Add',
  'mobile.personal.routines.adding': 'Adding…',
  'mobile.personal.routines.added': 'The routine is added.',
  'mobile.personal.routines.existing': 'The agent has this routine already.',
  'mobile.personal.routines.failed': 'Could not add the routine. Try again.',
  'mobile.personal.routines.morning-plan': 'Plan for the morning',
  'mobile.personal.routines.evening-review': 'Review in the evening',
  'mobile.personal.routines.weekly-review': 'Review of the week',
  'mobile.personal.routines.research': 'Research',
  'mobile.personal.routines.follow-up': 'Follow-up',
  'mobile.personal.memory': 'Memory',
  'mobile.personal.memory.body':
    'Your agents remember what matters. See what each of them knows, and correct it.',
  'mobile.personal.chooseAssistant': 'Choose an agent',
  'mobile.personal.offline': 'This server is not connected. You can go on once it is back.',
  'mobile.personal.owned': 'Purchases',
  'mobile.personal.noServer': 'Choose a server first',
  'mobile.personal.noAgents': 'This server has no agents yet.',
  'mobile.personal.tabLoadFailed': 'Not everything could be loaded. This list may be out of date.',
});
