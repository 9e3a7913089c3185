/*
 * Scripts two days of a chat, day 3 and then day 2, as one flat array whose order is the order of
 * the conversation. The longer fenced blocks stand in constants above it and are interpolated into
 * the replies; they have to come first, because the array is evaluated while the module loads.
 * Besides placing messages in time, day also feeds timeText, which gives the start and end times
 * inside traces and subagents. Some entries depend on each other through plain strings: a reply
 * names the id of an earlier message, and an exchange between agents uses one key for both of its
 * halves.
 */
import { day, files, later, notes, says, thinks, timeText, you } from '../script';
import { hears, tells } from '../script-exchanges';

/**
 * The fence is written with escaped backticks, since bare ones would end the template literal. The
 * order of the commands matters: the check runs before `npm version`, which commits and tags in a
 * git repository, so a failed check leaves no tag behind. `--ff-only` makes the pull stop instead
 * of merging when the branches have diverged, and `--follow-tags` sends the new tag along with the
 * commits. JavaScript leaves `%s` alone; npm replaces it with the new version number. The message
 * around it speaks of four lines and calls the second one the check, so keep both in step.
 */
const RELEASE_SCRIPT = `\`\`\`bash
git switch main && git pull --ff-only
npm run check
npm version minor -m "Harbour %s"
git push --follow-tags
\`\`\``;

/**
 * The solid arrows form the path A to B to C to D. The dotted one is a shortcut from B straight to
 * D, with its share as the label. The word behind the opening fence names the language of the
 * block, and the fence has to begin a line of its own, which is why the reply puts a blank line
 * before the interpolation.
 */
const FUNNEL = `\`\`\`mermaid
flowchart LR
  A[Newsletter] --> B[Website]
  B --> C[App store]
  C --> D[First ticket]
  B -. 12 % .-> D
\`\`\``;

/**
 * Brings its own style element and needs nothing from outside. The reply promises a box without
 * any script, so keep scripts out of it. The font shorthand sets size and line height together:
 * 16px/1.5 gives lines of 24px.
 */
const PREVIEW = `\`\`\`html
<style>
  .card { font: 16px/1.5 system-ui; padding: 20px; border-radius: 16px; background: #eef4ff }
  .card b { font-size: 22px }
</style>
<div class="card"><b>Harbour is here</b><p>Buy your ferry ticket on the way to the pier.</p></div>
\`\`\``;

/**
 * The block holds JSON inside a string, so TypeScript checks neither its field names nor its
 * commas; a slip shows only when the text is read. The first item fills the optional-looking
 * fields (unread, attachments, labels) and the second leaves them out, which covers both shapes.
 * The chat relies on number and order: the reply announces two mails and offers to answer the
 * second, and the user keeps the one from Lotte, the first.
 */
const MAILS = `\`\`\`vosel-cards
{
  "kind": "email",
  "title": "Waiting for an answer",
  "items": [
    { "from": "Lotte Brandt", "subject": "Press pictures in print size?", "snippet": "We would like to run the story on Wednesday already…", "time": "09:14", "unread": true, "attachments": 1, "labels": ["Press"] },
    { "from": "HADAG office", "subject": "Timetable from April", "snippet": "Line 62 will run every ten minutes until 22:00.", "time": "Yesterday" }
  ]
}
\`\`\``;

/**
 * Again JSON in a string, here with the kind "event" and no title for the whole block. The two
 * items differ on purpose of coverage: one has a start, an end, a place and guests, the other only
 * a day and `allDay`. The start at 08:30 agrees with what the last days say about the breakfast.
 */
const EVENTS = `\`\`\`vosel-cards
{
  "kind": "event",
  "items": [
    { "title": "Launch breakfast", "start": "Tue 08:30", "end": "09:30", "location": "Pier 3", "attendees": 14, "meetLink": "https://meet.example/harbour" },
    { "title": "Nobody deploys", "start": "Monday", "allDay": true }
  ]
}
\`\`\``;

/** Writing, building, and a few things that go wrong. */
export const MIDDLE_DAYS = [
  day(3, '08:31'),
  notes('routine-run-event:failed:morning-report:morning-report-2', 'Morning report'),
  later(20),
  you('No report today?'),
  says(
    'The run failed at 8:30: the mail server did not answer. Here it is by hand: **nothing changed**, which is good news two days before a freeze.',
  ),
  later(8),
  you('How do we cut the release on Monday? I always forget the order.'),
  says(`Four lines, and the second one may say no:

${RELEASE_SCRIPT}

If \`npm run check\` fails, call me before you call Bruno.`),
  you('Why before Bruno?'),
  says('Because he will fix it, and then it is 23:00.', {
    reactions: [
      { emoji: '😂', actor: { kind: 'user' } },
      { emoji: '👀', actor: { kind: 'agent', agentId: 'bruno' } },
    ],
  }),
  later(55),
  you('Write the release notes, please. Friendly, no jargon.'),
  thinks('Look through the commits since 0.9 and keep what a rider would notice.'),
  thinks('Forty-one commits, six of them matter to riders.'),
  says('Here they are. The long version is in the file.', {
    ...files('release-notes.md'),
    id: 'mira-release-notes',
    trace: {
      startedAt: timeText(day(3, '10:14')),
      endedAt: timeText(day(3, '10:15')),
      steps: [
        {
          id: 'trace-log',
          kind: 'tool',
          command: 'git log --oneline 0.9..main',
          startedAt: timeText(day(3, '10:14')),
          endedAt: timeText(day(3, '10:15')),
        },
      ],
      tokens: 12_480,
      costUsd: 0.07,
    },
  }),
  says(`## Harbour 1.0

**Your ferry ticket, before you reach the pier.**

1. Buy single and day tickets in two taps.
2. See when the next boat leaves, even if it is late.
3. Travel with children: they are free, and the app knows.

> “I missed the boat, but not because of the queue.”
> — a tester

Thank you to everyone who tried it in the rain.`),
  you('❤️ I would install that.'),
  later(12),
  you('Could the second point sound less like an apology?', {
    replyToMessageId: 'mira-release-notes',
  }),
  says('“See when the next boat *really* leaves.”'),
  you('Yes!!'),
  later(70),
  you('Can you draw how people get from the newsletter to a ticket?'),
  says(`This is what we measure from Tuesday on:

${FUNNEL}`),
  you('And how will the box on the website look?'),
  says(`Like this, without any script:

${PREVIEW}`),
  later(160),
  you('Did anybody write to us today?'),
  says(`Two that need an answer:

${MAILS}

I can answer the second one myself.`),
  you('Please do. Lotte is mine.'),

  day(2, '09:10'),
  you('Look through every screen once more and tell me what is odd. Take your time.'),
  says('', {
    itemType: 'subagents',
    subagents: [
      {
        id: 'look-tickets',
        title: 'Buy every kind of ticket',
        agentType: 'tester',
        prompt: 'Buy each ticket once and write down what surprises you.',
        status: 'completed',
        startedAt: timeText(day(2, '09:11')),
        endedAt: timeText(day(2, '09:15')),
        steps: [
          { id: 'step-1', kind: 'web', text: 'Opened the ticket screen' },
          { id: 'step-2', kind: 'text', text: 'The child ticket shows € 0.00, not “free”' },
        ],
        error: null,
      },
      {
        id: 'look-languages',
        title: 'Read all texts in German',
        agentType: 'reader',
        prompt: null,
        status: 'failed',
        startedAt: timeText(day(2, '09:11')),
        endedAt: timeText(day(2, '09:12')),
        steps: [{ id: 'step-1', kind: 'read', text: 'Read 212 of 340 texts' }],
        error: 'Stopped after 90 seconds.',
      },
    ],
  }),
  says(`Three oddities, none of them bad:

1. Children travel for “€ 0.00”. *Free* is a nicer word.
2. On small phones the button **Buy** hides behind the keyboard.
3. In German, “Anleger” is translated as “investor” once. 😬`),
  you('The third one made my day. Ask Bruno to fix all three?'),
  tells(
    'oddities',
    'mira',
    ['bruno', 'chinatsu'],
    'I have asked him, and Chinatsu for the German.',
  ),
  hears('oddities', 'bruno', 'mira', '', files('fixes.zip')),
  says('All three are fixed. Bruno even sent the patches, in case you collect them.'),
  later(45),
  you('What does next week look like?'),
  says(`Calm, on purpose:

${EVENTS}`),
  notes('model-switch:usage-limit', 'Claude Opus → Claude Sonnet'),
  later(25),
  you('I recorded my speech for the breakfast. Too long?', {
    ...files('speech.mp3'),
  }),
  says('One minute is perfect. I would end with the ferry joke instead of beginning with it.'),
  you('And the little film?', files('ferry.mp4')),
  says('Charming. It needs subtitles: half of the people will watch it without sound.'),
];
