/** Some two thousand words, with all that a long answer may hold. */
const DAYS = [
  {
    name: 'Monday',
    title: 'the launch',
    tickets: 1184,
    mails: 97,
    story:
      'It rained from six until noon, which turned out to be our best advertisement: people under the roof of the pier had nothing to do but look at their phones.',
  },
  {
    name: 'Tuesday',
    title: 'the first full day',
    tickets: 1391,
    mails: 104,
    story:
      'A school class of thirty bought its tickets one by one, because every child wanted to press the button. The crew waited for them, and nobody on board complained.',
  },
  {
    name: 'Wednesday',
    title: 'the quiet one',
    tickets: 1127,
    mails: 88,
    story:
      'Line 64 was cancelled for two hours because a swan had settled on the ramp. We sent a message to everybody who held a ticket, and eleven people answered with a heart.',
  },
  {
    name: 'Thursday',
    title: 'fog',
    tickets: 642,
    mails: 131,
    story:
      'The ferries stood still until ten. Every ticket for the morning was paid back within four minutes, without anyone having to ask for it. That was the test that we had practised most.',
  },
  {
    name: 'Friday',
    title: 'payday',
    tickets: 1803,
    mails: 76,
    story:
      'In the afternoon the servers took their first real crowd. The slowest answer took nine tenths of a second; on Monday we would have been proud of that as an average.',
  },
  {
    name: 'Saturday',
    title: 'visitors',
    tickets: 2466,
    mails: 142,
    story:
      'Half of the tickets were bought in a language other than German. The Danish text had a mistake on the second page, which a very polite gentleman from Aarhus pointed out.',
  },
  {
    name: 'Sunday',
    title: 'the boat trip',
    tickets: 2210,
    mails: 69,
    story:
      'All thirty-eight testers came, two of them with their dogs. The captain of the *Altona* let everybody blow the horn once, and Bruno twice.',
  },
];

/**
 * Splits the day's totals over three parts: 0.46, 0.38 and 0.16 for tickets, and 0.5, 0.3 and 0.2
 * for mails, each adding up to 1. Monday's 1184 tickets give 545, 450 and 189, which is exact.
 * Each cell is rounded by itself, so a column can miss the total: Tuesday's 1391 give 640, 529 and
 * 223, one too many. Refunds have no total of their own and are derived from the tickets: 13, 7
 * and 4 on Monday. The locale is fixed, so that the text reads 1,184 on any machine.
 */
const chapter = ({
  name,
  title,
  tickets,
  mails,
  story,
}: (typeof DAYS)[number]) => `## ${name}: ${title}

${story}

We sold **${tickets.toLocaleString('en')} tickets**, most of them between seven and nine in the morning, and a second wave when the offices closed. Three of four people paid by card, the others with their phone. The average ticket took nineteen seconds from opening the app to the code on the screen; the fastest took six, and I would like to shake that person’s hand.

Sana answered ${mails} mails. The questions were mostly the same as on the day before:

1. *Can I take my bicycle?* Yes, on every line but 72, and it travels for free.
2. *Does the ticket work without a connection?* It does once it has been opened; we should say so on the first page, not on the third.
3. *Why is the seagull wearing a hat?* Because it can.

> “I bought a ticket while running. I still missed the ferry, but I had a ticket.”

What we changed in the evening: the button for the day ticket moved up, the text for refunds lost two sentences, and the crew of the early shift got the larger scanner that it had asked for. What we did not change: anything about payments. It works, and we leave it alone until somebody gives us a very good reason.

| ${name} | Tickets | Refunds | Mails |
|:--|--:|--:|--:|
| Morning | ${Math.round(tickets * 0.46)} | ${Math.round(tickets / 90)} | ${Math.round(mails * 0.5)} |
| Afternoon | ${Math.round(tickets * 0.38)} | ${Math.round(tickets / 160)} | ${Math.round(mails * 0.3)} |
| Evening | ${Math.round(tickets * 0.16)} | ${Math.round(tickets / 310)} | ${Math.round(mails * 0.2)} |
`;

/**
 * Built once, when the module loads, with the chapters in the order of the list. Each chapter ends
 * with a line break after its table, and the join adds another, which makes the blank line that
 * ends a Markdown table before the next heading. The line break before the closing words does the
 * same for the last chapter; without it they would be read as one more row. The text starts at the
 * margin because any indentation would become part of it.
 */
export const WEEK_REPORT = `# The first week

${DAYS.map(chapter).join('\n')}
That was the week. The next report will be shorter: I promise nothing, but I have asked the swan to find another ramp.`;
