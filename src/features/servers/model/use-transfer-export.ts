/*
 * Downloads an archive from a server, keeps it as a file on the phone and opens the share sheet
 * for it. The file is held in a ref, and has to be released when another takes its place, when the
 * user starts over and when the page closes. Download and sharing run one after the other through
 * the same `useChange`, which holds their busy state and error.
 */
import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { ExportInstanceInput } from '#/contracts/hosts/instance-transfer';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { textError } from '#/i18n/text-error';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { useHasLeft } from '#/shared/lib/use-has-left';
import { sourceText } from '#/source-texts/source-text';
import { type KeptFile, keepTransferFile, shareTransferFile } from './transfer-file';

const FAILED = 'mobile.server.transfer.exportFailed';

/** The connection's own sentence asks for a smaller file, which nobody here could make. */
function inOwnWords(error: unknown): never {
  // The error is known by its message alone, so this must be the same source text that the
  // connection throws.
  const isTooLarge =
    error instanceof Error && error.message === sourceText('error.remote.downloadTooLarge');
  throw isTooLarge ? textError('mobile.server.transfer.exportTooLarge') : error;
}

/** Gets an archive from a server, and hands it on. The phone has it for as long as the page is open. */
export function useTransferExport(serverId: string) {
  const { downloadInstanceTransfer } = useMobileWorkspaceActions();
  const screen = useNavigation();
  const { run, isBusy, error, forgetError } = useChange();
  const [isSaved, setSaved] = useState(false);
  const archive = useRef<KeptFile | null>(null);
  const hasLeft = useHasLeft();

  const release = useLatestCallback(() => {
    archive.current?.release();
    archive.current = null;
  });
  // The cleanup runs once, as the page goes.
  useEffect(() => release, []);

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
          const download = downloadInstanceTransfer(choice, serverId).catch(inOwnWords);
          const file = keepTransferFile(await download);
          // The earlier archive is let go only once the new one is kept, so a failed download
          // leaves it usable.
          release();
          // If the page closed during the download, its cleanup has already run, and the file
          // would never be released unless it is done here.
          if (hasLeft.current) file.release();
          else archive.current = file;
        },
        { failed: FAILED, isFelt: () => !hasLeft.current },
      );
      if (!isThere || hasLeft.current) return;
      // Set before sharing, so that the archive still counts as saved if the sheet fails, and
      // `share` can be called again.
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
