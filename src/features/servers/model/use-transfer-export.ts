import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { ExportInstanceInput } from '#/contracts/hosts/instance-transfer';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { type KeptFile, keepTransferFile, shareTransferFile } from './transfer-file';

const FAILED = 'mobile.server.transfer.exportFailed';

/** Gets an archive from a server, and hands it on. The phone has it for as long as the page is open. */
export function useTransferExport(serverId: string) {
  const { downloadInstanceTransfer } = useMobileWorkspaceActions();
  const screen = useNavigation();
  const { run, isBusy, error, forgetError } = useChange();
  const [isSaved, setSaved] = useState(false);
  const archive = useRef<KeptFile | null>(null);
  const hasLeft = useRef(false);

  const release = () => {
    archive.current?.release();
    archive.current = null;
  };
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      archive.current?.release();
      archive.current = null;
    };
  }, []);

  const share = async () => {
    const uri = archive.current?.uri;
    if (uri === undefined) return;
    // Nobody knows what became of it once the sheet is closed.
    const isFelt = (end: 'success' | 'error') => end === 'error' && !hasLeft.current;
    await run(() => shareTransferFile(uri, () => screen.isFocused()), { failed: FAILED, isFelt });
  };

  return {
    isBusy,
    error,
    isSaved,
    share,
    async exportFile(choice: ExportInstanceInput): Promise<void> {
      haptics.impact('light');
      const isThere = await run(
        async () => {
          const file = keepTransferFile(await downloadInstanceTransfer(choice, serverId));
          release();
          if (hasLeft.current) file.release();
          else archive.current = file;
        },
        { failed: FAILED, isFelt: () => !hasLeft.current },
      );
      if (!isThere || hasLeft.current) return;
      setSaved(true);
      await share();
    },
    exportAgain(): void {
      release();
      forgetError();
      setSaved(false);
    },
  };
}
