/*
 * Sample messages with code, diagrams and web pages, some inside fenced blocks and some as
 * attached files. Besides ordinary ones there are awkward cases: no language, a very long line, a
 * diagram that isn't one, and a diagram with 480 arrows.
 */
import { files, says } from '../script';
import { ATTACK_PAGE } from './attack-page';

/**
 * An empty language gives a bare fence. `constructor` is worth a sample because plain objects
 * inherit a property of that name, so a careless lookup by language would find something.
 */
const fence = (language: string, text: string) => `\`\`\`${language}\n${text}\n\`\`\``;

/** Several hundred arrows between a hundred piers: it takes as long as a phone lets it. */
const TANGLE = Array.from({ length: 480 }, (_, index) => {
  // Index 1 gives 37 and then (37 × 7 + 1) % 100 = 60, so `p37 --> p60`. As 37 and 100 share no
  // factor, a hundred indexes in a row start from a hundred different piers; after that the arrows
  // repeat.
  const from = (index * 37) % 100;
  return `  p${from} --> p${(from * 7 + index) % 100}`;
}).join('\n');

/** Code, diagrams and pages, in messages and as files. */
export const CODE = [
  says(
    fence(
      'ts',
      `type Ferry = { line: number; late: boolean };

/** The next one that is on time. */
export const next = (ferries: readonly Ferry[]): Ferry | undefined =>
  ferries.find(({ late }) => !late);`,
    ),
  ),
  says(fence('', `${'No language, one very long line. '.repeat(40)}\n\tAnd a tab.`)),
  says(fence('constructor', 'This is no language either.')),
  says(
    fence(
      'mermaid',
      `flowchart LR
  A[Ticket] -->|shown| B{Valid?}
  B -->|yes| C[On board]
  B -->|no| D[Ask the crew]
  D --> C`,
    ),
  ),
  says(
    fence(
      'mermaid',
      `sequenceDiagram
  participant P as Passagier
  participant F as Fähre
  P->>F: Moin!
  F-->>P: Moin Moin!`,
    ),
  ),
  says(fence('mermaid', 'This is a sentence, not a diagram.')),
  says(fence('mermaid', `flowchart TD\n${TANGLE}`)),
  says(
    fence(
      'html',
      `<style>body { font: 18px system-ui; padding: 24px } b { color: #1f5fbf }</style>
<h1>Linie 62</h1>
<p>Noch <b id="left">7</b> Minuten. <a href="#plan">Fahrplan</a></p>
<h2 id="plan" style="margin-top: 900px">Fahrplan</h2>`,
    ),
  ),
  says(fence('html', ATTACK_PAGE)),
  says('The same page as a file. Here its scripts run.', files('attack.html')),
  says(
    'Python calls it @[__init__.py](attachment:__init__.py), with all four lines.',
    files('__init__.py'),
  ),
  says('All log lines of a year.', files('harbour-log.txt')),
];
