/*
 * Shows the app's icons: first a chosen few in their filled form, then the whole set with names.
 * The second part reads the glyph table itself, so a new glyph appears there without a change
 * here.
 */
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';

/**
 * Picked by hand, so a glyph has to be added here to be seen filled. The glyph's name is the key
 * below; list none twice.
 */
const FILLED: IconGlyph[] = [
  GLYPHS.message2,
  GLYPHS.calendarDays,
  GLYPHS.bell1,
  GLYPHS.user4,
  GLYPHS.bookmark,
  GLYPHS.star,
  GLYPHS.play,
  GLYPHS.pause,
  GLYPHS.stop,
];

/**
 * The label under each icon is its key in the table, the name to write in code.
 */
export default function IconsPage() {
  return (
    <GalleryPage title="Icons">
      <Specimen name="filled">
        <HStack gap="m" px="gutter">
          {FILLED.map((glyph) => (
            <Icon key={glyph.name} glyph={glyph} filled tone="accentText" size={SIZES.iconTab} />
          ))}
        </HStack>
      </Specimen>
      <Specimen name="glyphs">
        <HStack wrap gap="xs" px="gutter" align="flex-start">
          {Object.entries(GLYPHS).map(([name, glyph]) => (
            <Box key={name} width={84} align="center" gap="xs" py="m">
              <Icon glyph={glyph} size={SIZES.iconRow} />
              <Text variant="nav" tone="text2" align="center">
                {name}
              </Text>
            </Box>
          ))}
        </HStack>
      </Specimen>
    </GalleryPage>
  );
}
