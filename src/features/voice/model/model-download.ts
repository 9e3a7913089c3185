import { create, type StoreApi, type UseBoundStore } from 'zustand';
import { supportLog, supportLogValue } from '#/base/support-log';
import { speechNative } from '#/native/speech';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { sha256OfFile } from '#/platform/file-digest';
import { downloadFile } from '#/platform/file-download';
import { files } from '#/platform/files';
import type { ModelFile } from '#/shared/lib/speech-model-files';

export type ModelDownloadState = {
  /** "unknown" until `check`. */
  phase: 'unknown' | 'missing' | 'downloading' | 'ready' | 'error';
  /** From 0 to 1. */
  progress: number;
  /** "verify": a file was not what it should be. */
  failure: 'verify' | 'download' | null;
};

export type ModelDownload = {
  bytes: number;
  /** Whether it is known where the files are. */
  canDownload: boolean;
  useModel: UseBoundStore<StoreApi<ModelDownloadState>>;
  /** The folder of the model, once it is whole. */
  uri(): string | null;
  /** Looks whether the model is on the phone. */
  check(): Promise<void>;
  /** Fetches what is missing or damaged. Never fails: the state tells how it ended. */
  download(): Promise<void>;
  cancel(): void;
  /** Fails when the model can't be unloaded or deleted. */
  remove(): Promise<void>;
};

/** An empty file that marks the model as complete: the digests of all others were right. */
const MARKER = '.verified';
const unfinishedFile = (folder: string, { name }: ModelFile) =>
  fileAddress(folder, `${name}.download`);

class DamagedFileError extends Error {}

/** Leaves a file alone that is there and right. */
async function bringFile(
  folder: string,
  wanted: ModelFile,
  signal: AbortSignal,
  onProgress: (bytes: number) => void,
): Promise<void> {
  const { name, url, bytes, sha256 } = wanted;
  const file = fileAddress(folder, name);
  if (files.size(file) === bytes && (await sha256OfFile(file, signal)) === sha256) return;
  const unfinished = unfinishedFile(folder, wanted);
  files.delete(unfinished);
  try {
    await downloadFile(url, unfinished, { signal, onProgress });
    if ((await sha256OfFile(unfinished, signal)) !== sha256) {
      throw new DamagedFileError(`"${name}" is damaged.`);
    }
    files.move(unfinished, file);
  } catch (error) {
    // It may fill the phone, and the next download begins anew.
    files.delete(unfinished);
    throw error;
  }
}

type ModelOptions = {
  /** The name of the model's own folder. */
  directory: string;
  files: readonly ModelFile[];
  /** Frees the model, if it is loaded. */
  unload(): Promise<void>;
};

export function createModelDownload(model: ModelOptions): ModelDownload {
  const allBytes = model.files.reduce((sum, { bytes }) => sum + bytes, 0);
  const canDownload = model.files.every(({ url, sha256 }) => url !== '' && sha256 !== '');
  const folder = speechNative && folderAddress(speechNative.modelRoot, model.directory);
  const useModel = create<ModelDownloadState>()(() => ({
    phase: 'unknown',
    progress: 0,
    failure: null,
  }));
  const publish = (change: Partial<ModelDownloadState>) => useModel.setState(change);

  let controller: AbortController | null = null;
  /** What happens to the files now. */
  let work: Promise<void> | null = null;

  async function bringFiles(to: string, signal: AbortSignal): Promise<void> {
    files.createFolder(to);
    const marker = fileAddress(to, MARKER);
    // Else a download that breaks off would leave a model that looks whole.
    files.delete(marker);
    let done = 0;
    const tell = (bytes: number) => {
      if (!signal.aborted) publish({ progress: Math.min(1, (done + bytes) / allBytes) });
    };
    for (const file of model.files) {
      await bringFile(to, file, signal, tell);
      done += file.bytes;
      tell(0);
    }
    await files.saved();
    if (signal.aborted) throw new Error('The download was cancelled.');
    files.writeText(marker, '');
  }

  async function runDownload(to: string, signal: AbortSignal): Promise<void> {
    publish({ phase: 'downloading', progress: 0, failure: null });
    try {
      await bringFiles(to, signal);
      publish({ phase: 'ready', progress: 1 });
    } catch (error) {
      if (signal.aborted) return publish({ phase: 'missing', progress: 0 });
      supportLog.add('warn', 'network', `Speech model: ${supportLogValue(error)}`);
      publish({
        phase: 'error',
        failure: error instanceof DamagedFileError ? 'verify' : 'download',
      });
    }
  }

  function isWholeIn(place: string): boolean {
    const names = [MARKER, ...model.files.map(({ name }) => name)];
    return names.every((name) => files.exists(fileAddress(place, name)));
  }

  async function deleteFiles(): Promise<void> {
    await model.unload();
    if (folder) files.delete(folder);
    publish({ phase: 'missing', progress: 0, failure: null });
  }

  /** Nothing else happens to the files meanwhile. */
  async function alone(step: () => Promise<void>): Promise<void> {
    const current = step().finally(() => {
      if (work === current) work = null;
    });
    work = current;
    await current;
  }

  return {
    bytes: allBytes,
    canDownload,
    useModel,
    uri: () => (useModel.getState().phase === 'ready' ? folder : null),
    async check() {
      await files.ready;
      if (work) return;
      // A download that ended with the app may fill the phone, and the next one begins anew.
      if (folder) for (const file of model.files) files.delete(unfinishedFile(folder, file));
      const isWhole = folder !== null && isWholeIn(folder);
      publish(isWhole ? { phase: 'ready', progress: 1 } : { phase: 'missing', progress: 0 });
    },
    async download() {
      if (work || !folder || !canDownload) return;
      const current = new AbortController();
      controller = current;
      await alone(() => runDownload(folder, current.signal));
    },
    cancel: () => controller?.abort(),
    async remove() {
      controller?.abort();
      // Whoever began it hears how it ended.
      await work?.catch(() => {});
      await alone(deleteFiles);
    },
  };
}
