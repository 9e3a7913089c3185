import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { askFirst } from '#/shared/lib/ask-first';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import type { Change } from '#/shared/lib/use-change';

/** For people who write to support, or to an agent's programs. */
export function copyId(id: string): void {
  clipboard.write(id).then(
    () => haptics.notification(),
    () => haptics.notification('error'),
  );
}

/** What a copy has from its original. */
const COPIED = ['title', 'description', 'provider', 'model'] as const;

/** What people do with an agent as a whole, wherever they do it. `run` is that of the screen's `useChange`. */
export function useAgentActions(run: Change['run']) {
  const { t } = useText();
  const { duplicateAgent, deleteAgent } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();
  return {
    duplicate({ id, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>): Promise<boolean> {
      const known = readWorkspace().agents.filter((agent) => agent.serverId === serverId);
      const original = known.find((agent) => agent.id === id);
      return run(() => duplicateAgent(id, serverId), {
        alert: 'mobile.agent.menu.duplicateFailed',
        failed: 'mobile.agent.menu.actionFailed',
        about: id,
        hasHappened: async () =>
          (await ask.agents(serverId)).some(
            (agent) =>
              !known.some((other) => other.id === agent.id) &&
              COPIED.every((field) => agent[field] === original?.[field]),
          ),
        answerMs: LONG_WORK_MS,
        // The copy is there from the last time.
        amend: () => {},
        addsOne: true,
      });
    },
    /** True once it is gone; false too when the user is not sure. */
    async remove({
      id,
      name,
      serverId,
    }: Pick<WorkspaceAgent, 'id' | 'name' | 'serverId'>): Promise<boolean> {
      const question = {
        title: t('mobile.agent.menu.deleteTitle', { name }),
        body: t('mobile.agent.menu.deleteBody'),
        yes: t('common.delete'),
      };
      if (!(await askFirst(question))) return false;
      return run(() => deleteAgent(id, serverId), {
        alert: 'mobile.agent.menu.deleteFailed',
        failed: 'mobile.agent.menu.actionFailed',
        about: id,
        isGone: async () => (await ask.agents(serverId)).every((agent) => agent.id !== id),
      });
    },
  };
}
