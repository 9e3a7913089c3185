import { useEffect, useRef, useState } from 'react';
import type {
  InstanceTransferPreview,
  RemoteInstanceTransferResult,
} from '#/contracts/hosts/instance-transfer';
import { INSTANCE_TRANSFER_REMOTE_BYTES } from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import type { MobileKey } from '#/i18n/mobile-translate';
import { sourceText } from '#/i18n/source';
import { textError } from '#/i18n/text-error';
import { errorReference } from '#/shared/errors/error-reference';
import { requestFate } from '#/shared/lib/request-fate';
import { takeBack } from '#/shared/lib/take-back';
import { useChange } from '#/shared/lib/use-change';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { pickZipUpload } from './transfer-file';

const OPEN_FAILED = 'mobile.server.transfer.openFailed';
const IMPORT_FAILED = 'mobile.server.transfer.importFailed';

/** What a server refuses has only general words, which say nothing of the file. */
const inOwnWords = (error: unknown, key: MobileKey): unknown =>
  errorReference(error)?.startsWith('http/') ? textError(key) : error;

type Work = 'reading' | 'importing';

/** Brings an archive to a server, which shows what it holds and then imports it. */
export function useTransferImport(serverId: string) {
  const { stageInstanceTransfer, applyInstanceTransfer, discardInstanceTransfer } =
    useMobileWorkspaceActions();
  const { run, error } = useChange();
  const [work, setWork] = useState<Work | null>(null);
  /** Of the upload, in whole percent. */
  const [progress, setProgress] = useState<number | null>(null);
  const [preview, setPreview] = useState<InstanceTransferPreview | null>(null);
  const [result, setResult] = useState<RemoteInstanceTransferResult | null>(null);
  /** The archive that the server keeps for this page. */
  const staged = useRef<string | null>(null);
  const hasLeft = useRef(false);

  const discardStaged = () => {
    const token = staged.current;
    staged.current = null;
    if (token !== null) void takeBack(() => discardInstanceTransfer(token, serverId));
  };
  const leave = useLatestCallback(() => {
    hasLeft.current = true;
    discardStaged();
  });
  useEffect(() => {
    hasLeft.current = false;
    return leave;
  }, []);

  /** Within a change, so that a second press does not end it. */
  const during = (kind: Work, send: () => Promise<void>) => async () => {
    setWork(kind);
    await send().finally(() => {
      setWork(null);
      setProgress(null);
    });
  };

  async function upload(): Promise<void> {
    const tooLarge = sourceText('error.import.transferRemoteTooLarge');
    const picked = await pickZipUpload(INSTANCE_TRANSFER_REMOTE_BYTES, tooLarge);
    if (!picked) return;
    try {
      if (hasLeft.current) return;
      const next = await stageInstanceTransfer(picked.file, serverId, (share) =>
        setProgress(Math.floor(share * 100)),
      );
      discardStaged();
      staged.current = next.token;
      if (hasLeft.current) discardStaged();
      else setPreview(next);
    } catch (error) {
      throw inOwnWords(error, OPEN_FAILED);
    } finally {
      picked.release();
    }
  }

  async function importStaged(keys: string[], includeSettings: boolean): Promise<void> {
    const token = staged.current;
    if (token === null) return;
    // Once the server was told to import it, it must not lose it.
    staged.current = null;
    try {
      setResult(await applyInstanceTransfer({ token, keys, includeSettings }, serverId));
      setPreview(null);
    } catch (error) {
      if (requestFate(error) === 'unsent') {
        staged.current = token;
        if (hasLeft.current) discardStaged();
      } else setPreview(null);
      throw inOwnWords(error, IMPORT_FAILED);
    }
  }

  return {
    error,
    isBusy: work !== null,
    isReading: work === 'reading',
    isImporting: work === 'importing',
    progress,
    preview,
    result,
    choose: () =>
      run(during('reading', upload), {
        failed: OPEN_FAILED,
        // A success leaves the user something to decide.
        isFelt: (end) => end === 'error' && !hasLeft.current,
      }),
    apply: (keys: string[], includeSettings: boolean) =>
      run(
        during('importing', () => importStaged(keys, includeSettings)),
        { failed: IMPORT_FAILED, isFelt: () => !hasLeft.current },
      ),
  };
}
