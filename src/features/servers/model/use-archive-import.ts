import { useEffect, useRef, useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { textError } from '#/i18n/text-error';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { isAnswer, requestFate } from '#/shared/lib/request-fate';
import { takeBack } from '#/shared/lib/take-back';
import { useChange } from '#/shared/lib/use-change';
import { useHasLeft } from '#/shared/lib/use-has-left';
import type { FileSource } from '#/team-client/peer/remote-peer-types';
import { pickZipUpload } from './transfer-file';

/** Such an answer has only general words, which say nothing of the file. */
const inOwnWords = (error: unknown, key: MobileKey): unknown =>
  isAnswer(error) ? textError(key) : error;

type Work = 'reading' | 'importing';

export type ArchiveKind<Preview extends { token: string }, Choice, Result> = {
  maxBytes: number;
  /** The English text that refuses a larger file. */
  tooLarge: string;
  /** Has the server keep the archive, and tell what it holds. */
  stage(file: FileSource, onProgress: (fraction: number) => void): Promise<Preview>;
  apply(preview: Preview, choice: Choice): Promise<Result>;
  discard(token: string): Promise<unknown>;
  readFailed: MobileKey;
  importFailed: MobileKey;
  /** An archive that can't be read also ends the look through the one before. */
  startsOver?: boolean;
};

/** Brings an archive to a server, which shows what it holds and then imports what the user has chosen. */
export function useArchiveImport<Preview extends { token: string }, Choice, Result>(
  kind: ArchiveKind<Preview, Choice, Result>,
) {
  const { run, error } = useChange();
  const [work, setWork] = useState<Work | null>(null);
  /** Of the upload, in whole percent. */
  const [progress, setProgress] = useState<number | null>(null);
  const [preview, setPreview] = useState<Preview | null>(null);
  const [result, setResult] = useState<Result | null>(null);
  /** The archive that the server keeps for this page. */
  const staged = useRef<string | null>(null);
  const hasLeft = useHasLeft();

  const discardStaged = () => {
    const token = staged.current;
    staged.current = null;
    if (token !== null) void takeBack(() => kind.discard(token));
  };
  const leave = useLatestCallback(discardStaged);
  useEffect(() => leave, []);

  /** Within a change, so that a second press does not end it. */
  const during = (next: Work, send: () => Promise<void>) => async () => {
    setWork(next);
    await send().finally(() => {
      setWork(null);
      setProgress(null);
    });
  };

  async function upload(): Promise<void> {
    const picked = await pickZipUpload(kind.maxBytes, kind.tooLarge);
    if (!picked) return;
    try {
      if (hasLeft.current) return;
      const next = await kind.stage(picked.file, (share) => setProgress(Math.floor(share * 100)));
      discardStaged();
      staged.current = next.token;
      if (hasLeft.current) discardStaged();
      else setPreview(next);
    } catch (error) {
      if (kind.startsOver) {
        discardStaged();
        setPreview(null);
      }
      throw inOwnWords(error, kind.readFailed);
    } finally {
      picked.release();
    }
  }

  async function importStaged(choice: Choice): Promise<void> {
    const token = staged.current;
    if (token === null || !preview) return;
    // Once the server was told to import it, it must not lose it.
    staged.current = null;
    try {
      setResult(await kind.apply(preview, choice));
      setPreview(null);
    } catch (error) {
      if (requestFate(error) === 'unsent') {
        staged.current = token;
        if (hasLeft.current) discardStaged();
      } else setPreview(null);
      throw inOwnWords(error, kind.importFailed);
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
        failed: kind.readFailed,
        // A success leaves the user something to decide.
        isFelt: (end) => end === 'error' && !hasLeft.current,
      }),
    apply: (choice: Choice) =>
      run(
        during('importing', () => importStaged(choice)),
        // Whoever has left would take it for done.
        { failed: kind.importFailed, isFelt: (end) => end === 'error' || !hasLeft.current },
      ),
  };
}
