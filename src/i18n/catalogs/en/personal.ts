import { defineMessages } from '../../translate';

/** What the user's agents have, do and need. */
export const messages = defineMessages('mobile.personal', {
  'mobile.personal.today': 'Today',
  'mobile.personal.tasks': 'Threads',
  'mobile.personal.routines': 'Routines',
  'mobile.personal.routines.unavailable': 'Could not load the routines. Try again.',
  'mobile.personal.memory': 'Memory',
  'mobile.personal.owned': 'From the marketplace',
  'mobile.personal.noServer': 'Choose a server first',
  'mobile.personal.noAgents': 'This server has no agents yet.',
  'mobile.personal.tabLoadFailed': 'Not everything could be loaded. This list may be out of date.',
});
