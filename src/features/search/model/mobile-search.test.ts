import { describe, expect, test } from 'vitest';
import type { RoutineCalendarRoutine } from '#/contracts/automation/routines';
import type { ChannelSummary } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { SKIPPED_SETUP_START } from '#/features/workspace/model/agent-start-prompts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { mobileSearchSources, mobileSearchView } from './mobile-search';
import type { MobileSearchInput, MobileSearchView } from './search-types';

const agent = (id: string, change: Partial<WorkspaceAgent> = {}): WorkspaceAgent => ({
  id,
  serverId: 'studio',
  name: id,
  title: '',
  description: '',
  preview: '',
  updatedAt: null,
  avatarUrl: null,
  avatarSeed: id,
  avatarHue: null,
  ...change,
});

const channel = (id: string, title = ''): ChannelSummary => ({
  id,
  name: id,
  title,
  instructions: '',
  members: [],
  leadAgentId: null,
  archived: false,
  revision: 1,
  createdAt: '',
  unreadCount: 0,
  activeTasks: 0,
  lastMessage: null,
});

const routine = (id: string, owner: RoutineCalendarRoutine['owner']): RoutineCalendarRoutine => ({
  id,
  name: id,
  owner,
  active: true,
  timezone: 'UTC',
  schedule: { kind: 'daily', time: '09:00' },
});

const hit = (agentId: string, id: string, change: Partial<ConversationMessage> = {}) => ({
  agentId,
  message: {
    id,
    text: 'Some **tea**',
    createdAt: '',
    author: 'assistant',
    status: 'completed',
    ...change,
  } satisfies ConversationMessage,
});

const file = (agentId: string) => ({
  agentId,
  messageId: 'm1',
  createdAt: '',
  attachment: { id: 'f1', name: 'tea.pdf' } as never,
});

const base: MobileSearchInput = {
  query: '',
  filter: 'all',
  reader: { memberId: 'me', accountUserId: 'ada' },
  agents: [
    agent('Ada', { title: 'Tea  Expert' }),
    agent('Bo', { preview: 'More tea?' }),
    agent('Cy'),
  ],
  channels: [channel('Garden', 'Green tea'), channel('Office')],
  settings: [{ id: 'about', title: 'About tea', detail: 'Settings' }],
  routines: { status: 'idle', items: [] },
  messages: { status: 'idle' },
  files: { status: 'idle' },
};

const search = (input: Partial<MobileSearchInput>) => mobileSearchView({ ...base, ...input });

const idsOf = ({ sections }: MobileSearchView) =>
  sections.flatMap(({ results }) => results.map(({ id }) => id));

const found = (...items: ReturnType<typeof hit>[]) => ({
  status: 'ready' as const,
  items,
  hasMore: false,
});

test.each([
  ['all', 'tea', 'messages files routines'],
  ['all', '  ', ''],
  ['messages', 'tea', 'messages'],
  ['messages', '', ''],
  ['files', '', 'files'],
  ['routines', '', 'routines'],
  ['agents', 'tea', ''],
] as const)('the filter "%s" with "%s" reads: %s', (filter, query, expected) => {
  const sources = Object.entries(mobileSearchSources(filter, query));
  expect(sources.flatMap(([name, needed]) => (needed ? [name] : [])).join(' ')).toBe(expected);
});

describe('what the phone has itself', () => {
  test('is there before anything is typed', () => {
    const view = search({});
    expect(idsOf(view)).toEqual([
      'agent:Ada',
      'agent:Bo',
      'agent:Cy',
      'channel:Garden',
      'channel:Office',
    ]);
    expect(view.state).toBe('results');
    expect(search({ agents: [], channels: [] }).state).toBe('empty');
  });

  test('is found by any of its texts, whatever its capitals and blanks', () => {
    expect(idsOf(search({ query: ' TEA ' }))).toEqual([
      'agent:Ada',
      'agent:Bo',
      'channel:Garden',
      'setting:about',
    ]);
    expect(idsOf(search({ query: 'tea expert' }))).toEqual(['agent:Ada']);
    // The end of one text and the beginning of the next are no match.
    expect(search({ query: 'ada tea' }).state).toBe('empty');
  });

  test('is cut to three of a kind among all others', () => {
    const agents = ['a1', 'a2', 'a3', 'a4'].map((id) => agent(id));
    const [section] = search({ query: 'a', agents, channels: [] }).sections;
    expect([section?.results.length, section?.more]).toEqual([3, true]);
    const [three] = search({ query: 'a', agents: agents.slice(1), channels: [] }).sections;
    expect([three?.results.length, three?.more]).toEqual([3, false]);
    const [alone] = search({ query: 'a', agents, filter: 'agents' }).sections;
    expect([alone?.results.length, alone?.more]).toEqual([4, false]);
  });

  test('leads to the same objects while it stays the same', () => {
    const messages = found(hit('Ada', 'm1'));
    const resultsFor = (query: string) =>
      search({ query, messages }).sections.flatMap(({ results }) => results);
    const before = new Set(resultsFor('te'));
    expect(resultsFor('tea').filter((result) => !before.has(result))).toEqual([]);
  });
});

test('a routine is found by its name or its owner, if the user sees that one', () => {
  const items = [
    routine('Brew', { kind: 'agent', agentId: 'Ada' }),
    routine('Water', { kind: 'channel', channelId: 'Garden' }),
    routine('Garden watch', { kind: 'agent', agentId: 'hidden' }),
  ];
  const view = (query: string) =>
    idsOf(search({ query, filter: 'routines', routines: { status: 'ready', items } }));
  expect(view('')).toEqual(['routine:Brew', 'routine:Water']);
  expect(view('garden')).toEqual(['routine:Water']);
});

describe('messages that the server has found', () => {
  const inMessages = (messages: MobileSearchInput['messages'], change = {}) =>
    search({ query: 'tea', filter: 'messages', messages, ...change });

  test('are left out where the user never sees them', () => {
    const view = inMessages(
      found(
        hit('Ada', 'm1'),
        hit('hidden', 'm2'),
        hit('Ada', 'm3', { itemType: 'commentary' }),
        hit('Ada', 'm4', { author: 'user', text: SKIPPED_SETUP_START }),
        hit('Ada', 'm5', { text: ' ' }),
      ),
    );
    expect(view.sections).toMatchObject([
      { results: [{ id: 'message:Ada:m1', text: 'Some tea' }] },
    ]);
  });

  test('count once where two pages hold the same one', () => {
    const view = inMessages(found(hit('Ada', 'm1'), hit('Ada', 'm2'), hit('Ada', 'm2')));
    expect(idsOf(view)).toEqual(['message:Ada:m1', 'message:Ada:m2']);
  });

  const byMember = (id: string) =>
    hit('Ada', id, { author: 'user', senderMember: { id, name: 'Eve' } });

  test.each([
    ['the agent', hit('Ada', 'm'), {}, 'agent'],
    ['nobody by name', hit('Ada', 'm', { author: 'user' }), {}, 'you'],
    ['the reader as a member', byMember('me'), {}, 'you'],
    ['the reader on their own computer', byMember('local-user:ada'), {}, 'you'],
    ['another member', byMember('eve'), {}, { member: 'Eve' }],
    ['somebody, where the reader is unknown', byMember('eve'), { memberId: null }, 'you'],
  ])('tell who wrote them: %s', (_, message, reader, from) => {
    const view = inMessages(found(message), { reader: { ...base.reader, ...reader } });
    expect(view.sections[0]?.results[0]).toMatchObject({ from });
  });

  test.each([
    [1, { state: 'loading', readOn: { messages: true }, canLoadMore: false }],
    [2, { state: 'loading', readOn: { messages: true }, canLoadMore: false }],
    [3, { state: 'results', readOn: { messages: false }, canLoadMore: true, sections: [] }],
  ])('are read on by themselves while %i pages show none', (pages, view) => {
    const messages = { ...found(hit('hidden', 'm1')), hasMore: true, pages };
    expect(inMessages(messages)).toMatchObject(view);
  });

  test('say among all others that there are more', () => {
    const messages = { ...found(hit('Ada', 'm1')), hasMore: true };
    const { sections, canLoadMore } = search({ query: 'zz', messages });
    expect(sections).toMatchObject([{ key: 'messages', more: true }]);
    expect(canLoadMore).toBe(false);
  });

  test('wait for a word', () => {
    expect(search({ filter: 'messages' }).state).toBe('hint');
  });
});

test('files are listed for the agents that the user sees', () => {
  const files = { status: 'ready' as const, items: [file('Ada'), file('hidden')], hasMore: true };
  const view = search({ filter: 'files', files });
  expect(idsOf(view)).toEqual(['file:Ada:m1:f1']);
  expect(view.canLoadMore).toBe(true);
});

test.each<[string, Partial<MobileSearchInput>, Partial<MobileSearchView>]>([
  ['hides no result', { query: 'ada' }, { state: 'results', failed: true }],
  ['is all there is', { query: 'nothing' }, { state: 'error', failed: true }],
  [
    'of one source waits for the others',
    { query: 'nothing', routines: { status: 'loading', items: [] } },
    { state: 'loading', failed: true },
  ],
  [
    'is not told where the source is not shown',
    { query: 'zz', filter: 'agents' },
    { state: 'empty', failed: false },
  ],
])('a failure %s', (_, input, view) => {
  const messages = { status: 'error' as const, items: [], hasMore: false };
  expect(search({ messages, ...input })).toMatchObject(view);
});
