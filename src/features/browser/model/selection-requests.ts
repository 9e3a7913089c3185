/** The timeout of a request for the text that is selected in a page. */
const PATIENCE_MS = 5000;
/** So long a request keeps its place in the queue: a late answer would else go to the next one. */
const PLACE_MS = 15_000;

type Answer = (text: string | null) => void;

/** Answers carry no name: each belongs to the request that has waited longest. */
export function createSelectionRequests() {
  let waiting: Answer[] = [];
  return {
    /** Resolves to null when the text is too long for a clipboard. */
    add: () =>
      new Promise<string | null>((resolve, reject) => {
        const patience = setTimeout(
          () => reject(new Error('The host did not answer.')),
          PATIENCE_MS,
        );
        const place = setTimeout(() => {
          waiting = waiting.filter((each) => each !== answer);
        }, PLACE_MS);
        const answer: Answer = (text) => {
          clearTimeout(patience);
          clearTimeout(place);
          resolve(text);
        };
        waiting.push(answer);
      }),
    answer(text: string | null): void {
      waiting.shift()?.(text);
    },
    /** Nobody will answer any more; each one still ends in its time. */
    clear(): void {
      waiting = [];
    },
  };
}
