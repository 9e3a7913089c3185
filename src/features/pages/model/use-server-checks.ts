import { useState } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';

export type ServerCheck = {
  [Name in keyof WorkspaceValue]: WorkspaceValue[Name] extends (serverId: string) => boolean
    ? Name
    : never;
}[keyof WorkspaceValue];

/** What the user may do on the server at this moment: with most of it, that needs the server to be there. */
export const useServerChecksNow = <Name extends ServerCheck>(
  serverId: string,
  ...names: readonly Name[]
): Record<Name, boolean> =>
  useMobileWorkspaceSelector(
    useShallow(
      (workspace) =>
        Object.fromEntries(
          names.map((name) => [name, (workspace[name] as (id: string) => boolean)(serverId)]),
        ) as Record<Name, boolean>,
    ),
  );

/**
 * What the user may do on the server, such as `{ canManageVault: true }`. While it is away, it is what held
 * last: else parts of a page would go with each tunnel.
 */
export function useServerChecks<Name extends ServerCheck>(
  serverId: string,
  ...names: readonly Name[]
): Record<Name, boolean> {
  const checks = useServerChecksNow<Name | 'isServerOnline'>(serverId, 'isServerOnline', ...names);
  const isOnline = checks.isServerOnline;
  const [last, setLast] = useState(checks);
  if (isOnline && last !== checks) setLast(checks);
  return isOnline ? checks : last;
}
