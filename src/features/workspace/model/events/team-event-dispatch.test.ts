import { beforeEach, expect, test, vi } from 'vitest';
import type { TeamPresenceMember } from '#/contracts/hosts/team-realtime-events';
import { conversationPage, message, online, scriptedWorkspace } from '../../scripted-workspace';
import { TURN } from '../live/live-examples';
import { queryKeys } from '../query-keys';

beforeEach(() => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 1));
  vi.stubGlobal('cancelAnimationFrame', clearTimeout);
});

/** A chat with Mira at the host's revision, and what the host has sent of its read marks. */
async function openChat() {
  let revision = 3;
  const workspace = scriptedWorkspace([online('studio')], (route) =>
    route.includes('conversation-page')
      ? conversationPage('mira', revision, [message(`m${revision}`)])
      : {},
  );
  await workspace.actions.loadConversation('mira', 'studio');
  const chat = workspace.actions.conversationStore('studio');
  const pagesRead = () => workspace.sent.filter((request) => request.includes('-page')).length;
  return { ...workspace, chat, pagesRead, goOn: () => (revision += 1) };
}

const aMoment = () => new Promise((resolve) => setTimeout(resolve, 5));
const completed = { type: 'turn-completed', ...TURN } as const;

test('a chat is read again at once for whoever looks at it, and else when it is opened', async () => {
  const { tell, chat, pagesRead, goOn, actions } = await openChat();
  goOn();
  tell('studio', completed);
  await aMoment();
  expect([pagesRead(), chat.isUpToDate('mira')]).toEqual([1, false]);
  await actions.loadConversation('mira', 'studio');

  chat.subscribe('mira', () => {});
  goOn();
  tell('studio', completed);
  await vi.waitFor(() => expect(chat.get('mira')?.revision).toBe(5));
  expect(pagesRead()).toBe(3);
});

test('news that the phone has already changes nothing', async () => {
  const { tell, chat, pagesRead, liveState } = await openChat();
  chat.subscribe('mira', () => {});
  tell('studio', { type: 'turn-started', ...TURN });
  const { activityByServer } = liveState.get();
  const old = { agentId: 'mira', threadId: 'main', activeTurnId: null, revision: 2, messages: [] };
  tell('studio', { type: 'conversation', snapshot: old });
  tell('studio', { type: 'conversation-invalidated', agentId: 'mira', revision: 3 });
  await aMoment();
  expect(pagesRead()).toBe(1);
  expect(liveState.get().activityByServer).toBe(activityByServer);
});

test('nothing is taken from a host that the user has left', async () => {
  const { tell, actions, liveState } = await openChat();
  await actions.leaveServer('studio');
  tell('studio', { type: 'turn-started', ...TURN });
  tell('studio', { type: 'prompt', ...TURN, requestId: 'p1', questions: [] });
  expect(Object.values(liveState.get()).filter((map) => map.size > 0)).toEqual([]);
});

test('an agent that its host has deleted takes its chat and its marks along', async () => {
  const { tell, chat, liveState } = await openChat();
  liveState.update('unreadAgentIds', () => new Map([['studio', ['mira', 'bruno']]]));
  tell('studio', { type: 'agents-changed', agents: [] });
  expect(chat.get('mira')).toBeUndefined();
  expect(liveState.get().unreadAgentIds.get('studio')).toEqual(['bruno']);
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
    queryClient.setQueryData(key, []);
    tell('studio', { type: 'team-presence', snapshot: { serverId: null, updatedAt: '', members } });
    return [held.getState().memberCountByServer.get('studio'), isStale()];
  };
  expect(tellOf(member('ada'), member('ben', { disabled: true }))).toEqual([1, true]);
  const ben = member('ben', { disabled: true, name: 'Ben' });
  expect(tellOf(member('ada', { typingAgentId: 'mira' }), ben)).toEqual([1, false]);
  expect(tellOf(member('ada'), member('ben'))).toEqual([2, true]);
});
