type Wish = {
  uri: string;
  download(): Promise<void>;
  resolve(): void;
  reject(error: unknown): void;
};

/**
 * Downloads files one at a time. What was asked for last comes first: that is what the user looks at. A
 * file that nobody waits for any more loses its turn; once it is on its way, it arrives.
 */
export type DownloadQueue = (
  uri: string,
  download: () => Promise<void>,
  signal?: AbortSignal,
) => Promise<void>;

export function createDownloadQueue(): DownloadQueue {
  const waiting: Wish[] = [];
  let running: { uri: string; done: Promise<void> } | null = null;

  async function startNext(): Promise<void> {
    const wish = running ? undefined : waiting.pop();
    if (!wish) return;
    running = { uri: wish.uri, done: wish.download() };
    await running.done.then(wish.resolve, wish.reject);
    running = null;
    startNext();
  }

  return (uri, download, signal) => {
    if (running?.uri === uri) return running.done;
    return new Promise((resolve, reject) => {
      const wish = { uri, download, resolve, reject };
      waiting.push(wish);
      signal?.addEventListener('abort', () => {
        const place = waiting.indexOf(wish);
        if (place < 0) return;
        waiting.splice(place, 1);
        reject(new Error('Nobody waits for the file any more.'));
      });
      startNext();
    });
  };
}
