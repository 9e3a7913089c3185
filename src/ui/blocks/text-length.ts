/** Chinese, Japanese and Korean letters and marks. */
const WIDE =
  /[\u1100-\u115f\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60\uffe0-\uffe6]/g;

/** How much room a text takes in its line, in letters of average width: a wide one takes that of two. */
export const textLength = (text: string): number =>
  // An emoji takes two places.
  [...text].length + (text.match(WIDE)?.length ?? 0);
