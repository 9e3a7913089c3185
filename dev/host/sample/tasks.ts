/*
 * Sample tasks, looked up first by host name and then by agent id. An entry combines some facts
 * about the task with a scripted chat, and the facts that are left out matter as much as those
 * given: a task without an `outcome` is still open, and one with an `outcome` but no `closedAt`
 * has ended without being closed. Times come from `day` and `minutesAgo` instead of fixed dates,
 * so the samples keep their distance from the present. The agent ids must match those of the
 * host's agents, such as `mira` and `otto` in the studio.
 */
import type { TaskFacts } from '../agents/state/task-thread';
import type { HostName } from './host-content';
import { day, files, minutesAgo, type Step, says, thinks, timeText, you } from './script';
import { asks } from './script-questions';

/**
 * Only `id`, `title` and `chat` are required: the intersection keeps the two picked facts
 * mandatory, although `Partial` makes all the others optional. The samples combine the rest in
 * four ways. An open task has a chat and no outcome, like `task-seating`. An ended one has an
 * outcome, like `task-proof`, which also carries an `error`. A closed one adds `closedAt`, like
 * `task-signing`, whose chat starts at 23:10 and which is closed at 00:05 the next day. One that
 * has not begun has an empty chat and a text in `waiting`, with `heldBy` if something holds it up,
 * as `usage-limit` does for `task-invoices`.
 */
type TaskContent = Pick<TaskFacts, 'id' | 'title'> &
  Partial<TaskFacts> & {
    /**
     * Required even where nothing was said yet, so a task that has not begun writes `[]`. Each
     * chat here that is not empty opens with a time step, `day` or `minutesAgo`, before its first
     * message; keep that order when adding one. A chat may end in a question, as in
     * `task-seating`, and then the task has no outcome, because it still needs an answer. Question
     * ids are distinct across the tasks and also differ from `question-version` in Bruno's own
     * chat. The options of a question can be left out, as `question-sources` does.
     */
    chat: readonly Step[];
    /** How many of the latest messages are new. */
    unread?: number;
    /** What the agent has not taken up yet. */
    waiting?: string[];
  };

/** By the agent, the oldest first. */
export const TASKS: Partial<Record<HostName, Record<string, TaskContent[]>>> = {
  studio: {
    mira: [
      {
        id: 'task-old-flyers',
        title: 'Count the old flyers',
        outcome: 'completed',
        closedAt: timeText(day(8, '11:00')),
        chat: [
          day(9, '10:00'),
          you('How many flyers are left?'),
          says('Two hundred and six. Six of them are boats now.'),
        ],
      },
      {
        id: 'task-press-list',
        title: 'Press list for Tuesday',
        outcome: 'completed',
        chat: [
          minutesAgo(140),
          you('Who should hear of us on Tuesday, and in which order?'),
          thinks('Nine journalists wrote about ferries this year. Two of them like boats.'),
          says(
            'Nine people, the two who like boats first. Lotte gets the pictures today already.',
            files('ticket-sales.csv'),
          ),
        ],
        unread: 1,
      },
      {
        id: 'task-proof',
        title: 'Last proof of the newsletter',
        outcome: 'failed',
        error: 'The newsletter service did not answer.',
        chat: [minutesAgo(58), you('Send me a proof of the newsletter, please.')],
        unread: 0,
      },
      {
        id: 'task-seating',
        title: 'Who sits where at the breakfast',
        chat: [
          minutesAgo(17),
          you('Make a seating plan for the breakfast. Keep Bruno away from the door.'),
          thinks('Fourteen guests, three tables, one door.'),
          asks('question-seating', {
            header: 'Tables',
            question: 'Shall the ferry crews sit together, or mixed with the press?',
            options: [
              { label: 'Together', description: 'They know each other, and the jokes' },
              { label: 'Mixed', description: 'Better stories for the press' },
            ],
          }),
        ],
      },
    ],
    otto: [
      {
        id: 'task-mileage',
        title: 'Fahrtenbuch 2026',
        heldBy: 'agent-restarting',
        chat: [],
        waiting: ['Bitte rechne das Fahrtenbuch zusammen, getrennt nach Booten.'],
      },
      {
        id: 'task-invoices',
        title: 'Remind those who haven’t paid',
        heldBy: 'usage-limit',
        chat: [],
        waiting: ['Remind everyone whose invoice is older than 30 days. Kindly, as always.'],
      },
    ],
    finn: [
      {
        id: 'task-rooms',
        title: 'Rooms for the crew',
        heldBy: 'server-busy',
        chat: [],
        waiting: ['Find six rooms near pier 3 for Monday night.'],
      },
    ],
    lea: [
      {
        id: 'task-stickers',
        title: 'Autocollants',
        heldBy: 'agent-busy',
        chat: [],
        waiting: ['Deux cents autocollants avec la mouette, s’il te plaît.'],
      },
    ],
    yulia: [
      {
        id: 'task-history',
        title: 'История паромов',
        chat: [
          minutesAgo(51),
          you('Since when do ferries cross the Elbe here?'),
          asks('question-sources', {
            header: 'Источники',
            question: 'Only printed sources, or the harbour master’s stories too?',
          }),
        ],
      },
      {
        id: 'task-competitors',
        title: 'The seven other cities',
        chat: [],
        waiting: ['Compare their prices with ours, in one table.'],
      },
    ],
    bruno: [
      {
        id: 'task-old-phones',
        title: 'Very old phones',
        outcome: 'completed',
        closedAt: timeText(day(1, '18:20')),
        chat: [
          day(1, '17:02'),
          you('Does the app start on a phone from 2017?'),
          says('It does. It also takes the time to think about it.'),
        ],
      },
      {
        id: 'task-signing',
        title: 'New signing key',
        outcome: 'completed',
        closedAt: timeText(day(0, '00:05')),
        chat: [
          day(1, '23:10'),
          you('Please change the key that signs the tickets.'),
          says('Changed. Old tickets stay valid until Sunday.'),
        ],
      },
      {
        id: 'task-icons',
        title: 'Icons that nobody uses',
        outcome: 'interrupted',
        closedAt: timeText(day(12, '14:00')),
        chat: [
          day(12, '13:40'),
          you('Delete the icons that nobody uses.'),
          thinks('There are 61.'),
        ],
      },
      {
        id: 'task-fog',
        title: 'A warning for fog',
        outcome: 'failed',
        error: 'The weather service has moved.',
        closedAt: timeText(day(20, '09:30')),
        chat: [day(20, '09:00'), you('Warn people when there is fog.')],
      },
      {
        id: 'task-ideas',
        title: 'Ideas for the next version',
        origin: 'agent',
        chat: [day(0, '00:01'), says('I open this for everything that we say no to this week.')],
        unread: 1,
      },
      {
        id: 'task-flaky-test',
        title: 'The test that fails on Thursdays',
        outcome: 'interrupted',
        chat: [
          day(1, '15:00'),
          you('Why does the timetable test fail on Thursdays?'),
          thinks('It reads the date in one zone and the timetable in another.'),
        ],
      },
    ],
    sana: [
      {
        id: 'task-questions',
        title: 'أكثر عشرة أسئلة',
        chat: [
          minutesAgo(33),
          you('اجمعي أكثر عشرة أسئلة للموقع.'),
          asks('question-parrots', {
            header: 'الببغاوات',
            question: 'هل نذكر الببغاوات؟ سأل عنها ثلاثة أشخاص.',
            options: [
              { label: 'نعم', description: 'سيبتسم الناس' },
              { label: 'لا', description: 'سيسأل شخص رابع' },
            ],
          }),
        ],
      },
      {
        id: 'task-thanks',
        title: 'Thank-you notes',
        chat: [],
        waiting: ['Write a thank-you note to everyone who sent us a drawing.'],
      },
    ],
    chinatsu: [
      {
        id: 'task-store-texts',
        title: 'ストアの説明文',
        outcome: 'completed',
        chat: [
          day(1, '10:30'),
          you('Please translate both store descriptions.'),
          says('できました。短いほうは「港が、ポケットに。」にしました。'),
        ],
        unread: 1,
      },
    ],
  },
  workshop: {
    papers: [
      {
        id: 'task-footnotes',
        title: 'Footnotes of chapter 4',
        outcome: 'completed',
        chat: [
          day(2, '13:00'),
          you('Check the footnotes.'),
          says('All 112 are right. Number 57 is rude.'),
        ],
      },
    ],
  },
};
