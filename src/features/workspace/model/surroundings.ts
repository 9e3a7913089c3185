import type { MobileSession } from '#/features/auth/api/mobile-auth/session-records';
import type { AccountWorkspace } from './account-workspace';
import type { WorkspaceServer } from './workspace-types';

/** What the phone shows outside the app follows these. */
export type SurroundingsProps = {
  account: Pick<AccountWorkspace, 'held' | 'liveState' | 'agentEvents' | 'capabilities'>;
  session: MobileSession;
  /** In the user's order. */
  orderedServers: readonly WorkspaceServer[];
};
