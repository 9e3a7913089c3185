import { GLYPHS } from '../icons/glyphs';
import { Row, type RowProps } from './list';
import { IconTile } from './states';

/** Deletes, removes or revokes something. It stands last on its page, and whoever presses it is asked first. */
export function DestructiveRow(row: Omit<RowProps, 'destructive' | 'leading'>) {
  return <Row {...row} destructive leading={<IconTile glyph={GLYPHS.trash3} tone="bad" />} />;
}
