/*
 * Builds the closing stretch of a scripted chat as one flat array, evaluated once when the module
 * loads. Its entries come from the script helpers: messages of both sides, notices, questions with
 * their outcome, and time markers between them. The array order is the order of the conversation,
 * and mira.ts spreads it behind the three earlier arrays, so the first marker has to continue from
 * where those end. The number given to day falls as the chat goes on, from 3 and 2 in
 * middle-days.ts to 1 here. After the context reset, minutesAgo takes over from day, so the last
 * part is placed relative to now.
 */
import { day, files, later, minutesAgo, notes, plans, says, thinks, you } from '../script';
import { asks } from '../script-questions';

/**
 * One message with Markdown headings, bold and italic text and a list, so that a long reply stands
 * among the short ones. The text starts right behind the opening backtick, because a line break
 * there would become part of the message. The blank lines inside belong to it too, as Markdown
 * needs them to separate the paragraphs. A backtick in the text would have to be escaped.
 */
const LONG_ANSWER = `Here is the whole story, so that nobody has to search for it later.

### What we promised
We said “tickets for the harbour ferries, in two taps”. That is true for every line that runs before April. Line 72 follows in March, because its operator changes its ticket machines anyway and asked us to wait.

### What could go wrong
Payments are the only part that we don’t run ourselves. If they fail, the app says so within three seconds, keeps the ticket in the basket and lets people show a *pay on board* code. The crews know about it; they have practised it twice, once in the rain.

### Who does what
- **Ada** opens the breakfast and talks to the press.
- **Ben** watches the numbers and decides about prices.
- **Bruno** is awake. He insisted.
- **Sana** answers every mail within two hours.
- **I** write one summary at noon and one at six.

### What we don’t do
No changes on Monday. No new ideas on Tuesday. On Wednesday, all the ideas that you want.

### If it rains
Then it is a normal day in Hamburg, and the ferries are full. Every second ticket in the test was bought in bad weather.

That is all. It fits on one page, and I have printed it for the wall.`;

/**
 * Each backslash is doubled because a template literal consumes a single one: `\cdot` would arrive
 * as "cdot" and `\,` as a bare comma. The `$$` can stand unescaped, since only a dollar sign
 * followed by a brace starts an interpolation. The result follows from the formula: 4200 / 3.55 is
 * about 1183.1, and 1,183 tickets bring in 4,199.65, so 1,184 is the first whole number that
 * covers the costs. Change the price, the fee or the total, and the bold number has to change with
 * them.
 */
const FORMULA = `The break-even is where

$$
n \\cdot (3.90 - 0.35) = 4\\,200
$$

so at **1,184** day tickets a month.`;

/**
 * Joins two records of the same failure: the message below with the status "failed", and the
 * delivery in mira.ts that carries the error text. Both use this constant as their `id`; the
 * delivery's `messageId` is a different value. The text of the message is written out in both
 * places, so change them together. The second attempt in the chat gets no id here and is a message
 * of its own.
 */
export const FAILED_MESSAGE_ID = 'mira-printer';

/** The days before the launch, up to this moment. */
export const LAST_DAYS = [
  day(1, '08:30'),
  notes('routine-run-event:succeeded:morning-report:morning-report-3', 'Morning report'),
  later(25),
  you('When do we earn money with this?'),
  says(FORMULA),
  you('That is fewer than I feared.'),
  later(33),
  you('How should we thank the testers?'),
  asks(
    'question-testers',
    {
      header: 'Thank you',
      question: 'What do the testers get?',
      options: [
        { label: 'A month for free', description: 'Costs about € 600' },
        { label: 'A boat trip', description: 'For everyone, on a Sunday in May' },
        { label: 'A card by post', description: 'Handwritten; I have 38 addresses' },
      ],
    },
    'A boat trip',
  ),
  says('A boat trip it is. I have asked the crew of the *Altona* for a Sunday.'),
  later(50),
  you('Ben asks what we tell people if payments are down.'),
  says(LONG_ANSWER),
  you('This is exactly what I needed. Can I forward it?'),
  says('Please do. It mentions nobody’s phone number.'),
  later(18),
  you('Can you publish the page for the press?'),
  notes(
    'hosted-site-event:publish:succeeded:publish-press',
    JSON.stringify({
      siteId: 'press',
      title: 'Harbour press kit',
      hostname: null,
      url: null,
    }),
  ),
  says('It is online, with pictures in print size and the text in three languages.'),
  notes('skill-event:created:press-kit:1', 'Press kit'),
  later(40),
  you('Our numbers until tonight as a chart?'),
  says('', { ...files('ticket-sales.html'), itemType: 'visual-reply:320' }),
  says(
    'The table behind it, if you want to play with it:',
    files('ticket-sales.csv', 'budget.xlsx'),
  ),
  you('שלום מירה, אפשר גם בעברית? 😄'),
  says('בטח! מחר בעשר בבוקר אנחנו באוויר.'),
  you('Very good. And now in one word?'),
  says('Ahoi.'),
  notes('context-reset', ''),

  minutesAgo(190),
  you('Good morning! Is everything ready for tomorrow?'),
  thinks('Check the stores, the payment test and the weather.'),
  plans(
    {
      explanation: null,
      steps: [
        { id: '1', text: 'Both stores release at 10:00', status: 'completed' },
        { id: '2', text: 'Test a payment with a real card', status: 'completed' },
        {
          id: '3',
          text: 'Send the newsletter',
          activeText: 'Scheduling the newsletter',
          status: 'pending',
        },
      ],
    },
    { status: 'interrupted' },
  ),
  says('Nearly. The newsletter waits for your last look.', { status: 'interrupted' }),
  later(3),
  you('I looked. Send it tomorrow at 10:05.'),
  says('Scheduled for 10:05. I will watch the first hundred clicks.'),
  later(21),
  you('One more thing: @[Sana](agent:sana) should get the @[Press kit](skill:press-kit) too.'),
  says('She has it.'),
  later(16),
  you('Send the list of testers to the printer', { id: FAILED_MESSAGE_ID, status: 'failed' }),
  later(1),
  you('Send the list of testers to the printer, please.'),
  says('Sent: 38 names, no addresses.'),
  later(24),
  you('What will the weather be like?'),
  says(
    '11 °C, wind from the west, and a little sun at ten. Somebody up there reads our newsletter.',
    {
      reactions: [{ emoji: '🎉', actor: { kind: 'user' } }],
    },
  ),
  later(12),
  you('', {
    voiceRecording: files('voice-note.mp3').attachments?.[0],
    ...files('voice-note.mp3'),
  }),
  says('Heard you: the breakfast starts at **8:30**, not at 8:00. I have told the bakery.'),
  later(28),
  you('How do we decide whether tomorrow was a success?'),
  asks(
    'question-success',
    {
      header: 'Tickets',
      question: 'How many tickets on the first day would make you happy?',
    },
    'cancelled',
  ),
  you('Let us just see.'),
  says('That is the healthiest plan so far.'),
  later(14),
  you('Thank you, Mira. Really.', {
    reactions: [{ emoji: '❤️', actor: { kind: 'agent', agentId: 'mira' } }],
  }),
  says('It is a lovely app, Ada. Sleep well tonight; I will be here at 8:30.'),
  says('P.S. The seagull worked out after all.', files('seagull.png')),
];
