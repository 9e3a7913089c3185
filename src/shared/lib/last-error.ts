/** Something that may fail, such as what `useChange`, `useEditor` and `useSetting` give. */
type Attempt = {
  error: string | null | undefined;
  /** When there was last something new about it, such as a press or a failure; 0 before. */
  newsAt: number;
};

/**
 * The one error of a page that makes several changes: none as soon as the user does something else. An older one
 * would hide that of what failed since, or look like its end.
 */
export const lastError = (...attempts: [Attempt, ...Attempt[]]): string | null =>
  attempts.reduce((last, one) => (one.newsAt > last.newsAt ? one : last)).error ?? null;
