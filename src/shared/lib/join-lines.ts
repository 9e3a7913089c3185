/** One below the other, without those that are empty. */
export const joinLines = (...texts: (string | null | undefined)[]): string =>
  texts.filter(Boolean).join('\n');
