/*
 * Checks the decoders for a host's folder answers, then the path helpers that work on the host's
 * own path style, whatever system the client runs on. One folder list serves both the decoded
 * answers and the search for the place that holds an excluded folder.
 */
import { expect, test } from 'vitest';
import {
  agentExclusionPlace,
  agentFolderName,
  agentFolderParent,
  decodeAgentExclusionChangeFromMain,
  decodeAgentFolderBrowse,
  decodeAgentFolderChangeFromMain,
} from './agent-folders';

const list = {
  workspace: '/home/mira/agents/release',
  shared: '/home/mira/shared',
  folders: [
    { path: '/home/mira', found: true },
    { path: '/mnt/gone', found: false },
    { path: '\\\\nas\\team', found: true },
  ],
  excluded: ['/home/mira/agents/release/keys'],
};

test('answers of a host decode', () => {
  const path = '/home/mira/shared/x';
  const covered = {
    list,
    outcome: 'covered',
    path,
    coverage: { reason: 'in-shared', folder: list.shared },
  };
  const refused = { list, outcome: 'refused', path, refusal: 'limit' };
  const browse = {
    path: '/',
    parentPath: null,
    entries: [{ name: 'home', path: '/home' }],
    truncated: false,
    home: '/home/mira',
    volumes: [],
  };
  expect(decodeAgentFolderChangeFromMain(covered)).toEqual(covered);
  expect(decodeAgentFolderChangeFromMain(refused)).toEqual(refused);
  expect(decodeAgentExclusionChangeFromMain(refused)).toEqual(refused);
  expect(decodeAgentFolderBrowse(browse)).toEqual(browse);
  expect(() => decodeAgentFolderChangeFromMain({ ...refused, list: null })).toThrow(
    'Invalid agent folder change.',
  );
});

// A trailing slash yields an empty name, which is dropped. In "/home/mira/a\b/" the backslash
// belongs to the name, since the path has no Windows volume. For "\\nas\team\notes" server and
// share together form the root, so the parent keeps its closing backslash.
test.each([
  ['/home/mira/notes', 'notes', '/home/mira'],
  ['/home/mira/a\\b/', 'a\\b', '/home/mira'],
  ['/home', 'home', '/'],
  ['/', '/', '/'],
  ['C:\\Users\\mira', 'mira', 'C:\\Users'],
  ['C:\\Users', 'Users', 'C:\\'],
  ['C:\\', 'C:\\', 'C:\\'],
  ['\\\\nas\\team\\notes', 'notes', '\\\\nas\\team\\'],
])('the folder %s', (path, name, parent) => {
  expect([agentFolderName(path), agentFolderParent(path)]).toEqual([name, parent]);
});

// The keys folder lies below both "/home/mira" and the workspace, and the longer path wins. Whole
// names are compared, so "shared-with-all" is not below "shared", nor "team2" below "team".
// "/mnt/gone" is itself an added folder, and a folder does not lie in itself.
test.each([
  ['/home/mira/agents/release/keys', 'Workspace'],
  ['/home/mira/shared/old', 'Shared'],
  ['/home/mira/shared-with-all', 'mira'],
  ['/mnt/gone', null],
  ['\\\\nas\\team\\old', '\\\\nas\\team'],
  ['\\\\nas\\team2\\old', null],
  ['/etc', null],
])('the excluded folder %s lies in %s', (path, place) => {
  expect(agentExclusionPlace(path, list, { workspace: 'Workspace', shared: 'Shared' })).toBe(place);
});
