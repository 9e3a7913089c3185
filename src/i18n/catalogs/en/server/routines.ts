import { defineMessages } from '#/source-texts/translate';

/** The calendar of a server's routines. */
export const messages = defineMessages('mobile.server.routines', {
  'mobile.server.routines.timeZone': 'Times in {zone}',
  'mobile.server.routines.viewDay': 'Day',
  'mobile.server.routines.viewWeek': 'Week',
  'mobile.server.routines.today': 'Today',
  'mobile.server.routines.todayTitle': 'Today · {day}',
  'mobile.server.routines.previousWeek': 'Previous week',
  'mobile.server.routines.nextWeek': 'Next week',
  'mobile.server.routines.range': '{start} – {end}',
  'mobile.server.routines.dayLabel': { one: '{day}, {count} run', other: '{day}, {count} runs' },
  'mobile.server.routines.dayEmpty': 'No runs on this day',
  'mobile.server.routines.more': { one: '{count} more', other: '{count} more' },
  'mobile.server.routines.showAll': {
    one: 'Show the run of {day}',
    other: 'Show all {count} runs of {day}',
  },
  'mobile.server.routines.upcoming': 'Upcoming',
  'mobile.server.routines.upcomingEmpty': 'No upcoming runs',
  'mobile.server.routines.empty': 'No routine is scheduled',
  'mobile.server.routines.loadFailed': 'Could not load the routines',
  'mobile.server.routines.offline': 'Connect to this server to see its routines.',
  'mobile.server.routines.todayAt': 'Today at {time}',
  'mobile.server.routines.tomorrowAt': 'Tomorrow at {time}',
  'mobile.server.routines.dayAt': '{day} at {time}',
  'mobile.server.routines.entryMeta': '{when} · {owner} · {status}',
  'mobile.server.routines.entryMetaShort': '{when} · {status}',
  'mobile.server.routines.status.active': 'Active',
  'mobile.server.routines.status.paused': 'Paused',
  'mobile.server.routines.status.failed': 'Failed',
  'mobile.server.routines.status.completed': 'Done',
});
