import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useMobileWorkspaceReader } from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { pause } from '#/shared/lib/pause';
import { isAnswer, requestFate } from '#/shared/lib/request-fate';

const ANSWER_LOST = 'mobile.server.import.answerLost';
/** A read waits for a server that is away, and the user with it. */
const LONGEST_LOOK_MS = 15_000;

/** What can be told of an import whose answer got lost. */
export type ArrivedAgents = { agents: { agentId: string; name: string }[]; warnings: string[] };

/**
 * Has a server import agents. Where only the answer gets lost, it finds those that have arrived: told that nothing
 * was imported, the user would import it all again.
 */
export function useArrivedAgents(serverId: string) {
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();

  return async <Result>(
    send: () => Promise<Result>,
    chosen: readonly { name: string }[],
    resultOf: (arrived: ArrivedAgents) => Result,
  ): Promise<Result> => {
    const known = readWorkspace().agents.filter((agent) => agent.serverId === serverId);
    const before = new Set(known.map(({ id }) => id));
    try {
      return await send();
    } catch (error) {
      if (isAnswer(error) || requestFate(error) !== 'unknown') throw error;
      const names = new Set(chosen.map(({ name }) => name));
      const there = await Promise.race([
        ask.agents(serverId).catch(() => []),
        pause(LONGEST_LOOK_MS).then(() => []),
      ]);
      const arrived = there.filter(({ id, name }) => !before.has(id) && names.has(name));
      if (arrived.length === 0) throw textError(ANSWER_LOST);
      return resultOf({
        agents: arrived.map(({ id, name }) => ({ agentId: id, name })),
        warnings: [currentText().t(ANSWER_LOST)],
      });
    }
  };
}
