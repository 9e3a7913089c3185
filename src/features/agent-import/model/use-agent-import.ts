/*
 * Ties the general archive import to the calls for agent archives on one server. A file is staged
 * first, which yields a preview with a token; that token then names the archive when it is applied
 * or discarded.
 */
import type { AgentImportPreview } from '#/contracts/marketplace/agent-import';
import { AGENT_IMPORT_UPLOAD_BYTES } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { useArchiveImport } from '#/features/servers/model/use-archive-import';
import { useArrivedAgents } from '#/features/servers/model/use-arrived-agents';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { sourceText } from '#/source-texts/source-text';

type Choice = { keys: string[]; channelKeys: string[] };

/** Brings the agents of another agent app to a server. */
export function useAgentImport(serverId: string) {
  const { stageAgentImport, applyAgentImport, discardAgentImport } = useMobileWorkspaceActions();
  const importAgents = useArrivedAgents(serverId);
  return useArchiveImport({
    maxBytes: AGENT_IMPORT_UPLOAD_BYTES,
    tooLarge: sourceText('error.import.remoteZipTooLarge'),
    stage: (file, onProgress) => stageAgentImport(file, serverId, onProgress),
    // Sends the chosen keys with the token, and hands over the chosen agents from the preview
    // beside the call. The last function turns arrived agents into a full result; its lists of
    // channels and skipped items are empty because the arrivals don't supply them.
    apply: ({ token, agents }: AgentImportPreview, choice: Choice) =>
      importAgents(
        () => applyAgentImport({ token, ...choice }, serverId),
        agents.filter(({ key }) => choice.keys.includes(key)),
        (arrived) => ({ ...arrived, skipped: [], channels: [], skippedChannels: [] }),
      ),
    discard: (token) => discardAgentImport(token, serverId),
    readFailed: 'mobile.server.import.readFailed',
    importFailed: 'mobile.server.import.applyFailed',
    startsOver: true,
  });
}
