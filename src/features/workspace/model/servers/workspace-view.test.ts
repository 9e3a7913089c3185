/*
 * Drives one view maker over a scripted workspace with the servers `own` and `other`. The tests
 * change the held state or the preferences and ask for the view again, to see which agents show
 * and which lists keep their identity.
 */
import { expect, test } from 'vitest';
import { online, scriptedWorkspace } from '../../testing/scripted-workspace';
import { createWorkspaceView } from './workspace-view';

function openView() {
  const workspace = scriptedWorkspace([online('own'), online('other')], () => ({}));
  const viewOf = createWorkspaceView();
  // Reads the held state at each call, so a view asked for after a change sees it.
  const view = () => {
    const held = workspace.held.getState();
    return viewOf(held, held.servers);
  };
  return { ...workspace, view };
}

test('no agent shows before it is known which ones are hidden', () => {
  const { actions, preferences, held, view } = openView();
  expect(view().activeAgents).toEqual([]);
  preferences.load('own');
  expect(view().activeAgents.map(({ serverId }) => serverId)).toEqual(['own']);
  actions.hideAgent('mira', 'own');
  expect([view().activeAgents, view().hiddenAgents.length]).toEqual([[], 1]);
  held.setState({ activeServerId: null });
  expect(view().activeServer.id).toBe('unavailable');
});

test('what happens on another server changes nothing in view', () => {
  const { held, preferences, view } = openView();
  preferences.load('own');
  const before = view();
  // Only the agent of `other` becomes a new object, so `agents` differs while the lists filtered
  // for `own` hold the same items.
  held.setState(({ agents }) => ({
    agents: agents.map((agent) =>
      agent.serverId === 'other' ? { ...agent, preview: 'News' } : agent,
    ),
  }));
  const after = view();
  expect(after.agents).not.toBe(before.agents);
  expect(after.activeAgents).toBe(before.activeAgents);
  expect(after.hiddenAgents).toBe(before.hiddenAgents);
  expect(after.pinnedWorkflowIds).toBe(before.pinnedWorkflowIds);
});
