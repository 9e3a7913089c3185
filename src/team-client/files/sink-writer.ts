import type { DownloadSink } from '../peer/remote-peer-types';

export type SinkWriter = {
  /** Queues the bytes behind those before them. */
  write(offset: number, bytes: Uint8Array): void;
  /** Waits for every write and gives the address of the file. */
  complete(): Promise<string>;
  /** What is still queued is not written any more. */
  abort(): void;
};

/** Opens the sink and writes to it, one step after the other. A failed step aborts the sink. */
export function createSinkWriter(
  sink: DownloadSink,
  file: Parameters<DownloadSink['open']>[0],
  onFailure: (error: unknown) => void,
): SinkWriter {
  let failure: { error: unknown } | null = null;
  let isAborted = false;
  let lastStep: Promise<void> = run(() => sink.open(file));

  async function run(step: () => Promise<unknown>): Promise<void> {
    if (failure !== null || isAborted) return;
    try {
      await step();
    } catch (error) {
      failure = { error };
      await abortSink();
      onFailure(error);
    }
  }

  async function abortSink(): Promise<void> {
    try {
      await sink.abort();
    } catch {
      // The transfer has failed already; a sink that cannot clean up changes nothing.
    }
  }

  return {
    write(offset, bytes) {
      lastStep = lastStep.then(() => run(() => sink.write(offset, bytes)));
    },
    async complete() {
      await lastStep;
      if (failure !== null) throw failure.error;
      try {
        return await sink.complete();
      } catch (error) {
        await abortSink();
        throw error;
      }
    },
    abort() {
      if (isAborted) return;
      isAborted = true;
      lastStep = lastStep.then(() => (failure === null ? abortSink() : undefined));
    },
  };
}
