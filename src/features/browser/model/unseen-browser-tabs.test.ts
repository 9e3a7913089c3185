/*
 * Takes lookAtTabs through one series of looks, each starting from the result of the last, so the
 * marks of a row depend on the rows above it.
 */
import { expect, test } from 'vitest';
import { lookAtTabs, type TabsSeen } from './unseen-browser-tabs';

/**
 * With nothing known yet, the first look marks neither a nor b.
 */
const START: TabsSeen = { known: null, unseen: new Set() };

test('only tabs that open behind the user’s back are marked, until somebody looks', () => {
  const steps = [
    { tabIds: ['a', 'b'], shownId: 'a', isOpening: false, marked: [] },
    { tabIds: ['a', 'b', 'c'], shownId: 'a', isOpening: false, marked: ['c'] },
    // The user's own new tab.
    { tabIds: ['a', 'b', 'c', 'd'], shownId: 'a', isOpening: true, marked: ['c'] },
    { tabIds: ['a', 'b', 'c', 'd'], shownId: 'd', isOpening: false, marked: ['c'] },
    { tabIds: ['a', 'b', 'c', 'd'], shownId: 'c', isOpening: false, marked: [] },
    { tabIds: ['a', 'b', 'c', 'd', 'e', 'f'], shownId: 'a', isOpening: false, marked: ['e', 'f'] },
    { tabIds: ['a', 'b', 'c', 'f'], shownId: 'a', isOpening: false, marked: ['f'] },
  ];
  let seen = START;
  for (const { marked, ...look } of steps) {
    seen = lookAtTabs(seen, look);
    expect([...seen.unseen]).toEqual(marked);
    // Compares identity: the same look again gives back the same set, not an equal copy.
    expect(lookAtTabs(seen, look).unseen).toBe(seen.unseen);
  }
});
