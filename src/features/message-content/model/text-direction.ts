const RIGHT_TO_LEFT =
  /^\P{L}*[\p{Script=Arabic}\p{Script=Hebrew}\p{Script=Syriac}\p{Script=Thaana}\p{Script=Nko}\p{Script=Adlam}]/u;

/** By its first letter, as texts are set themselves. */
export const isRightToLeft = (text: string): boolean => RIGHT_TO_LEFT.test(text);
