import { useRef, useState } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import type { AgentTemplateDetail } from '#/contracts/marketplace/agent-template';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { phoneLocale } from '#/platform/phone-locale';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { INSTALL_ANSWER_MS } from './install-rules';
import { useAgentArrival } from './use-agent-arrival';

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
  const withAgents = useServersWithAgents();
  const [pickedId, pick] = useState<string | null>(null);
  const shownId = pickedId ?? (ready.includes(activeId) ? activeId : (ready[0] ?? null));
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

/** Adds a shared agent to a server, once. */
export function useTemplateInstall() {
  const { installAgentTemplate, selectServer } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();
  const showArrival = useAgentArrival();
  const { run, isBusy, error } = useChange();
  /** By server, the agents that were there before. */
  const others = useRef(new Map<string, ReadonlySet<string>>());

  return {
    isBusy,
    error,
    /** True once the server has the agent. */
    async install(template: AgentTemplateDetail, serverId: string): Promise<boolean> {
      if (isBusy) return false;
      haptics.impact('light');
      const { id: templateId, updatedAt: expectedUpdatedAt, name, avatarSeed } = template;
      let agentId: string | undefined;
      const add = async () => {
        const known = readWorkspace().agents.filter((agent) => agent.serverId === serverId);
        others.current.set(serverId, new Set(known.map(({ id }) => id)));
        const input = { templateId, timezone: phoneLocale.timeZone(), expectedUpdatedAt };
        const added = await mobileAnalytics.operation(
          'agent_template_action',
          { action: 'installed', entry_point: 'deep_link' },
          () => installAgentTemplate(input, serverId),
        );
        agentId = added.id;
      };
      const isAdded = await run(add, {
        about: serverId,
        failed: 'mobile.link.template.install.failed',
        answerMs: INSTALL_ANSWER_MS,
        async hasHappened() {
          const before = others.current.get(serverId);
          const agent = (await ask.agents(serverId)).find(
            (one) => !before?.has(one.id) && one.name === name && one.avatarSeed === avatarSeed,
          );
          agentId = agent?.id;
          return agent !== undefined;
        },
      });
      if (!isAdded) return false;
      selectServer(serverId);
      showArrival(serverId, ({ id }) => id === agentId);
      return true;
    },
  };
}
