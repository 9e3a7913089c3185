import { FILLED_PATHS } from './filled-paths';
import type { IconGlyph, IconPath } from './icon-glyph';

export type IconWeight = 'bold' | 'fill';

/** The glyph in the asked weight; one without a filled drawing keeps its bold one. */
export function glyphPaths(glyph: IconGlyph, weight: IconWeight): readonly IconPath[] {
  const filled = weight === 'fill' && Object.hasOwn(FILLED_PATHS, glyph.name);
  return (filled && FILLED_PATHS[glyph.name]) || glyph.paths;
}
