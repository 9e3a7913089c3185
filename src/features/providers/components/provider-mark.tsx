import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { Box } from '#/ui/primitives/box';
import { useColors } from '#/ui/theme';
import { SIZES } from '#/ui/tokens';
import { providerLogoShape } from '../model/provider-logos';

/** The others are drawn in the colour of the text. */
const PROVIDER_MARK_COLORS: { readonly [Id in AgentProvider]?: string } = {
  claude: '#d97757',
  antigravity: '#8e75b2',
};

/** The logo of a provider. Its name stands beside it. */
export const ProviderMark = memo(function ProviderMark({
  provider,
  size,
}: {
  provider: AgentProvider;
  size: number;
}) {
  const colors = useColors();
  const { viewBox, paths } = providerLogoShape(provider);
  return (
    <Svg width={size} height={size} viewBox={viewBox} aria-hidden>
      {paths.map(({ d, opacity, evenOdd }) => (
        <Path
          key={d}
          d={d}
          fill={PROVIDER_MARK_COLORS[provider] ?? colors.text}
          opacity={opacity}
          fillRule={evenOdd ? 'evenodd' : 'nonzero'}
        />
      ))}
    </Svg>
  );
});

/** The logo at the start of a row. */
export function ProviderTile({ provider }: { provider: AgentProvider }) {
  return (
    <Box width={SIZES.iconTile} height={SIZES.iconTile} align="center" justify="center">
      <ProviderMark provider={provider} size={SIZES.iconRow} />
    </Box>
  );
}
