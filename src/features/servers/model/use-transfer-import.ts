/*
 * Fits the general archive import to a transfer between servers by supplying its steps. An archive
 * is staged first; applying or discarding it then names it by its token.
 */
import { INSTANCE_TRANSFER_REMOTE_BYTES } from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { sourceText } from '#/source-texts/source-text';
import { useArchiveImport } from './use-archive-import';
import { useArrivedAgents } from './use-arrived-agents';

type Choice = { keys: string[]; includeSettings: boolean };

/** Brings what another server has exported to this one. */
export function useTransferImport(serverId: string) {
  const { stageInstanceTransfer, applyInstanceTransfer, discardInstanceTransfer } =
    useMobileWorkspaceActions();
  const importAgents = useArrivedAgents(serverId);
  return useArchiveImport({
    maxBytes: INSTANCE_TRANSFER_REMOTE_BYTES,
    tooLarge: sourceText('error.import.transferRemoteTooLarge'),
    stage: (file, onProgress) => stageInstanceTransfer(file, serverId, onProgress),
    apply({ token, agents }, choice: Choice) {
      // Only a function so far: nothing is applied until it is called, here or by `importAgents`.
      const send = () => applyInstanceTransfer({ token, ...choice }, serverId);
      // With agents a and b in the archive and only the key b chosen, this holds b. With no key
      // chosen it is empty, and the request goes out without `importAgents`, which follows
      // arriving agents.
      const chosen = agents.filter(({ key }) => choice.keys.includes(key));
      // Settings alone can be imported again.
      if (chosen.length === 0) return send();
      return importAgents(send, chosen, (arrived) => ({ ...arrived, skipped: [], signIn: [] }));
    },
    discard: (token) => discardInstanceTransfer(token, serverId),
    readFailed: 'mobile.server.transfer.openFailed',
    importFailed: 'mobile.server.transfer.importFailed',
  });
}
