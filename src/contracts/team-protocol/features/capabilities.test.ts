/*
 * Pins the capability lists by their exact lengths, by the first version that is told a name, and
 * by what the trimming for older peers leaves. A capability added to the table changes the counts
 * here.
 */
import { expect, test } from 'vitest';
import {
  legacyTeamCapabilities,
  TEAM_BOOTSTRAP_CAPABILITIES,
  TEAM_PROTOCOL_V9_ONLY_CAPABILITIES,
  teamCapabilitiesForProtocol,
  teamCapabilitiesVisibleToProtocol,
} from './capabilities';

const all = teamCapabilitiesForProtocol(9);

test('each capability has a string of its own, and none is missing', () => {
  expect(new Set(all).size).toBe(all.length);
  // 136 of the features, and 13 that the protocol brings.
  expect(all).toHaveLength(149);
  expect(TEAM_PROTOCOL_V9_ONLY_CAPABILITIES.size).toBe(24);
});

test.each([
  [undefined, 63],
  [null, 63],
  [6, 63],
  [7, 122],
  [8, 125],
  [65535, 149],
])('a host of version %s is told %i capabilities', (protocol, count) => {
  const told = teamCapabilitiesForProtocol(protocol);
  expect(told).toHaveLength(count);
  // Always in the same order.
  expect(told).toEqual(all.filter((capability) => told.includes(capability)));
});

test.each([
  ['agent-analytics', 0],
  ['long-capability-lists', 0],
  ['mp4-attachments', 7],
  ['queue-window-v1', 7],
  ['open-providers', 8],
  ['providers-v8', 8],
  ['context-usage-v1', 8],
  ['ui-blocks-v2', 9],
  ['browser-view-files', 9],
])('%s is told first to hosts of version %i', (capability, first) => {
  // For 'long-capability-lists' this gives [0, 9], since hosts of 7 and 8 are not told it; only
  // the first entry is compared.
  const told = [0, 7, 8, 9].filter((version) =>
    teamCapabilitiesForProtocol(version).includes(capability),
  );
  expect(told[0]).toBe(first);
});

test('a list is trimmed for an older peer', () => {
  expect(teamCapabilitiesVisibleToProtocol(all, 9)).toEqual(all);
  // A name that the table does not hold, such as 'new', passes through.
  expect(teamCapabilitiesVisibleToProtocol(['ui-blocks-v2', 'new'], 8)).toEqual(['new']);
  expect(
    legacyTeamCapabilities(['local-providers-v3', 'browser-view-files', 'ui-blocks-v1', 'new']),
  ).toEqual(['browser-view-files', 'new']);
  // The bootstrap list has 63 names and loses only the one for long lists.
  expect(legacyTeamCapabilities(TEAM_BOOTSTRAP_CAPABILITIES)).toHaveLength(62);
});
