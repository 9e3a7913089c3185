/*
 * Renders nothing and works through effects. An opened chat puts its agent at the front of the
 * held list; a second effect cuts that list down to what can be opened now and passes it to the
 * shared store, to storage and to the menu. The held list itself stays uncut, so an agent that
 * drops out can come back while this component is mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { type OpenChat, useOpenedChat } from '#/features/workspace/model/open-chat';
import type {
  WorkspaceAgent,
  WorkspacePreferences,
  WorkspaceServer,
} from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { publishQuickActions } from '../model/quick-action-bridge';
import { quickActionItems } from '../model/quick-action-items';
import {
  currentRecentAgents,
  hiddenIdsOf,
  readRecentAgents,
  recentAgentsKey,
  saveRecentAgents,
  useCurrentRecentAgents,
  withOpenedAgent,
} from '../model/recent-agents';

export type QuickActionsSyncProps = {
  apiUrl: string;
  userId: string;
  servers: readonly WorkspaceServer[];
  /** False while the account's servers are being read. */
  serversReady: boolean;
  activeServerId: string | null;
  agents: readonly WorkspaceAgent[];
  preferences: ReadonlyMap<string, Pick<WorkspacePreferences, 'hidden'>>;
};

/** Keeps the account's recent agents, and the menu of the app's icon in step with them. Key it by the account. */
export function QuickActionsSync({
  apiUrl,
  userId,
  servers,
  serversReady,
  activeServerId,
  agents,
  preferences,
}: QuickActionsSyncProps) {
  const { t } = useText();
  const key = recentAgentsKey(apiUrl, userId);
  // Read in the first render only, so without a remount the agents of the previous account would
  // stay in the list.
  const [held, setHeld] = useState(() => readRecentAgents(key));
  const saved = useRef(JSON.stringify(held));

  // The opened chat that was dealt with last, compared by identity. It is set only once the agent
  // is found, so a chat whose agent is still unread is tried again after the next render.
  const taken = useRef<OpenChat>(null);
  const takeOpened = useLatestCallback(() => {
    const { chat: opened } = useOpenedChat.getState();
    if (opened === taken.current) return;
    const agent = agents.find(
      ({ id, serverId }) => id === opened?.agentId && serverId === opened.serverId,
    );
    if (!agent) return;
    taken.current = opened;
    // A hidden agent's chat counts as taken but does not enter the list.
    if (preferences.get(agent.serverId)?.hidden.includes(agent.id)) return;
    // A list that could not be read stays null, and the effect below then neither publishes nor
    // saves.
    setHeld((recents) => recents && withOpenedAgent(recents, agent));
  });
  // The agent may be read only after its chat was opened.
  useEffect(takeOpened);
  useEffect(() => useOpenedChat.subscribe(takeOpened), []);

  useEffect(() => {
    // With the servers still unread their agents would look gone, and the shortened list would be
    // saved over the full one.
    if (!held || !serversReady) return;
    const hiddenIds = hiddenIdsOf(preferences);
    const recents = currentRecentAgents(held, { servers, agents, hiddenIds });
    const text = JSON.stringify(recents);
    // Each run builds a new array, so the texts are compared to spare the store's subscribers an
    // update without a change.
    if (text !== JSON.stringify(useCurrentRecentAgents.getState().recents)) {
      useCurrentRecentAgents.setState({ recents });
    }
    if (text !== saved.current) {
      saved.current = text;
      void saveRecentAgents(key, text);
    }
    // Outside both checks, because the menu also depends on the servers, the active one and the
    // language.
    void publishQuickActions(quickActionItems({ recents, servers, activeServerId, t }));
  }, [held, serversReady, servers, agents, preferences, activeServerId, t, key]);

  // The next account must not meet the agents of this one.
  useEffect(
    () => () => {
      useOpenedChat.setState({ chat: null });
      useCurrentRecentAgents.setState({ recents: [] });
    },
    [],
  );
  return null;
}
