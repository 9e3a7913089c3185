/*
 * Plays server events into a scripted workspace and checks what they leave in the chat store, the
 * live state, the held server records and the query cache. A route handler gives the server's
 * answers, `tell` delivers an event and `sent` lists the requests, so a test decides the order of
 * asking, telling and answering. Several cases turn on that order: an answer older than an event,
 * an event older than the chat, a read begun before the turn ended. Many tests start from
 * `openChat`, which has loaded Mira's chat at revision 3.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { TeamPresenceMember } from '#/contracts/hosts/team-realtime-events';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { prompt, resolved, runtimeSnapshot, TURN, takeover } from '../../testing/sample-live-state';
import {
  conversationPage,
  message,
  online,
  scriptedWorkspace,
} from '../../testing/scripted-workspace';
import { queryKeys } from '../query-keys';

// Frames become timers of 1 ms. The handle from setTimeout is what the other stub passes to
// clearTimeout, so the two have to be replaced together.
beforeEach(() => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 1));
  vi.stubGlobal('cancelAnimationFrame', clearTimeout);
});

/** A chat with Mira at the server's revision, and what the server has sent of its read marks. */
async function openChat() {
  // The handler looks at this when a page is asked for, so `goOn` changes the server without
  // telling the phone: after one call the next page has revision 4 and message m4.
  let revision = 3;
  const workspace = scriptedWorkspace([online('studio')], (route) =>
    route.includes('conversation-page')
      ? conversationPage('mira', revision, [message(`m${revision}`)])
      : {},
  );
  await workspace.actions.loadConversation('mira', 'studio');
  const chat = workspace.actions.conversationStore('studio');
  // Counts the load in `openChat` too, so a test starts at 1.
  const pagesRead = () => workspace.sent.filter((request) => request.includes('-page')).length;
  return { ...workspace, chat, pagesRead, goOn: () => (revision += 1) };
}

/**
 * For checks that nothing happened, where there is no result to wait for; 5 ms outlast the 1 ms
 * frames.
 */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 5));
const completed = { type: 'turn-completed', ...TURN } as const;

test('a chat is read again at once for whoever looks at it, and else when it is opened', async () => {
  const { tell, chat, pagesRead, goOn, actions } = await openChat();
  goOn();
  tell('studio', completed);
  await aMoment();
  // Nobody has subscribed yet: the count stays at the first load, and the chat is merely marked as
  // out of date.
  expect([pagesRead(), chat.isUpToDate('mira')]).toEqual([1, false]);
  await actions.loadConversation('mira', 'studio');

  chat.subscribe('mira', () => {});
  goOn();
  tell('studio', completed);
  await vi.waitFor(() => expect(chat.get('mira')?.revision).toBe(5));
  // One read by `openChat`, one by the load above, one by the event. A page that still named the
  // finished turn would have caused a fourth.
  expect(pagesRead()).toBe(3);
});

test('an agent that finishes while its chat is opened does not seem to work on', async () => {
  // The server's two answers in order: the first still names turn t1 as active, the second is from
  // after its end. Both have revision 1, so the revision cannot tell them apart.
  const answers = ['t1', null].map((turnId) =>
    conversationPage('mira', 1, [message('m1')], turnId),
  );
  const { actions, tell } = scriptedWorkspace([online('studio')], (route) =>
    route.includes('conversation-page') ? answers.shift() : {},
  );
  const chat = actions.conversationStore('studio');
  chat.subscribe('mira', () => {});
  // Not awaited yet, so that the end of the turn is told while the first page is still on its way.
  const opening = actions.loadConversation('mira', 'studio');
  tell('studio', completed);
  await opening;
  await vi.waitFor(() => expect(chat.get('mira')?.activeTurnId).toBeNull());
});

test('what an agent asked for goes when its turn is over', () => {
  const { tell, liveState } = scriptedWorkspace([online('studio')], () => ({}));
  tell('studio', { type: 'browser-takeover-requested', request: takeover() });
  const takeovers = () => liveState.get().personalAttentionByServer.get('studio')?.takeovers;
  expect(takeovers()).toHaveLength(1);
  tell('studio', completed);
  // An empty list, not undefined: the server keeps its entry when its last request goes.
  expect(takeovers()).toEqual([]);
});

test('a server that was started anew is believed, though it counts from the beginning', async () => {
  const { tell, chat, liveState } = await openChat();
  tell('studio', { type: 'turn-started', ...TURN });
  // Without this the chat would still count as holding revision 3, and the snapshot of revision 1
  // below would be dropped as old news.
  chat.markStale();
  const idle = { agentId: 'mira', threadId: 'main', activeTurnId: null, revision: 1, messages: [] };
  tell('studio', { type: 'conversation', snapshot: idle });
  expect(liveState.get().activityByServer.get('studio')?.size).toBe(0);
});

test('an answer takes nothing back that the server has told since it was asked', async () => {
  let answerAll = () => {};
  // The executor runs at once, so `answerAll` is the real resolver before anything can call it.
  const asked = new Promise<void>((resolve) => {
    answerAll = resolve;
  });
  const support = {
    appVersion: '1.0.0',
    protocol: { minimum: 3, maximum: 9 },
    capabilities: ['agent-hidden-v1', 'browser-view', 'browser-control'],
  };
  const { tell, links, held, liveState, sent } = scriptedWorkspace(
    [online('studio')],
    async (route) => {
      // Answered without waiting, so that the load gets on to the requests that are held back
      // below.
      if (route === TEAM_API_ROUTES.compatibility) return support;
      await asked;
      if (route === '/v1/agent-hidden') return { agents: [] };
      return route === '/v1/agents' || route === '/v1/browser/tabs' ? [] : {};
    },
  );
  const { signal } = new AbortController();
  const loading = links.load('studio', { signal, isCurrent: () => true, stage: 'connection' });
  // The events must fall between the requests and their answers; once this request is out, the
  // load is waiting for `asked`.
  await vi.waitFor(() => expect(sent).toContain('studio GET /v1/browser/tabs'));
  const tab = { id: 'tea', title: 'Tea', url: 'https://tea.example' };
  tell('studio', { type: 'browser-changed', tabs: [tab], activeTabId: 'tea' } as AgentEvent);
  tell('studio', { type: 'agents-changed', agents: [{ id: 'bruno', preview: '' }] } as AgentEvent);
  tell('studio', { type: 'hidden-agents-changed', agents: [{ agentId: 'bruno' }] });
  answerAll();
  await loading;
  // The late answers were all empty: no agents, none hidden, no tabs. What the events told in the
  // meantime has to outlive them.
  expect(held.getState().agents.map(({ id }) => id)).toEqual(['bruno']);
  expect(held.getState().hostHiddenByServer.get('studio')).toEqual(['bruno']);
  expect(liveState.get().browserTabs.get('studio')?.tabs).toHaveLength(1);
});

// Each row gives the end of the name, the revision held at last, and whether the user changes the
// layout during the load. The event tells 9 and the load answers 2: without a change 2 replaces 9,
// with one the action's 10 stays.
test.each([
  ['was restored from a backup are believed', 2, false],
  ['answers late are older than what the user has changed meanwhile', 10, true],
])('the sections of a server that %s', async (_, expected, isChanged) => {
  const layout = (revision: number) => ({
    ...{ revision, sections: [], order: ['people', 'unassigned'] },
    ...{ agentAssignments: {}, agentOrder: [] },
  });
  const support = {
    appVersion: '1.0.0',
    protocol: { minimum: 3, maximum: 9 },
    capabilities: ['sidebar-layout'],
  };
  const { tell, links, held, actions } = scriptedWorkspace([online('studio')], async (route) => {
    if (route === TEAM_API_ROUTES.compatibility) return support;
    if (route === TEAM_API_ROUTES.sidebarLayout.actions) return layout(10);
    if (route === TEAM_API_ROUTES.sidebarLayout.state) {
      const change = { type: 'create', name: 'Tea' } as const;
      // Awaited before the older layout is returned, so the answer with 10 is there first and the
      // 2 arrives late.
      if (isChanged) await actions.mutateSidebarLayout('studio', change);
      return layout(2);
    }
    return route === '/v1/agents' ? [] : {};
  });
  tell('studio', { type: 'sidebar-layout-changed', layout: layout(9) });
  const { signal } = new AbortController();
  await links.load('studio', { signal, isCurrent: () => true, stage: 'connection' });
  expect(held.getState().sidebarByServer.get('studio')?.layout?.revision).toBe(expected);
});

test('news that the phone has already changes nothing', async () => {
  const { tell, chat, pagesRead, liveState } = await openChat();
  chat.subscribe('mira', () => {});
  tell('studio', { type: 'turn-started', ...TURN });
  const { activityByServer } = liveState.get();
  // One revision behind the chat's 3, and without an active turn: if it were taken, the turn
  // started above would vanish.
  const old = { agentId: 'mira', threadId: 'main', activeTurnId: null, revision: 2, messages: [] };
  tell('studio', { type: 'conversation', snapshot: old });
  tell('studio', { type: 'conversation-invalidated', agentId: 'mira', revision: 3 });
  await aMoment();
  expect(pagesRead()).toBe(1);
  // Compares identity, not content. The invalidation is not stopped by the revision check on
  // activity, so an update without a change has to give back the same map.
  expect(liveState.get().activityByServer).toBe(activityByServer);
});

test('nothing is taken from a server that the user has left', async () => {
  const { tell, actions, liveState } = await openChat();
  await actions.leaveServer('studio');
  tell('studio', { type: 'turn-started', ...TURN });
  tell('studio', { type: 'prompt', ...TURN, requestId: 'p1', questions: [] });
  // Looks through every map of the live state: leaving must have emptied them, and the two late
  // events must not fill them again.
  expect(Object.values(liveState.get()).filter((map) => map.size > 0)).toEqual([]);
});

test('an agent that its server has deleted takes its chat and its marks along', async () => {
  const { tell, chat, liveState } = await openChat();
  liveState.update('unreadAgentIds', () => new Map([['studio', ['mira', 'bruno']]]));
  tell('studio', { type: 'agents-changed', agents: [] });
  expect(chat.get('mira')).toBeUndefined();
  // The empty list names neither agent, yet Bruno's mark stays: Mira is the one whose chat was
  // loaded here.
  expect(liveState.get().unreadAgentIds.get('studio')).toEqual(['bruno']);
});

test('a server is asked what waits there whenever it may be more than it has told', async () => {
  const { tell, manager, sent } = await openChat();
  const ask = vi.spyOn(manager, 'requestRuntimeSnapshot');
  const listed = (...ids: string[]) =>
    ({ type: 'agents-changed', agents: ids.map((id) => ({ id, preview: '' })) }) as AgentEvent;
  // Mira is known from opening the chat, so this list brings nobody new.
  tell('studio', listed('mira'));
  expect(ask).not.toHaveBeenCalled();
  tell('studio', listed('mira', 'bruno'));
  expect(ask, 'somebody has got access to Bruno').toHaveBeenCalledTimes(1);
  expect(sent).toContain('studio GET /v1/agents/conversation-reads');

  const pendingPrompts = [prompt('Which one?')];
  // The server says that it has named only some of its requests. The snapshot itself must not
  // cause another question.
  tell('studio', runtimeSnapshot({ attentionComplete: false, pendingPrompts }));
  // The open requests fall from one to none while the list is incomplete, so others may be waiting
  // unnamed.
  tell('studio', resolved('prompt', 'p1'));
  expect(ask, 'there is room for another request').toHaveBeenCalledTimes(2);
  // The same again with a complete list: nothing can be waiting unnamed, and the count stays at 2.
  tell('studio', runtimeSnapshot({ pendingPrompts }));
  tell('studio', resolved('prompt', 'p1'));
  expect(ask).toHaveBeenCalledTimes(2);
});

test('members are counted again when one joins, and not while they type', async () => {
  const { tell, held, context } = await openChat();
  const { queryClient, queryScope } = context;
  const key = queryKeys.serverMembers(queryScope, 'studio');
  const isStale = () => queryClient.getQueryState(key)?.isInvalidated;
  const member = (id: string, change: Partial<TeamPresenceMember> = {}): TeamPresenceMember => ({
    id,
    username: id,
    email: null,
    name: null,
    role: 'member',
    createdAt: '',
    disabled: false,
    online: true,
    typingAgentId: null,
    ...change,
  });
  const tellOf = (...members: TeamPresenceMember[]) => {
    // Fresh data clears the invalidated mark, so each call reports what its own event did.
    queryClient.setQueryData(key, []);
    tell('studio', { type: 'team-presence', snapshot: { serverId: null, updatedAt: '', members } });
    return [held.getState().memberCountByServer.get('studio'), isStale()];
  };
  // Ben is disabled and not counted, which leaves 1.
  expect(tellOf(member('ada'), member('ben', { disabled: true }))).toEqual([1, true]);
  // Ada's typing and Ben's new name both differ from the last event, but neither makes the member
  // list out of date.
  const ben = member('ben', { disabled: true, name: 'Ben' });
  expect(tellOf(member('ada', { typingAgentId: 'mira' }), ben)).toEqual([1, false]);
  // Ben is no longer disabled: the count goes from 1 to 2 and the list is read anew.
  expect(tellOf(member('ada'), member('ben'))).toEqual([2, true]);
});
