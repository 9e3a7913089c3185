import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { View } from 'react-native';
import { graphemes } from '#/base/graphemes';
import { GLYPHS } from '../icons/glyphs';
import { Icon } from '../primitives/icon';
import { Text } from '../primitives/text';
import { useColors } from '../theme';
import { RADII, SIZES, tintFor } from '../tokens';

/** The first character of a name, as a letter tile shows it. */
export function initialOf(text: string): string {
  return graphemes(text.trim())[0]?.toLocaleUpperCase() ?? '?';
}

/** From this size on the letter is a large one. */
const LARGE = 60;

export type AvatarProps = {
  label: string;
  /** Keeps the colour when the name changes. */
  id?: string;
  size?: number;
  imageUri?: string;
  /** Takes the place of the initial. */
  symbol?: string;
};

/** The picture of a person, server, channel or file, or a coloured tile with its initial. */
export const Avatar = memo(function Avatar({
  label,
  id,
  size = SIZES.avatar,
  imageUri,
  symbol,
}: AvatarProps) {
  const [failedUri, setFailedUri] = useState<string>();
  const shape = { width: size, height: size, borderRadius: (size / SIZES.avatar) * RADII.avatar };
  if (imageUri && imageUri !== failedUri) {
    return (
      <Image
        source={imageUri}
        cachePolicy="memory-disk"
        onError={() => setFailedUri(imageUri)}
        accessibilityIgnoresInvertColors
        style={shape}
      />
    );
  }
  return (
    <View
      aria-hidden
      style={[
        shape,
        { alignItems: 'center', justifyContent: 'center', backgroundColor: tintFor(id ?? label) },
      ]}
    >
      <Text
        variant={size >= LARGE ? 'feature' : 'rowTitle'}
        weight="700"
        style={{ color: '#ffffff' }}
      >
        {symbol ?? initialOf(label)}
      </Text>
    </View>
  );
});

/** The dashed tile of an entry that adds something. */
export function AddAvatar({ size = SIZES.avatar }: { size?: number }) {
  const colors = useColors();
  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: RADII.avatar,
        borderWidth: 1,
        borderStyle: 'dashed',
        borderColor: colors.text3,
        backgroundColor: colors.surface2,
      }}
    >
      <Icon glyph={GLYPHS.plus} size={SIZES.icon} />
    </View>
  );
}
