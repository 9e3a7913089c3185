import { useShallow } from 'zustand/react/shallow';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';

export type ServerCheck = {
  [Name in keyof WorkspaceValue]: WorkspaceValue[Name] extends (serverId: string) => boolean
    ? Name
    : never;
}[keyof WorkspaceValue];

/** What the user may do on the server now, such as `{ canManageVault: true }`. */
export function useServerChecks<Name extends ServerCheck>(
  serverId: string,
  ...names: readonly Name[]
): Record<Name, boolean> {
  return useMobileWorkspaceSelector(
    useShallow(
      (workspace) =>
        Object.fromEntries(
          names.map((name) => [name, (workspace[name] as (id: string) => boolean)(serverId)]),
        ) as Record<Name, boolean>,
    ),
  );
}
