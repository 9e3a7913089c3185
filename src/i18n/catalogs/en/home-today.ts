import { defineMessages } from '#/source-texts/translate';

/** What agents do on this day. */
export const messages = defineMessages('mobile.home.today', {
  'mobile.home.today.calendar': 'Open the calendar',
  'mobile.home.today.needYou': {
    one: '{count} thing needs you',
    other: '{count} things need you',
  },
  'mobile.home.today.runsDone': '{done} of {total} routine runs done',
  'mobile.home.today.tab.now': 'Now',
  'mobile.home.today.tab.schedule': 'Schedule',
  'mobile.home.today.tab.tasks': 'Threads',
  'mobile.home.today.tab.done': 'Done',
  'mobile.home.today.nothingNow': 'Nothing is running right now.',
  'mobile.home.today.noRuns': 'No routine runs today',
  'mobile.home.today.noOpenTasks': 'No open threads',
  'mobile.home.today.nothingDone': 'Nothing finished yet today',
  'mobile.home.today.detail': '{detail} · {name}',
  'mobile.home.today.routine': 'Routine',
  'mobile.home.today.due': 'Due',
  'mobile.home.today.more': 'More',
});
