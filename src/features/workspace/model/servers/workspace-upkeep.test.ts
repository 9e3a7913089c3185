import { expect, test, vi } from 'vitest';
import { setAppState } from '#/platform/app-state.web';
import {
  conversationPage,
  message,
  online,
  scriptedWorkspace,
} from '../../testing/scripted-workspace';
import { startWorkspaceUpkeep } from './workspace-upkeep';

test('back in the app, the user sees what has come to the open chat, also over the old link', async () => {
  const texts = ['first'];
  const workspace = scriptedWorkspace([online('own')], () =>
    conversationPage(
      'mira',
      texts.length,
      texts.map((text) => message(text)),
    ),
  );
  const stop = startWorkspaceUpkeep({
    account: workspace,
    userId: 'ada',
    manager: { setForeground() {}, setSelected() {} },
    hosts: { setActive() {} },
    channelStore: { setActive() {}, retainServers() {} },
    focusUse: { setTarget() {}, dispose() {} },
    loadConversation: workspace.actions.loadConversation,
  });
  const chat = workspace.actions.conversationStore('own');
  const close = chat.subscribe('mira', () => {});
  await workspace.actions.loadConversation('mira', 'own');

  setAppState('background');
  texts.push('second');
  setAppState('active');
  await vi.waitFor(() => expect(chat.get('mira')?.messages).toHaveLength(2));
  close();
  stop();
});
