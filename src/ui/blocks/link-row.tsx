import type { Href } from 'expo-router';
import { memo } from 'react';
import { openPage } from '#/shared/lib/open-page';
import type { IconGlyph } from '../icons/icon-glyph';
import { Row, type RowProps } from './list';
import { IconTile } from './states';

export type LinkRowProps = RowProps & {
  /** Stands at the start of the row. */
  glyph?: IconGlyph;
  /** Where the row leads, unless it has a press of its own. */
  href?: Href;
  /** The subtitle is still to come, and has its place: the rows below stay where they are. */
  isPending?: boolean;
};

/** Leads to another page. Takes all that a row takes. */
export const LinkRow = memo(function LinkRow({
  glyph,
  href,
  isPending = false,
  subtitle = isPending ? '\u00a0' : undefined,
  ...row
}: LinkRowProps) {
  return (
    <Row
      leading={glyph && <IconTile glyph={glyph} />}
      wrap
      chevron
      subtitle={subtitle}
      onPress={href ? () => openPage(href) : undefined}
      {...row}
    />
  );
});
