/*
 * Plays both sides of the diagram store: views that hold a diagram, and the page that answers its
 * job. The store is shared by the whole module, so it is emptied before each test. Job ids go on
 * counting across tests, which is why they are read from mermaidJobs().
 */
import { beforeEach, expect, test } from 'vitest';
import {
  forgetDiagrams,
  holdDiagram,
  mermaidDiagram,
  mermaidJobs,
  receiveMermaidResult,
} from './mermaid-diagrams';

const DRAWN = { svgUrl: 'data:image/svg+xml,', width: 4, height: 3 };

/** Draws a diagram that nobody looks at any more. */
function draw(source: string): void {
  const letGo = holdDiagram(source, false);
  // A new job is added at the end, so the last one belongs to this source, provided it wasn't
  // known before.
  receiveMermaidResult({ id: mermaidJobs().at(-1)?.id ?? '', ...DRAWN });
  letGo();
}

beforeEach(forgetDiagrams);

test('a diagram is drawn once for each colour scheme, however many views show it', () => {
  holdDiagram('a', false);
  holdDiagram('a', false);
  holdDiagram('a', true);
  const [light, dark] = mermaidJobs();
  expect(mermaidJobs()).toHaveLength(2);
  expect([light?.dark, dark?.dark]).toEqual([false, true]);
  receiveMermaidResult({ id: light?.id ?? '', ...DRAWN });
  receiveMermaidResult({ id: dark?.id ?? '' });
  expect(mermaidDiagram('a', false)).toEqual({ status: 'ready', ...DRAWN });
  expect(mermaidDiagram('a', true)).toEqual({ status: 'failed' });
  // What comes again, or for nobody, changes nothing.
  receiveMermaidResult({ id: light?.id ?? '' });
  expect(mermaidDiagram('a', false)?.status).toBe('ready');
});

test('of many diagrams the latest 40 stay, and each that is shown or being drawn', () => {
  const letGo = holdDiagram('shown', false);
  receiveMermaidResult({ id: mermaidJobs()[0]?.id ?? '', ...DRAWN });
  for (let index = 0; index < 39; index += 1) draw(String(index));
  // The 41st entry: "shown" is held, so "0", the oldest free one, goes.
  holdDiagram('drawing', false)();
  expect([mermaidDiagram('shown', false), mermaidDiagram('0', false)]).toEqual([
    expect.anything(),
    undefined,
  ]);
  expect(mermaidDiagram('1', false)).toBeDefined();
  letGo();
  // Again 41: "shown" is now free and the oldest, so it goes; "drawing" stays without a holder
  // while its job is open.
  draw('last');
  expect(mermaidDiagram('shown', false)).toBeUndefined();
  expect(mermaidDiagram('drawing', false)).toEqual({ status: 'drawing' });
});
