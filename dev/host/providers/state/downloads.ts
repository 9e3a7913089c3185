import type { HostState } from '../../host-state';

const PERCENT_MS = 40;
/** Unpacking, after the last byte. A phone asks once a second how far it is, and shows that, too. */
const FINISH_MS = 3000;
/** Where those stop that go wrong. */
const FAILURE_PERCENT = 60;

type Download = {
  onProgress(percent: number): void;
  /** Everything is there, and only has to be put in its place. */
  onFinishing?(): void;
  onDone(): void;
  onFailed(): void;
  onCancelled(): void;
};

/** What a host fetches from elsewhere, one thing of each name at a time. */
export class Downloads {
  readonly #running = new Map<string, () => void>();
  readonly #failing: Set<string>;

  constructor(
    private readonly host: HostState,
    /** They go wrong when they are tried for the first time. */
    failing: readonly string[],
  ) {
    this.#failing = new Set(failing);
  }

  get names(): string[] {
    return [...this.#running.keys()];
  }

  begin(name: string, download: Download): void {
    if (this.#running.has(name)) return;
    const end = (tell: () => void) => {
      this.#running.delete(name);
      tell();
    };
    const stop = this.host.begin(async (pause) => {
      for (let percent = 0; percent < 100; percent++) {
        download.onProgress(percent);
        await pause(PERCENT_MS);
        if (percent === FAILURE_PERCENT && this.#failing.delete(name)) {
          end(download.onFailed);
          return;
        }
      }
      download.onFinishing?.();
      await pause(FINISH_MS);
      end(download.onDone);
    });
    this.#running.set(name, () => {
      stop();
      end(download.onCancelled);
    });
  }

  cancel(name: string): void {
    this.#running.get(name)?.();
  }
}
