import type { AgentTemplateDetail } from '#/contracts/marketplace/agent-template';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import { textError } from '#/i18n/text-error';
import { phoneLocale } from '#/platform/phone-locale';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import { pause } from '#/shared/lib/pause';
import { isAnswer, requestFate } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { useAgentArrival } from './use-agent-arrival';

type Press = {
  /** The agents that the server had before. */
  before: ReadonlySet<string>;
  /** Until then, it may go on with it without the connection. */
  endsAt: number;
};

/**
 * By server and template, presses that no server has answered. They outlive the page: who opens the link again
 * still wants one agent.
 */
const openPresses = new Map<string, Press>();

const LOOK_AGAIN_MS = 3000;
/** A read waits for a server that is away, and the user with it. */
const LONGEST_LOOK_MS = 10_000;
const FAILED = 'mobile.link.template.install.failed';

/** Adds a shared agent to a server, once. */
export function useTemplateInstall() {
  const { installAgentTemplate, selectServer } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();
  const showArrival = useAgentArrival();
  const { run, isBusy, error } = useChange();

  return {
    isBusy,
    error,
    /** True once the server has the agent. */
    async install(template: AgentTemplateDetail, serverId: string): Promise<boolean> {
      if (isBusy) return false;
      haptics.impact('light');
      const { id: templateId, updatedAt: expectedUpdatedAt, name, avatarSeed } = template;
      const key = `${serverId} ${templateId}`;
      const earlier = openPresses.get(key);
      let press = earlier;
      let agentId: string | undefined;

      const hasArrived = async (): Promise<boolean> => {
        const agents = await ask.agents(serverId);
        agentId = agents.find(
          (one) => !press?.before.has(one.id) && one.name === name && one.avatarSeed === avatarSeed,
        )?.id;
        return agentId !== undefined;
      };
      /** Templates carry no receipt: a server that is still at work would add a second agent. */
      const waitFor = async ({ endsAt }: Press): Promise<boolean> => {
        while (!(await Promise.race([hasArrived(), failAfter(LONGEST_LOOK_MS)]))) {
          if (Date.now() >= endsAt) return false;
          await pause(LOOK_AGAIN_MS);
        }
        return true;
      };
      const add = async () => {
        if (earlier && (await waitFor(earlier))) return;
        const known = readWorkspace().agents.filter((agent) => agent.serverId === serverId);
        press = {
          before: new Set(known.map(({ id }) => id)),
          endsAt: Date.now() + LONG_WORK_MS,
        };
        openPresses.set(key, press);
        const input = { templateId, timezone: phoneLocale.timeZone(), expectedUpdatedAt };
        try {
          const added = await mobileAnalytics.operation(
            'agent_template_action',
            { action: 'installed', entry_point: 'deep_link' },
            () => installAgentTemplate(input, serverId),
          );
          agentId = added.id;
        } catch (error) {
          if (isAnswer(error) || requestFate(error) !== 'unknown') openPresses.delete(key);
          throw error;
        }
      };
      const restMs = earlier ? Math.max(0, earlier.endsAt - Date.now()) : 0;
      const isAdded = await run(add, {
        about: serverId,
        failed: FAILED,
        answerMs: restMs + LONG_WORK_MS,
        hasHappened: hasArrived,
      });
      if (!isAdded) return false;
      openPresses.delete(key);
      selectServer(serverId);
      showArrival(serverId, ({ id }) => id === agentId);
      return true;
    },
  };
}

const failAfter = async (ms: number): Promise<never> => {
  await pause(ms);
  throw textError(FAILED);
};
