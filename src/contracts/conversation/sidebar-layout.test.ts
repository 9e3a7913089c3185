/*
 * Tests the guard for a sidebar layout by changing one part of a valid layout at a time. The order
 * must name each section and the built-in people and unassigned exactly once.
 */
import { expect, test } from 'vitest';
import { isSidebarLayoutSnapshot } from './sidebar-layout';

const a = { id: 'a', name: '' };
const b = { id: 'b', name: 'B' };
/**
 * The revision lies beyond the safe integers, and mira is assigned to a section that is not
 * listed; both are accepted.
 */
const layout = {
  revision: 2 ** 60,
  sections: [a, b],
  order: ['b', 'people', 'a', 'unassigned'],
  agentAssignments: { mira: 'gone' },
  agentOrder: ['mira', 'nora'],
};

// The order with a twice still has four entries, so counting alone would not reveal that
// unassigned is missing. A section with the id people shares the one place of the built-in
// section.
test.each([
  ['complete', {}, true],
  ['without sections', { sections: [], order: ['unassigned', 'people'] }, true],
  ['a section left out', { order: ['people', 'a', 'unassigned'] }, false],
  ['a section named twice', { order: ['b', 'people', 'a', 'a'] }, false],
  ['a section that is not there', { order: [...layout.order, 'c'] }, false],
  [
    'a section that merges with a built-in one',
    { sections: [{ id: 'people', name: '' }], order: ['people', 'unassigned'] },
    true,
  ],
  ['two sections with one id', { sections: [a, a], order: ['people', 'a', 'unassigned'] }, false],
  ['a fraction as revision', { revision: 1.5 }, false],
  ['an agent assigned to null', { agentAssignments: { mira: null } }, false],
  ['an agent ordered twice', { agentOrder: ['mira', 'mira'] }, false],
])('a layout: %s', (_, change, accepted) => {
  expect(isSidebarLayoutSnapshot({ ...layout, ...change })).toBe(accepted);
});
