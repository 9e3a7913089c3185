import { expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';
import {
  conversationPage,
  message,
  online,
  scriptedWorkspace,
} from '../../testing/scripted-workspace';
import { backgroundHooks, startWorkspaceUpkeep } from './workspace-upkeep';

/** The upkeep of a workspace, with what its links were told. */
function start(workspace = scriptedWorkspace([online('own')], () => ({}))) {
  const links: string[] = [];
  const stop = startWorkspaceUpkeep({
    account: workspace,
    userId: 'ada',
    manager: {
      // A rest that began less than a second ago reads 'rest', an older one 'rest since long ago'.
      setForeground: (isForeground, agoMs = 0) =>
        links.push(isForeground ? 'work' : agoMs < 1000 ? 'rest' : 'rest since long ago'),
      setSelected() {},
    },
    hosts: { setActive() {}, refresh: async () => {} },
    channelStore: { setActive() {}, retainServers() {} },
    focusUse: { setTarget() {}, dispose() {} },
    loadConversation: workspace.actions.loadConversation,
  });
  return { links, stop };
}

test('links rest once servers have heard that the user leaves, and wake at the return', async () => {
  const { links, stop } = start();
  // What the links were told at the start is left out.
  links.length = 0;
  let haveSaid = () => {};
  // Its promise stays open until `haveSaid` is called, and holds the rest back that long.
  const silence = backgroundHooks.add(
    () =>
      new Promise<void>((resolve) => {
        haveSaid = resolve;
      }),
  );
  setAppState('background');
  await Promise.resolve();
  expect(links).toEqual([]);
  haveSaid();
  await vi.waitFor(() => expect(links).toEqual(['rest']));
  setAppState('active');
  expect(links).toEqual(['rest', 'work']);

  setAppState('background');
  // The hook is pending again, so no rest was reported yet. The return has to report it first, 200
  // seconds late, and then let the links work.
  vi.setSystemTime(Date.now() + 200_000);
  setAppState('active');
  vi.useRealTimers();
  const afterAll = ['rest since long ago', 'work'];
  expect(links.slice(2), 'the phone has stopped the app at once').toEqual(afterAll);
  // The hooks are shared by the module: one left behind would hold back later tests.
  silence();
  stop();
});

test('back in the app, the user sees what has come to the open chat, also over the old link', async () => {
  const texts = ['first'];
  const workspace = scriptedWorkspace([online('own')], () =>
    conversationPage(
      'mira',
      texts.length,
      texts.map((text) => message(text)),
    ),
  );
  const { stop } = start(workspace);
  const chat = workspace.actions.conversationStore('own');
  const close = chat.subscribe('mira', () => {});
  await workspace.actions.loadConversation('mira', 'own');

  setAppState('background');
  // The scripted answer reads `texts` at each request, so the second message shows up only if the
  // return loads the chat again.
  texts.push('second');
  setAppState('active');
  await vi.waitFor(() => expect(chat.get('mira')?.messages).toHaveLength(2));
  close();
  stop();
});

test('a chat that opens while the app turns to another server is shown all the same', async () => {
  const workspace = scriptedWorkspace([online('own'), online('other')], () =>
    conversationPage('mira', 1, [message('first')]),
  );
  const { stop } = start(workspace);
  const chat = workspace.actions.conversationStore('own');
  const close = chat.subscribe('mira', () => {});
  // Not awaited, so that the switch to the other server falls into the middle of this load.
  const opening = workspace.actions.loadConversation('mira', 'own');
  workspace.leaveConversations();
  workspace.held.setState({ activeServerId: 'other' });
  await opening;
  // The end of `opening` is not taken as proof: the store itself has to call the chat up to date.
  await vi.waitFor(() => expect(chat.isUpToDate('mira')).toBe(true));
  close();
  stop();
});
