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
};

/** Leads to another page. Takes all that a row takes. */
export const LinkRow = memo(function LinkRow({ glyph, href, ...row }: LinkRowProps) {
  return (
    <Row
      leading={glyph && <IconTile glyph={glyph} />}
      wrap
      chevron
      onPress={href ? () => openPage(href) : undefined}
      {...row}
    />
  );
});
