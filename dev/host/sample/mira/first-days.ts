import { day, files, later, notes, plans, says, thinks, timeText, you } from '../script';
import { hears, tells } from '../script-exchanges';

/** The plan for the launch comes together. */
export const FIRST_DAYS = [
  day(6, '09:02'),
  you('Morning Mira! Harbour goes public in a week. Can you run the launch from here?'),
  says(
    'Good morning, Ada! Gladly. Three things would help me: the date, the places where we announce it, and who has the last word on texts.',
  ),
  you('Next Tuesday, 10:00. Website, newsletter, both app stores. Last word: me, Ben for prices.'),
  says('Noted. I will keep a plan here and only ask when something is really open.'),
  plans({
    explanation: 'Launch of Harbour 1.0',
    steps: [
      { id: '1', text: 'Freeze the feature list', status: 'completed' },
      { id: '2', text: 'Write release notes', status: 'completed' },
      { id: '3', text: 'Screenshots in five languages', status: 'completed' },
      { id: '4', text: 'Store review', status: 'completed' },
    ],
  }),
  later(35),
  you(
    'Here is what we sent the investors. Use the tone, not the numbers.',
    files('launch-plan.pdf'),
  ),
  thinks('The plan promises offline tickets. The build notes say that they slipped to 1.1.'),
  says(
    'Read it. One thing: page 2 promises **offline tickets**, but they moved to 1.1. Shall I take that line out of the store text?',
  ),
  you('Oh. Yes please, good catch 🙈', {
    reactions: [{ emoji: '👍', actor: { kind: 'agent', agentId: 'mira' } }],
  }),
  says('Done, in both stores.'),
  later(110),
  you('What is still missing for the store pages?'),
  says(`Not much:

- [x] Description, short and long
- [x] Privacy answers
- [ ] Screenshots of the ticket screen
- [ ] A support address that somebody reads

The last one worries me more than the screenshots.`),
  you('support@ goes to Sana from today.'),
  tells('support', 'mira', ['sana'], 'Then that is solved. I have told her.'),
  hears('support', 'sana', 'mira', 'Understood! I answer within two hours on weekdays.'),

  day(5, '08:48'),
  you('Can you send me a short report every morning until Tuesday?'),
  says('Of course. At 8:30, and only what changed.'),
  notes('routine-event:created:morning-report', 'Morning report'),
  later(30),
  you('Which ferry lines do we cover on day one?'),
  says(`| Line | Stops | Tickets |
|:--|--:|:-:|
| 61 Neuhof | 9 | ✅ |
| 62 Finkenwerder | 6 | ✅ |
| 64 Rüschpark | 4 | ✅ |
| 72 Elbphilharmonie | 2 | from March |
| 73 Ernst-August-Schleuse | 7 | ✅ |`),
  you('And how many people is that?'),
  thinks('Daily riders from the open data set of last autumn, without line 72.'),
  says(
    'About **21,400** on a weekday. If one in fifty buys a ticket with us, that is $21400 / 50 = 428$ tickets a day.',
  ),
  you('I like that you say “if”.'),
  says('I have met launches before 🙂', { reactions: [{ emoji: '😂', actor: { kind: 'user' } }] }),
  later(95),
  you(
    'Design sent three pictures for the newsletter. Which one first?',
    files('harbour-dusk.jpg', 'ferry-poster.png', 'ticket-screen.png'),
  ),
  says(
    'The dusk one. The poster is lovely, but on a phone its text gets too small; the ticket screen belongs further down.',
  ),
  you('Agreed.'),
  later(14),
  you('Could we get the dusk picture without the crane?'),
  says('Here is a try.', {
    ...files('harbour-calm.png'),
    imageGeneration: {
      prompt: 'The harbour at dusk, calm water, no cranes, flat illustration',
      resolution: '1536x1024',
      aspectRatio: 'landscape',
    },
  }),
  you('Perfect. Now one with a seagull wearing a captain’s hat.'),
  says('', {
    status: 'failed',
    imageGeneration: {
      prompt: 'A seagull with a captain’s hat on a bollard, flat illustration',
      resolution: '1024x1024',
      aspectRatio: 'square',
      error: 'The picture could not be made. Try again in a few minutes.',
    },
  }),
  says('That one failed, sadly. I will not give up on the seagull.'),

  day(4, '08:30'),
  you('Report what changed since yesterday. Three lines at most.', {
    source: 'routine',
    routine: {
      routineId: 'morning-report',
      runId: 'morning-report-1',
      name: 'Morning report',
      scheduledFor: timeText(day(4, '08:30')),
    },
  }),
  says(`Good morning!
1. Both stores have approved the app.
2. The newsletter has 3,180 readers, 40 more than last week.
3. Open: the price of the day ticket.`),
  notes('routine-run-event:succeeded:morning-report:morning-report-1', 'Morning report'),
  later(42),
  you('3,90 € for the day ticket. Ben agrees.', {
    reactions: [{ emoji: '✅', actor: { kind: 'agent', agentId: 'mira' } }],
  }),
  you('I do, but only until the end of May.', { senderMember: { id: 'ben', name: 'Ben Okri' } }),
  says('Got it, both of you: € 3.90 until 31 May, then € 4.40.'),
  says('', {
    itemType: 'memory-changes',
    memoryChanges: [
      {
        memoryId: 'memory-day-ticket',
        action: 'updated',
        text: 'The day ticket costs € 3.90 until 31 May, then € 4.40.',
        previousText: 'The price of the day ticket is open.',
      },
    ],
  }),
];
