import type {
  AgentImportPreview,
  RemoteAgentImportResult,
} from '#/contracts/marketplace/agent-import';
import { AGENT_IMPORT_UPLOAD_BYTES } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { isAnswer, useArchiveImport } from '#/features/servers/model/use-archive-import';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/components/workspace-contexts';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { sourceText } from '#/i18n/source';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { pause } from '#/shared/lib/pause';
import { requestFate } from '#/shared/lib/request-fate';

const ANSWER_LOST = 'mobile.server.import.answerLost';
/** A read waits for a server that is away, and the user with it. */
const LONGEST_LOOK_MS = 15_000;

type Choice = { keys: string[]; channelKeys: string[] };

/** Brings the agents of another agent app to a server. */
export function useAgentImport(serverId: string) {
  const { stageAgentImport, applyAgentImport, discardAgentImport } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();

  async function apply(
    { token, agents }: AgentImportPreview,
    choice: Choice,
  ): Promise<RemoteAgentImportResult> {
    const known = readWorkspace().agents.filter((agent) => agent.serverId === serverId);
    const before = new Set(known.map(({ id }) => id));
    try {
      return await applyAgentImport({ token, ...choice }, serverId);
    } catch (error) {
      if (isAnswer(error) || requestFate(error) !== 'unknown') throw error;
      // Told that nothing was imported, the user would import it all again.
      const names = new Set(
        agents.filter(({ key }) => choice.keys.includes(key)).map(({ name }) => name),
      );
      const there = await Promise.race([
        ask.agents(serverId).catch(() => []),
        pause(LONGEST_LOOK_MS).then(() => []),
      ]);
      const arrived = there.filter(({ id, name }) => !before.has(id) && names.has(name));
      if (arrived.length === 0) throw textError(ANSWER_LOST);
      return {
        agents: arrived.map(({ id, name }) => ({ agentId: id, name })),
        skipped: [],
        channels: [],
        skippedChannels: [],
        warnings: [currentText().t(ANSWER_LOST)],
      };
    }
  }

  return useArchiveImport({
    maxBytes: AGENT_IMPORT_UPLOAD_BYTES,
    tooLarge: sourceText('error.import.remoteZipTooLarge'),
    stage: (file, onProgress) => stageAgentImport(file, serverId, onProgress),
    apply,
    discard: (token) => discardAgentImport(token, serverId),
    readFailed: 'mobile.server.import.readFailed',
    importFailed: 'mobile.server.import.applyFailed',
    startsOver: true,
  });
}
