/*
 * Checks how the agents and channels of a server become one list of chats, with and without a
 * layout, and how that list is then pinned, filtered and kept stable. The cases share a few
 * records, which differ in date, assignment and place, so that the expected ids show which rule
 * put each chat where it is. Collapsing is tested on the sidebar items themselves, since the list
 * of chats leaves the headings out.
 */
import { expect, test } from 'vitest';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { SidebarLayoutSnapshot } from '#/contracts/conversation/sidebar-layout';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import {
  filterHomeChats,
  type HomeChatsInput,
  homeChatKey,
  homeChats,
  storyChats,
} from './home-chats';
import { mobileSidebarItems } from './sidebar-items';

const agent = (id: string) => ({ id, serverId: 'studio', name: id }) as WorkspaceAgent;
const channel = (id: string, createdAt: string, members: Partial<ChannelSummary> = {}) =>
  ({ id, createdAt, lastMessage: null, unreadCount: 0, ...members }) as ChannelSummary;

const [ada, ben, cem] = [agent('ada'), agent('ben'), agent('cem')];
const old = channel('old', '2026-01-01T00:00:00Z');
const fresh = channel('fresh', '2026-02-01T00:00:00Z');
/**
 * A date that can't be parsed counts as 0, which puts this channel behind the dated ones.
 */
const undated = channel('undated', 'some day');

/**
 * Sorting by agentOrder gives cem, fresh, ada, then undated, old and ben, which have no place and
 * keep their given order. Grouping puts cem, ada and undated under "unassigned", cem because its
 * section is unknown; fresh and ben go to "work", and old vanishes with the nameless section.
 */
const layout: SidebarLayoutSnapshot = {
  revision: 1,
  sections: [
    { id: 'work', name: 'Work' },
    { id: 'nameless', name: '' },
  ],
  order: ['people', 'unassigned', 'work', 'nameless'],
  agentAssignments: { ben: 'work', fresh: 'work', cem: 'gone', old: 'nameless' },
  agentOrder: ['cem', 'fresh', 'ada'],
};

const keysOf = (input: Partial<HomeChatsInput>) =>
  homeChats({
    serverId: 'studio',
    layout: null,
    agents: [ada, ben, cem],
    channels: [undated, old, fresh],
    waitingAgentIds: new Set(),
    ...input,
  }).map(({ id }) => id);

// The waiting id "gone" belongs to no agent and adds nothing. With a layout, cem precedes ada
// because of agentOrder, whatever the order of the set.
test.each<[string, Partial<HomeChatsInput>, string[]]>([
  ['new channels, then agents', {}, ['fresh', 'old', 'undated', 'ada', 'ben', 'cem']],
  [
    'who waits, once and first',
    { waitingAgentIds: new Set(['cem', 'gone']) },
    ['cem', 'fresh', 'old', 'undated', 'ada', 'ben'],
  ],
  [
    'the order of the server, without its nameless sections',
    { layout },
    ['cem', 'ada', 'undated', 'fresh', 'ben'],
  ],
  [
    'who waits, in the order of the server',
    { layout, waitingAgentIds: new Set(['ada', 'cem']) },
    ['cem', 'ada', 'undated', 'fresh', 'ben'],
  ],
])('the list holds %s', (_, input, expected) => {
  expect(keysOf(input)).toEqual(expected);
});

test('a section without chats keeps its heading, and a collapsed one loses its chats', () => {
  // The heading still says that it isn't empty, as ben is inside though hidden. The unassigned
  // section has no chats and gets no heading.
  const items = mobileSidebarItems(layout, [ben], [], new Set(['work']), (key) => key);
  expect(items).toEqual([{ kind: 'section', id: 'work', name: 'Work', empty: false }]);
  expect(mobileSidebarItems(layout, [], [], new Set(), (key) => key)).toEqual([
    { kind: 'section', id: 'work', name: 'Work', empty: true },
  ]);
});

test('an agent and a channel of one id are pinned, kept and told apart', () => {
  const twin = channel('ada', '2026-01-01T00:00:00Z', { unreadCount: 1 });
  const input = { serverId: 'studio', layout: null, waitingAgentIds: new Set<string>() };
  const chats = homeChats({ ...input, agents: [ada, ben], channels: [twin] });
  expect(storyChats(chats, [], ['ada']).map(homeChatKey)).toEqual(['channel:ada']);
  // An unknown pin is skipped, which leaves none; three chats fit among the first eight, so all
  // come back.
  expect(storyChats(chats, ['hidden'], []), 'the first ones while no pin is in the list').toEqual(
    chats,
  );
  expect(filterHomeChats(chats, 'unread', new Set(['ben'])).map(homeChatKey)).toEqual([
    'channel:ada',
    'agent:ben',
  ]);
  // No row is drawn again for what has changed in another one.
  const later = homeChats({ ...input, agents: [ada, agent('ben')], channels: [twin] });
  // Entries are kept by the identity of their record: the new ben has the same content but is
  // another object.
  expect(later.map((chat, index) => chat === chats[index])).toEqual([true, true, false]);
});
