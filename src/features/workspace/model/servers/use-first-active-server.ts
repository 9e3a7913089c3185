import { useState } from 'react';
import { useMobileWorkspaceSelector } from '../use-mobile-workspace';
import { UNAVAILABLE_SERVER } from './workspace-view';

/** The id of the server that was active when the screen opened. It stays, whatever server is chosen meanwhile. */
export function useFirstActiveServer(): string {
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const [firstId, setFirstId] = useState(activeId);
  // An address opened by itself may come before the first server.
  if (firstId === UNAVAILABLE_SERVER.id && activeId !== firstId) setFirstId(activeId);
  return firstId;
}
