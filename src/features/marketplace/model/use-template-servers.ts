import { useState } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';

/** The servers that can get a shared agent, and the one that would. */
export function useTemplateServers() {
  const listed = useMobileWorkspaceSelector(
    useShallow(({ servers }) => servers.filter(({ role }) => canAdministerServer(role))),
  );
  const ready = useMobileWorkspaceSelector(
    useShallow(({ servers, canInstallAgentTemplate }) =>
      servers
        .filter(
          (server) =>
            canAdministerServer(server.role) &&
            showsOnline(server) &&
            canInstallAgentTemplate(server.id),
        )
        .map(({ id }) => id),
    ),
  );
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // A link may start the app: another server that is there sooner must not get the agent for that.
  const isActiveDue = useServerPresence(activeId) === 'connecting';
  const withAgents = useServersWithAgents();
  const [pickedId, pick] = useState<string | null>(null);
  const mayTakeActive =
    ready.includes(activeId) || (isActiveDue && listed.some(({ id }) => id === activeId));
  const shownId = pickedId ?? (mayTakeActive ? activeId : (ready[0] ?? null));
  return {
    listed,
    /** The ids of those that can take it now. */
    ready,
    shownId,
    /** Null also until its agents are known: else none could be told from the new one. */
    targetId:
      shownId !== null && ready.includes(shownId) && withAgents.has(shownId) ? shownId : null,
    pick,
  };
}
