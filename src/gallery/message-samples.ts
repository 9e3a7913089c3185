/** An answer as agents write them, with most of what a message can hold. */
export const LONG_ANSWER = `Here is how the two plans compare, **@Mira's** numbers included.

## What changes

The new plan bills by *active seats*, not by invitations. That is why \`seats.active\` went down while the invoice stayed the same. You can read the details in the [billing guide](https://example.com/guide?a=1&b=2) or write to billing@example.com.

- Seats that were idle for **30 days** are free
- Guests never count
  - also when they were invited by an admin
  - unless they run agents of their own
- Prices stay as they are until ~~May~~ **June**

| Plan | Seats | Price |
|:-----|:-----:|------:|
| Small | 5 | $40 |
| Team | 25 | $180 |
| Studio | 100 | $600 |

### The formula

The cost per seat is \\(c = \\frac{p}{n + 1}\\), and over a year it adds up to

$$
C = \\sum_{m=1}^{12} \\frac{p_m}{n_m + 1}
$$

1. Open the **billing** page
2. Choose *Team*
3. Confirm with the code that you get by e-mail

\`\`\`ts
export function pricePerSeat(price: number, seats: number): number {
  // Guests are free.
  return price / (seats + 1);
}
\`\`\`

> A month that has begun is billed as a whole.

- [x] Read the old contract
- [ ] Ask @[Mira](agent:mira) for the new one

Shall I prepare the change for June?`;

/**
 * Wraps the items in a fenced block whose language is `vosel-cards`, with the kind, title and
 * items as one line of JSON. Line breaks within values are escaped by `JSON.stringify`, so they
 * cannot end the line or the fence early. A missing title is undefined and drops out of the JSON:
 * a task list without one begins with `{"kind":"task","items":[`. The calls below run when the
 * module loads, so the first e-mail's time is the time of loading and stays the same however often
 * the page is drawn.
 */
const cards = (kind: string, items: object[], title?: string) =>
  `\`\`\`vosel-cards\n${JSON.stringify({ kind, title, items })}\n\`\`\``;

/**
 * Shared by the first e-mail, the summer party and the budget file, so a change here alters three
 * cards at once.
 */
const LINK = 'https://docs.google.com/spreadsheets/d/1';

/** Every kind of card, and one that is broken. */
export const CARD_TEXTS = {
  'E-mails': cards(
    'email',
    [
      {
        from: 'Ada Lovelace',
        subject: 'Invoice for May',
        snippet: 'Please find it attached.',
        time: new Date().toISOString(),
        unread: true,
        important: true,
        attachments: 2,
        link: LINK,
      },
      {
        from: 'Studio',
        time: '2025-03-04T09:30:00Z',
        snippet: 'A long first line of a mail that goes on and on and on',
      },
    ],
    'Unread mails',
  ),
  Events: cards('event', [
    {
      title: 'Planning',
      start: '2026-03-04T09:30:00',
      end: '2026-03-04T10:15:00',
      location: 'Room 2',
      meetLink: 'https://meet.google.com/a',
    },
    { title: 'Summer party', allDay: true, link: LINK },
    { title: 'Coffee', start: 'tomorrow at 9' },
  ]),
  Files: cards('file', [
    { name: 'Budget 2026.xlsx', type: 'Sheet', owner: 'Ada', modified: '2025-12-01', link: LINK },
  ]),
  Tasks: cards('task', [
    { title: 'Pay the printer', due: '2027-03-01', notes: 'Before noon' },
    { title: 'Call Ben', done: true },
  ]),
  Contacts: cards('contact', [
    {
      name: 'Ben Okri',
      organization: 'Studio',
      email: 'ben@example.com',
      phone: '+44 20 7946 0000',
    },
  ]),
  Tenders: cards('tender', [
    {
      title: 'New roof for the town hall',
      entity: 'Town of Bern',
      reference: 'B-12',
      closing: '2030-01-01',
      status: 'Open',
      value: '€ 120,000',
      link: 'https://example.com',
    },
  ]),
  Results: cards('result', [
    {
      title: 'Ergonomic chair',
      site: 'example.com',
      badge: 'Sale',
      price: '€ 199',
      rating: 4.5,
      snippet: 'Blue, with arms',
      link: 'https://example.com',
    },
  ]),
  Broken: '```vosel-cards\n{"kind":"email","items":[{"subject":"No sender"}]}\n```',
  Previews:
    '```html\n<!doctype html>\n<h1>Hello</h1>\n\n<p>This is a page</p>\n<p>with more lines</p>\n<p>than the card shows</p>\n```\n\n```mermaid\ngraph LR\n  A --> B\n```',
} as const;

/** Smaller pieces, each for a bubble of one's own and one of others. */
export const MESSAGE_TEXTS = {
  Styles:
    'Plain, **bold**, *italic*, ***both***, ~~gone~~, `code` and [a link](https://example.com).\nThe next line &amp; an e-mail to ada@example.com.',
  Mentions:
    'Ask @[Mira](agent:mira) and @[Old name](agent:renamed), not @[Gone](agent:gone). Then use @[Slides](skill:s1), as @mira said. See @[x.py](attachment:f1).',
  Headings:
    '# First\nText\n## Second with `code`\nText\n### Third with a [link](https://example.com)\nText',
  Lists: '1. One\n2. Two\n   - inside\n     - further inside\n3. Three\n\n- [x] Done\n- [ ] Open',
  Quote:
    '> A quote with **bold** words,\n> on two lines\n>\n> > and one inside it\n\n---\n\nBehind a rule.',
  Table:
    '| Name | Amount | Due |\n|:--|--:|:-:|\n| Paper & ink | **$40** | May |\n| [Printer](https://example.com) | `$180` | June |',
  Code: '```js\nconst greeting = "Hello"; // says hello to everyone who reads this line to its end\nreturn 42;\n```\n\n```\nno language\n```',
  Math: 'Inline $E = mc^2$ and \\(\\frac{a}{b}\\), or $$\\sum_{i=1}^n i$$ in a line.\n\n\\[\\int_0^\\infty e^{-x^2}\\,dx = \\frac{\\sqrt{\\pi}}{2}\\]\n\nBroken: $\\oops{x}$ and money: $5 to $6.\n\n```math\n\\begin{pmatrix} a & b \\\\ c & d \\end{pmatrix}\n```',
  Image:
    'A picture: ![The new logo](https://example.com/logo.png), ![](https://example.com/a.png), and [a path](/etc).',
  HTML: 'A line<br>break, a <b>tag</b>.\n\n<div>\nA block\n</div>',
  Languages: 'مرحبا **بالعالم** `code`\n\n- שלום\n\n日本語の**太字**です。',
} as const;
