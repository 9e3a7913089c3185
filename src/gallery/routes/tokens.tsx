/*
 * Draws the design tokens from the values that the app uses: colours from the current theme, tints
 * and text variants from the token tables. Names are read from the keys of those objects, so a
 * colour or variant added there shows up here without a change to this page. The fixed lines at
 * the end add the text styles that are switched by props, such as italic, mono and strike.
 */
import { View } from 'react-native';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { useColors } from '#/ui/theme';
import { type ColorToken, RADII, type TextVariant, TINTS, TYPE } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';
import { JAPANESE } from '../samples';

/**
 * Object.keys is typed as string[], hence the cast; the page shows the variants in the order in
 * which it lists them.
 */
const VARIANTS = Object.keys(TYPE) as TextVariant[];

export default function TokensPage() {
  const colors = useColors();
  return (
    <GalleryPage title="Tokens">
      <Specimen name="colours">
        <HStack wrap gap="m" px="gutter">
          {(Object.keys(colors) as ColorToken[]).map((token) => (
            <Box key={token} width={82} gap="xxs">
              <Box bg={token} height={44} radius="m" border />
              <Text variant="meta" tone="text2">
                {token}
              </Text>
            </Box>
          ))}
        </HStack>
      </Specimen>
      <Specimen name="tints">
        <HStack gap="m" px="gutter">
          {TINTS.map((tint) => (
            <View
              key={tint}
              style={{ width: 42, height: 42, borderRadius: RADII.avatar, backgroundColor: tint }}
            />
          ))}
        </HStack>
      </Specimen>
      <Specimen name="type">
        <Box px="gutter" gap="s">
          {VARIANTS.map((variant) => (
            <Text key={variant} variant={variant}>
              {`${variant} Agents 0123 ${JAPANESE.short}`}
            </Text>
          ))}
          <Text italic>Italic, as in a message</Text>
          <Text weight="700" italic>
            Bold italic
          </Text>
          <Text mono>npm run build --silent</Text>
          <Text strike underline>
            Struck and underlined
          </Text>
        </Box>
      </Specimen>
    </GalleryPage>
  );
}
