/*
 * Covers the list of recent agents from opening and filtering to the menu, and its storage by
 * account. Small helpers build agents and servers from short texts. The shared store is emptied
 * before each test, which is also why withRecentServer falls back to storage here.
 */
import { beforeEach, expect, test } from 'vitest';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { currentText } from '#/i18n/text-bundle';
import { deleteEntriesOfOthers } from '#/platform/returning-entries';
import { quickActionItems } from './quick-action-items';
import type { RecentAgent } from './quick-action-types';
import {
  currentRecentAgents,
  decodeRecentAgents,
  readRecentAgents,
  recentAgentsKey,
  saveRecentAgents,
  useCurrentRecentAgents,
  withOpenedAgent,
  withRecentServer,
} from './recent-agents';

const API = 'https://account.example';

/** Written "host/agent", or "host/agent Name". */
function recent(text: string): RecentAgent {
  // Without a name the id serves as one: "studio/a3" is named "a3". Only the first space
  // separates, so two trailing spaces give a name of one space.
  const [, serverId = '', agentId = '', name = agentId] =
    /^(.+)\/(\S+)(?: (.*))?$/.exec(text) ?? [];
  return { serverId, agentId, name };
}
/**
 * The cast lets the object carry just the fields that the tested functions read.
 */
const agent = (text: string) => {
  const { serverId, agentId, name } = recent(text);
  return { serverId, id: agentId, name } as WorkspaceAgent;
};
/**
 * The name is the id in capitals, which is how subtitles such as LIBRARY come about.
 */
const server = (id: string, state: WorkspaceServer['state'] = 'online') =>
  ({ id, name: id.toUpperCase(), state }) as WorkspaceServer;

const write = ({ serverId, agentId, name }: RecentAgent) => `${serverId}/${agentId} ${name}`;

beforeEach(() => useCurrentRecentAgents.setState({ recents: [] }));

test('an opened agent comes first, once, and pushes the oldest out', () => {
  const recents = Array.from({ length: 8 }, (_, index) => recent(`studio/a${index}`));
  // The agent is already among the eight, so it only moves to the front and nothing falls out.
  const again = withOpenedAgent(recents, agent('studio/a3'));
  expect(again.map(({ agentId }) => agentId).join(' ')).toBe('a3 a0 a1 a2 a4 a5 a6 a7');
  // The same id on another server is another agent: that makes nine, and a7 is cut off.
  const other = withOpenedAgent(recents, agent('library/a3'));
  expect(other.map(({ agentId }) => agentId).join(' ')).toBe('a3 a0 a1 a2 a3 a4 a5 a6');
});

test('agents stay while their server is away, and go when it no longer has them', () => {
  const recents = ['studio/gone', 'studio/mira Old', 'studio/hidden', 'attic/otto', 'left/ada'];
  // gone is missing from an online server, hidden is hidden, and left is no known server, so all
  // three go. otto stays although attic does not list it, because attic is still connecting. mira
  // takes the new name.
  const current = currentRecentAgents(recents.map(recent), {
    servers: [server('studio'), server('attic', 'connecting')],
    agents: [agent('studio/mira New'), agent('studio/hidden'), agent('attic/mira')],
    hiddenIds: new Map([['studio', ['hidden']]]),
  });
  expect(current.map(write)).toEqual(['studio/mira New', 'attic/otto otto']);
});

test('of two agents with one id only the one opened last is offered, and its chat opens', async () => {
  const recents = ['library/nobody  ', 'library/mira', 'studio/mira', 'studio/ada'].map(recent);
  // nobody has a blank name and the mira of studio comes after the one of library, so mira and ada
  // fill the two places for chats.
  const items = quickActionItems({
    recents,
    servers: [server('studio'), server('library')],
    activeServerId: 'studio',
    t: currentText().t,
  });
  expect(items.map(({ id, subtitle }) => [id, subtitle])).toEqual([
    ['chat:mira', 'LIBRARY'],
    ['chat:ada', 'STUDIO'],
    ['routines:studio', 'STUDIO'],
    ['search', 'STUDIO'],
  ]);

  // The tap that starts the app finds what the last start has saved.
  await saveRecentAgents(recentAgentsKey(API, 'ada'), JSON.stringify(recents));
  const tap = { type: 'chat', agentId: 'mira' } as const;
  // Both servers have a mira; library's comes first in the saved list, so the tap goes there, as
  // the menu showed.
  expect(withRecentServer(tap, API, 'ada')).toEqual({ ...tap, serverId: 'library' });
  // Nothing is saved for ben, so serverId is undefined, which toEqual treats like a missing field.
  expect(withRecentServer(tap, API, 'ben')).toEqual(tap);
});

test('the account finds its agents again, but another one that signs in leaves none', async () => {
  const key = recentAgentsKey(API, 'ada');
  await saveRecentAgents(key, JSON.stringify([recent('studio/mira')]));
  // The owner's own return must keep the entry; saveRecentAgents has noted its key for this. Only
  // the call for ben below removes it.
  deleteEntriesOfOthers(API, 'ada');
  expect(readRecentAgents(key)).toHaveLength(1);
  deleteEntriesOfOthers(API, 'ben');
  expect(readRecentAgents(key)).toEqual([]);
});

// In turn: nothing stored, empty text, broken JSON, an object instead of a list, and a list whose
// entries are null or have a number as agentId.
test.each([null, '', '{', '{"0":1}', '[null,{"serverId":"a","agentId":1,"name":"b"}]'])(
  'damaged entries are left out: %s',
  (text) => expect(decodeRecentAgents(text)).toEqual([]),
);
