/*
 * Holds the longer exchanges from which a log is put together, each a function that turns dice and
 * an id into steps. The log draws them by their place in the list, after the short ones, and both
 * lists share one run of dice. Adding an entry, or one more throw inside an entry, therefore
 * changes the talk that follows for the same seed. The id goes wherever a step has to be told
 * apart from its like: questions, messages between agents, memories, and events of skills and
 * routines. A fixed text there would repeat as soon as the same exchange is drawn twice.
 */
import { files, notes, plans, says, thinks, you } from '../script';
import { hears, tells } from '../script-exchanges';
import { asks } from '../script-questions';
import type { Exchange } from './small-talk';

const table = (rows: readonly string[]) =>
  ['| Line | Trips | Late |', '|:--|--:|--:|', ...rows].join('\n');

/** Those with tables, plans, pictures, questions and other agents. */
export const LONG_TALK: readonly Exchange[] = [
  (dice) => [
    you('The lines of today, please.'),
    says(
      table(
        [61, 62, 64, 72, 73].map(
          (line) => `| ${line} | ${dice.number(18, 64)} | ${dice.number(0, 9)} |`,
        ),
      ),
    ),
  ],
  (dice) => [
    you('Why was yesterday so slow?'),
    thinks('Three things happened at once. The order matters.'),
    says(`Three things came together:

1. Low water at ${dice.number(6, 9)}:${dice.number(10, 59)}, so the ramp was steep.
2. A bus with ${dice.number(30, 52)} people who all paid in coins.
3. Fog. *Only a little, but enough for the captain.*

> “I have seen worse”, says the captain. He always says that.`),
  ],
  (dice) => [
    you('How much diesel did we need per trip?'),
    says(
      `$${dice.number(900, 1900)} / ${dice.number(40, 90)}$ litres; the exact number is in the table of the month.`,
      files('ticket-sales.csv'),
    ),
  ],
  (_, id) => [
    you('Prepare the log for the yearly check.'),
    plans({
      explanation: 'Yearly check',
      steps: [
        { id: '1', text: 'Collect the trips', status: 'completed' },
        { id: '2', text: 'Compare them with the tickets', status: 'completed' },
        { id: '3', text: 'Print and sign', status: 'completed' },
      ],
    }),
    says('Ready, 41 pages. Somebody with a pen has to sign the last one.'),
    notes(`skill-event:updated:${id}:2`, 'Yearly check'),
  ],
  (dice, id) => [
    you('Which ferry should have a day off on Sunday?'),
    asks(
      id,
      {
        header: 'Sunday',
        question: 'Two are due for paint. Which one first?',
        options: [
          { label: 'Altona', description: 'Rust at the bow' },
          { label: 'Övelgönne', description: 'Only the benches' },
        ],
      },
      dice.pick(['Altona', 'Övelgönne', 'cancelled']),
    ),
    says('It is in the plan of the shipyard.'),
  ],
  (dice, id) => [
    you('Does Otto have the receipts for the ropes?'),
    tells(id, 'log', ['otto'], 'Do you have the receipts for the new ropes?'),
    hears(id, 'otto', 'log', `Yes, two of them: € ${dice.number(80, 410)} in all.`),
    says('He has them.'),
  ],
  (dice) => [
    you(`Draw the harbour on a day with ${dice.pick(['snow', 'sun', 'far too many gulls'])}.`),
    says('', {
      ...files('harbour-calm.png'),
      imageGeneration: {
        prompt: 'The harbour from the pier, flat illustration',
        resolution: '1536x1024',
        aspectRatio: 'landscape',
      },
    }),
  ],
  (dice, id) => [
    you('The ramp opens at 5:40 from now on.'),
    says('', {
      itemType: 'memory-changes',
      memoryChanges: [{ memoryId: id, action: 'saved', text: 'The ramp opens at 5:40.' }],
    }),
    says(`Remembered. That is ${dice.number(5, 20)} minutes earlier than in winter.`),
  ],
  (dice, id) => [
    notes(`routine-run-event:succeeded:tides:${id}`, 'Tides'),
    says(`High water at ${dice.number(10, 23)}:${dice.number(10, 59)}.`),
  ],
  (dice) => [
    you('Can you read the temperature of the water from the buoy?'),
    says(
      'Every ten minutes, with this:\n\n```sh\ncurl -s https://buoy.example/elbe-7 | jq .water\n```',
    ),
    you('And now?'),
    says(`${dice.number(2, 21)} °C`, {
      status: dice.pick(['completed', 'completed', 'interrupted']),
    }),
  ],
];
