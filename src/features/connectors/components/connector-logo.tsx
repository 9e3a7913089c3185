import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { useColors } from '#/ui/theme';
import { SIZES } from '#/ui/tokens';
import type { MobileConnectorId } from '../model/connector-states';
import {
  DISCORD_MARK_PATH,
  GITHUB_MARK_PATH,
  ONEPASSWORD_MARK_PATH,
  SLACK_MARK_PATH,
  TELEGRAM_MARK_PATH,
} from './connector-marks';

/** Bitwarden is a padlock. */
const MARK_PATHS: Partial<Record<MobileConnectorId, string>> = {
  slack: SLACK_MARK_PATH,
  discord: DISCORD_MARK_PATH,
  telegram: TELEGRAM_MARK_PATH,
  github: GITHUB_MARK_PATH,
  onepassword: ONEPASSWORD_MARK_PATH,
};

/** The mark of a service: bare in a row, on a tile where it is larger. Its name stands beside it. */
export const ConnectorLogo = memo(function ConnectorLogo({
  id,
  size = SIZES.iconTile,
}: {
  id: MobileConnectorId;
  size?: number;
}) {
  const colors = useColors();
  const isLarge = size > SIZES.iconTile;
  const markSize = isLarge ? Math.round(size * 0.55) : SIZES.iconRow;
  const path = MARK_PATHS[id];
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        ...(isLarge && {
          backgroundColor: colors.surface2,
          borderRadius: Math.round(size * 0.28),
        }),
      }}
    >
      {path ? (
        <Svg width={markSize} height={markSize} viewBox="0 0 24 24">
          <Path d={path} fill={colors.text} />
        </Svg>
      ) : (
        <Icon glyph={GLYPHS.lock} size={markSize} tone="text" />
      )}
    </View>
  );
});
