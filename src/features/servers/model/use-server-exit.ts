import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import type { Change } from '#/shared/lib/use-change';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';

export type ServerExit = 'leave' | 'remove';

/**
 * How the user can get rid of a server. `hostedIds` names those that the account service runs for them; null while
 * nobody knows. These can't be removed here, and an owner can't leave.
 */
export function serverExitOf(
  { id, role, hosted }: Pick<WorkspaceServer, 'id' | 'role' | 'hosted'>,
  hostedIds: ReadonlySet<string> | null,
): ServerExit | null {
  if (role !== 'owner') return 'leave';
  // A list from later can hold servers that this app can't read.
  return hostedIds && !hostedIds.has(id) && !hosted ? 'remove' : null;
}

export const EXIT_TEXTS = {
  leave: {
    yes: 'mobile.server.settings.leave',
    title: 'mobile.server.settings.leaveTitle',
    body: 'mobile.server.settings.leaveBody',
    failed: 'mobile.server.drawer.leaveFailed',
  },
  remove: {
    yes: 'mobile.server.settings.remove',
    title: 'mobile.server.settings.removeTitle',
    body: 'mobile.server.settings.removeBody',
    failed: 'mobile.server.drawer.removeFailed',
  },
} as const;

/**
 * Leaves or removes a server, after a question. True once it is gone. `run` is that of the screen's `useChange`;
 * `tellsByAlert` where the screen has no place for a sentence.
 */
export function useServerExit(run: Change['run'], { tellsByAlert = false } = {}) {
  const { t } = useText();
  const { leaveServer, removeServer, reloadServerList, teamDirectory } =
    useMobileWorkspaceActions();
  return async ({ id, name }: WorkspaceServer, exit: ServerExit): Promise<boolean> => {
    const { yes, title, body, failed } = EXIT_TEXTS[exit];
    if (!(await askFirst({ title: t(title, { name }), body: t(body), yes: t(yes) }))) return false;
    const isGone = async () => {
      const hosts = await runTeamEffect(teamDirectory.listHosts());
      if (hosts.some(({ hostId }) => hostId === id)) return false;
      await reloadServerList();
      return true;
    };
    return run(() => (exit === 'leave' ? leaveServer(id) : removeServer(id)), {
      failed: tellsByAlert
        ? 'mobile.server.drawer.actionFailed'
        : 'mobile.server.settings.updateFailed',
      ...(tellsByAlert && { alert: failed, alertParams: { name } }),
      isGone,
    });
  };
}
