import { Spinning } from '#/ui/blocks/states';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';

type PlayDiscProps = { glyph: IconGlyph; size: number; iconSize: number; busy: boolean };

/** The round face of a button that plays something; it turns while there is nothing to play yet. */
export function PlayDisc({ glyph, size, iconSize, busy }: PlayDiscProps) {
  return (
    <Box bg="accent" radius="pill" align="center" justify="center" width={size} height={size}>
      {busy ? (
        <Spinning tone="onAccent" size={iconSize} />
      ) : (
        <Icon glyph={glyph} tone="onAccent" size={iconSize} filled />
      )}
    </Box>
  );
}
