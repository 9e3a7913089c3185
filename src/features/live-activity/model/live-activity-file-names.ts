/** A file name of these texts; other texts never give the same one. */
export const liveActivityFileName = (parts: readonly string[]): string =>
  parts
    .map((part) =>
      part.replace(/[^A-Za-z0-9]/gu, (sign) => `_${sign.codePointAt(0)?.toString(16)}_`),
    )
    .join('-');

/** The picture of a drawn avatar in a mood. */
export const liveActivityQuobaFile = (
  seed: string,
  hue: number | null | undefined,
  mood: string,
): string => `avatar-${liveActivityFileName(['quoba', seed, String(hue ?? ''), mood])}.png`;
