import { defineMessages } from '#/source-texts/translate';

/** What the user's agents have, do and need. */
export const messages = defineMessages('mobile.personal', {
  'mobile.personal.today': 'Today',
  'mobile.personal.tasks': 'Threads',
  'mobile.personal.routines': 'Routine ideas',
  'mobile.personal.routines.unavailable': 'Could not load the routines. Try again.',
  'mobile.personal.routines.body':
    'Work that an agent does for you on its own. You can change each routine once it is added.',
  'mobile.personal.routines.permission': 'Only owners and admins of this server can add these.',
  'mobile.personal.routines.add': 'Add',
  'mobile.personal.routines.adding': 'Adding…',
  'mobile.personal.routines.added': 'The routine has been added.',
  'mobile.personal.routines.existing': 'The agent already has this routine.',
  'mobile.personal.routines.failed': 'Could not add the routine. Try again.',
  'mobile.personal.routines.morning-plan': 'Morning plan',
  'mobile.personal.routines.evening-review': 'Evening review',
  'mobile.personal.routines.weekly-review': 'Weekly review',
  'mobile.personal.routines.research': 'Research',
  'mobile.personal.routines.follow-up': 'Follow-up',
  'mobile.personal.routineInstructions.morning-plan':
    'Plan my day. Look at my calendar, my open tasks and what we left unfinished. Name the three things that matter most today, in the order in which I should do them, and whatever I have to prepare.',
  'mobile.personal.routineInstructions.evening-review':
    'Look back at my day. Tell me in a few lines what was done, what is still open, and what I promised to somebody. Ask me about anything that you can’t tell.',
  'mobile.personal.routineInstructions.weekly-review':
    'Review my week. Sum up what was finished, what has moved and what is stuck, and suggest what next week should be about.',
  'mobile.personal.routineInstructions.research':
    'Find out what is new about the subjects that I work on. Tell me only what I should know, with the source of each point, and why it matters to me.',
  'mobile.personal.routineInstructions.follow-up':
    'Look for people who wait for my answer, and for answers that I wait for. List them by urgency, and draft a short message for each. Send nothing without asking me.',
  'mobile.personal.memory': 'Memory',
  'mobile.personal.memory.body':
    'Your agents remember what matters. See what each of them knows, and correct it.',
  'mobile.personal.chooseAssistant': 'Choose an agent',
  'mobile.personal.offline': 'This server is not connected. You can continue once it is back.',
  'mobile.personal.owned': 'Purchases',
  'mobile.personal.noServer': 'Choose a server first',
  'mobile.personal.noAgents': 'This server has no agents yet.',
  'mobile.personal.tabLoadFailed': 'Not everything could be loaded. This list may be out of date.',
});
