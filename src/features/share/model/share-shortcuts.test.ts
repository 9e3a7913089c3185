/*
 * Publishes shortcuts for one of two agents that share an id, then reads a share that names only
 * that id, and checks which agent is preselected. Publishing must come first: it notes the
 * shortcut's server in account storage, and the expectations that follow rest on that note.
 */
import { expect, test, vi } from 'vitest';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { deleteAccountEntries } from '#/platform/account-storage';
import { readInboxShare } from './read-inbox-share';
import { preselectedTarget } from './share-flow';
import { buildAgentShortcutList, publishShareShortcuts } from './share-shortcuts';

vi.mock('#/native/dovik-share', () => ({
  dovikShareModule: {
    getPendingShare: async (id: string) => ({
      id,
      text: 'Hi',
      items: [],
      shortcutId: 'share-agent:mira',
    }),
    publishAgentShortcuts: async () => true,
  },
}));

const mira = (serverId: string) =>
  ({
    serverId,
    id: 'mira',
    name: 'Mira',
    avatarUrl: null,
    avatarSeed: 'mira',
    avatarHue: null,
  }) as WorkspaceAgent;

async function suggested(agents: readonly WorkspaceAgent[], activeServerId: string) {
  const share = await readInboxShare({ number: 1, id: 's1', agent: null });
  const { suggestedAgentId = null, suggestedServerId = null } = share ?? {};
  return preselectedTarget(suggestedAgentId, null, agents, activeServerId, suggestedServerId);
}

test('no namesake on another server takes the place of the agent that was picked', async () => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setImmediate(draw));
  const agents = [mira('studio'), mira('library')];
  const source = { activeServerId: 'studio', agents, hiddenIds: new Map(), recents: [] };
  // Only studio's mira gets into the list, so studio is the server that is noted.
  await publishShareShortcuts(buildAgentShortcutList(source), agents);

  // Its own server is slow, and the app has opened another one meanwhile.
  const others = agents.slice(1);
  // The library's mira has the same id, yet no target is better than the wrong one.
  expect(await suggested(others, 'library')).toEqual({ target: null, missingSuggestion: true });
  const target = { serverId: 'studio', agentId: 'mira' };
  expect(await suggested(agents, 'library')).toMatchObject({ target });

  // This takes the noted server away, so the bare id no longer counts as a missing suggestion.
  deleteAccountEntries();
  expect(await suggested(others, 'library')).toMatchObject({ missingSuggestion: false });
});
