import { useState } from 'react';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { haptics } from '#/shared/lib/haptics';
import { ChipTabs } from '#/ui/blocks/chip-tabs';
import { ServerLevels } from './server-levels';

export type NotificationMatrixProps = {
  /** The server to begin with, unless that is the active one. */
  initialServerId: string;
  /** The agent of that server which the user has come for. */
  highlightAgentId: string | null;
};

/** What the user hears of each server and of its agents. */
export function NotificationMatrix({ initialServerId, highlightAgentId }: NotificationMatrixProps) {
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const [chosenId, setChosenId] = useState(initialServerId);
  const shown =
    servers.find(({ id }) => id === chosenId) ??
    servers.find(({ id }) => id === activeId) ??
    servers[0];
  if (!shown) return null;
  return (
    <>
      {servers.length > 1 && (
        <ChipTabs
          items={servers.map(({ id, name }) => ({ key: id, label: name }))}
          value={shown.id}
          onChange={(id) => {
            if (id === shown.id) return;
            haptics.selection();
            setChosenId(id);
          }}
        />
      )}
      <ServerLevels
        key={shown.id}
        serverId={shown.id}
        highlightAgentId={shown.id === initialServerId ? highlightAgentId : null}
      />
    </>
  );
}
