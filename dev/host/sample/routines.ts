/*
 * Puts together the sample routines of three hosts, with their past runs, and reckons their times
 * from the clock when the module loads. Small builders do the repeated work: one makes a run some
 * days ago, one makes a run earlier today, and one makes a scheduled routine from an id, a name
 * and a schedule. The finished lists meet in one record by host name. Since the times are plain
 * values by then, they do not move on while the process runs.
 */
import type { EventRoutine, EventRoutineRun } from '#/contracts/automation/event-routines';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { HostName } from './host-content';
import { day, timeText } from './script';

/**
 * The five picked members must be given, and the rest of a routine may be left out, so whoever
 * reads such an entry has to allow for a missing `active`, `timezone` or `missedPolicy`. Runs
 * follow the same pattern with three required members. The type cannot check their order, so new
 * runs have to be put in by hand at the right place.
 */
type RoutineContent = Pick<EventRoutine, 'id' | 'owner' | 'name' | 'instruction' | 'trigger'> &
  Partial<EventRoutine> & {
    /** The latest first. */
    runs?: (Pick<EventRoutineRun, 'id' | 'scheduledFor' | 'status'> & Partial<EventRoutineRun>)[];
  };

/**
 * `as const` keeps the kind as the literal 'agent'. Without it the type would widen to string, and
 * the result would no longer fit the owner of a routine.
 */
const agent = (id: string) => ({ kind: 'agent', id }) as const;
/**
 * The counterpart for routines that belong to a channel; the kind is what tells the two owners
 * apart.
 */
const channel = (id: string) => ({ kind: 'channel', id }) as const;

/**
 * The members are spread last, so they can add an error or a source, and would also replace the
 * id, time or status given before them. Days count backwards: 1 is yesterday, and 0 is today at
 * the given time, which may still lie ahead.
 */
const run = (
  id: string,
  daysAgo: number,
  time: string,
  status: EventRoutineRun['status'] = 'succeeded',
  members: Partial<EventRoutineRun> = {},
) => ({ id, scheduledFor: timeText(day(daysAgo, time)), status, ...members });

/** After a share of what has passed of today, so that it is never in the future. */
const today = (
  id: string,
  share: number,
  status?: EventRoutineRun['status'],
  members?: Partial<EventRoutineRun>,
) => {
  // In milliseconds, so that the share can be taken of the difference to now.
  const midnight = day(0, '00:00').at.getTime();
  // At ten in the morning, a share of 0.5 gives five o'clock, and 0.95 gives half past nine. The
  // share has to stay between 0 and 1: above 1 the time would lie in the future, below 0 it would
  // fall on yesterday.
  const at = new Date(midnight + (Date.now() - midnight) * share);
  // The '00:00' is only a filler, because `scheduledFor` comes after the spread and replaces it,
  // along with one from the members. A status left out arrives as undefined, which lets the
  // default of `run` apply, so it becomes 'succeeded'.
  return { ...run(id, 0, '00:00', status, members), scheduledFor: timeText({ at }) };
};

/**
 * Fills in the owner, the instruction and the wrapping of the schedule, so that the entries below
 * differ only in what matters. The members come last and win over all of these; the hourly one
 * uses this to switch itself off.
 */
const every = (
  id: string,
  name: string,
  schedule: RoutineSchedule,
  members: Partial<RoutineContent> = {},
): RoutineContent => ({
  id,
  owner: agent('papers'),
  name,
  instruction: 'Look at every journal of the list, and tell me what has changed.',
  trigger: { kind: 'schedule', schedule },
  ...members,
});

/** One of each kind, all of the same agent. */
const OF_EACH_KIND = [
  every(
    'journals-hourly',
    'Journals, every hour',
    { kind: 'hourly', minute: 40 },
    { active: false },
  ),
  every('journals-daily', 'Journals, every day', { kind: 'daily', time: '05:10' }),
  every('journals-weekdays', 'Journals, from Monday to Friday', {
    kind: 'weekdays',
    time: '05:20',
  }),
  every('journals-weekly', 'Journals, on Sundays', { kind: 'weekly', weekday: 0, time: '05:30' }),
  every('journals-monthly', 'Journals, on the 31st', { kind: 'monthly', day: 31, time: '05:40' }),
  every('journals-interval', 'Journals, every ten days', {
    kind: 'interval',
    amount: 10,
    unit: 'days',
    anchorAt: timeText(day(3, '05:50')),
  }),
  every('journals-advanced', 'Journals, four times a year', {
    kind: 'advanced',
    months: [1, 4, 7, 10],
    days: { kind: 'days-of-month', days: [1, 15] },
    time: { kind: 'at-time', time: '06:10' },
  }),
  every('journals-custom', 'Journals, by an expression', {
    kind: 'custom',
    expression: '20 6 1 */2 *',
  }),
];

/**
 * Within a routine, shares of today fall and days ago rise from one run to the next, which keeps
 * the latest first: 'inbox' goes 0.8, 0.6, 0.4, 0.2, and 'receipts' goes from today to 2 and then
 * 31 days ago. The number at the end of a run id grows with time, so the first run has the highest
 * one. A new run goes to the top with the next number.
 */
const STUDIO: RoutineContent[] = [
  {
    id: 'morning-report',
    owner: agent('mira'),
    name: 'Morning report',
    instruction: 'Report what changed since yesterday. Three lines at most.',
    trigger: { kind: 'schedule', schedule: { kind: 'daily', time: '08:30' } },
    runs: [
      today('morning-report-4', 0.95, 'running'),
      run('morning-report-3', 1, '08:30'),
      run('morning-report-2', 3, '08:30', 'failed', { error: 'The mail server did not answer.' }),
      run('morning-report-1', 4, '08:30'),
    ],
  },
  {
    id: 'weekly-numbers',
    owner: agent('mira'),
    name: 'Numbers of the week',
    instruction: 'Compare tickets, refunds and mails with last week. One chart, two sentences.',
    trigger: { kind: 'schedule', schedule: { kind: 'weekly', weekday: 5, time: '16:00' } },
    missedPolicy: 'run-once',
    runs: [
      run('weekly-numbers-2', 7, '16:00', 'interrupted'),
      run('weekly-numbers-1', 14, '16:00'),
    ],
  },
  {
    id: 'receipts',
    owner: agent('otto'),
    name: 'File the receipts',
    instruction: 'File last month’s receipts and list those without a date.',
    trigger: { kind: 'schedule', schedule: { kind: 'monthly', day: 1, time: '07:00' } },
    missedPolicy: 'run-once',
    runs: [
      today('receipts-3', 0.7, 'needs-attention'),
      run('receipts-2', 2, '07:00', 'needs-attention', {
        missed: { count: 1, until: timeText(day(2, '07:00')) },
      }),
      run('receipts-1', 31, '07:00'),
    ],
  },
  {
    id: 'inbox',
    owner: agent('sana'),
    name: 'بريد الركّاب',
    instruction: 'أجب عن الرسائل الجديدة، واترك الشكاوى لي.',
    trigger: { kind: 'schedule', schedule: { kind: 'hourly', minute: 15 } },
    limitPolicy: 'skip',
    runs: [
      today('inbox-4', 0.8),
      today('inbox-3', 0.6, 'failed', { error: 'The mail server did not answer.' }),
      today('inbox-2', 0.4, 'interrupted'),
      today('inbox-1', 0.2, 'cancelled'),
    ],
  },
  {
    id: 'harbour-news',
    owner: agent('yulia'),
    name: 'Новости портов',
    instruction: 'Read the port newspapers of the North Sea. Tell me only what concerns ferries.',
    trigger: {
      kind: 'schedule',
      schedule: {
        kind: 'advanced',
        months: [3, 4, 5, 6, 7, 8, 9],
        days: { kind: 'days-of-week', days: [1, 3] },
        time: { kind: 'at-time', time: '06:45' },
      },
    },
    runs: [today('harbour-news-1', 0.98, 'queued')],
  },
  {
    id: 'train-prices',
    owner: agent('finn'),
    name: 'Watch the price of the early train',
    instruction: 'Look whether the 7:26 to Hamburg costs less than € 60.',
    active: false,
    trigger: {
      kind: 'schedule',
      schedule: {
        kind: 'interval',
        amount: 6,
        unit: 'hours',
        anchorAt: timeText(day(20, '06:00')),
      },
    },
  },
  {
    id: 'failed-build',
    owner: agent('bruno'),
    name: 'Look at failed builds',
    instruction: 'Read the log, name the commit, and fix it if the fix has fewer than ten lines.',
    trigger: {
      kind: 'webhook',
      url: 'https://hooks.example/studio/failed-build',
      eventType: 'build.finished',
      filters: [{ pointer: '/status', value: 'failed' }],
    },
    runs: [
      run('failed-build-1', 5, '22:41', 'succeeded', { kind: 'scheduled', source: 'webhook' }),
    ],
  },
  {
    id: 'new-issue',
    owner: agent('bruno'),
    name: 'Answer new issues',
    instruction: 'Thank whoever wrote it, and ask for what is missing.',
    // The host has no address for it yet.
    trigger: { kind: 'webhook', url: null, eventType: null, filters: [] },
  },
  {
    id: 'friday-round',
    owner: channel('standup'),
    name: 'What was good this week?',
    instruction: 'Ask everybody for one thing that went well.',
    trigger: { kind: 'schedule', schedule: { kind: 'weekly', weekday: 5, time: '15:30' } },
  },
  {
    id: 'release-out',
    owner: channel('standup'),
    name: 'A release is out',
    instruction: 'Tell everybody what is new, in one line each.',
    trigger: {
      kind: 'webhook',
      url: 'https://hooks.example/studio/release-out',
      eventType: 'release.published',
      filters: [],
    },
  },
  {
    id: 'morning-round',
    owner: channel('standup'),
    name: 'Morning round',
    instruction: 'Ask everybody for one line.',
    trigger: { kind: 'schedule', schedule: { kind: 'weekdays', time: '09:00' } },
    runs: [
      today('morning-round-3', 0.5),
      run('morning-round-2', 1, '09:00'),
      run('morning-round-1', 2, '09:00'),
    ],
  },
];

/**
 * A host without an entry yields undefined, not an empty list. The date of 'hand-in' is made from
 * a day count of -9, which lies nine days ahead, so that a routine that runs once still has its
 * turn to come; the first ten characters of the time text serve as its date.
 */
export const ROUTINES: Partial<Record<HostName, RoutineContent[]>> = {
  studio: STUDIO,
  workshop: [
    ...OF_EACH_KIND,
    {
      id: 'gauges',
      owner: agent('hydrologist'),
      name: 'Read 41 gauges',
      instruction: 'Read all gauges and compare them with the tide table. Ignore the duck.',
      trigger: { kind: 'schedule', schedule: { kind: 'custom', expression: '*/10 * * * *' } },
      runs: [run('gauges-1', 0, '06:10')],
    },
    {
      id: 'new-papers',
      owner: agent('papers'),
      name: 'Look for new papers',
      instruction: 'Tell me only of those about sediment.',
      trigger: {
        kind: 'schedule',
        schedule: {
          kind: 'interval',
          amount: 3,
          unit: 'minutes',
          anchorAt: timeText(day(1, '00:00')),
        },
      },
    },
    {
      id: 'hand-in',
      owner: agent('grants'),
      name: 'Antrag abgeben',
      instruction: 'Gib den Antrag ab, und schick mir die Bestätigung.',
      trigger: {
        kind: 'schedule',
        schedule: { kind: 'once', date: timeText(day(-9, '12:00')).slice(0, 10), time: '09:00' },
      },
    },
  ],
  library: [
    {
      id: 'returns',
      owner: agent('shiori'),
      name: '返却のお知らせ',
      instruction: '明日が返却日の本を知らせてください。',
      timezone: 'Asia/Tokyo',
      trigger: { kind: 'schedule', schedule: { kind: 'daily', time: '18:00' } },
    },
  ],
};
