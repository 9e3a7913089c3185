/*
 * Draws nothing: it hands the servers it is given, whether the app is in the foreground, and the
 * support check and load action of the workspace to a loader hook in the model, which does the
 * work.
 */
import { useAppForeground } from '#/shared/lib/app-foreground';
import { useSyncedNotificationLevelsLoader } from '../model/synced-notification-levels';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '../model/use-mobile-workspace';
import type { WorkspaceServer } from '../model/workspace-types';

/** Keeps the notification levels that servers store for the user at hand. */
export function NotificationLevelsSync({ servers }: { servers: readonly WorkspaceServer[] }) {
  const { loadAgentNotificationLevels } = useMobileWorkspaceActions();
  useSyncedNotificationLevelsLoader({
    servers,
    foreground: useAppForeground(),
    supports: useMobileWorkspaceSelector((workspace) => workspace.canSetAgentNotificationLevel),
    load: loadAgentNotificationLevels,
  });
  return null;
}
