export type IconPath = {
  /** A path in the glyph's drawing box. */
  d: string;
  /** Fills by the even-odd rule instead of the non-zero rule. */
  evenOdd?: boolean;
};

/** One symbol of the app's glyph set. */
export type IconGlyph = {
  /** The name under which the icon set knows this symbol. */
  name: string;
  width: number;
  height: number;
  paths: readonly IconPath[];
};
