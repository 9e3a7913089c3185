import { useText } from '#/i18n/text-bundle';
import { Spinning } from '#/ui/blocks/states';
import { Box } from '#/ui/primitives/box';
import { SIZES } from '#/ui/tokens';

/** Stands in the place of a button while that has to wait. */
export function BusyControl() {
  const { t } = useText();
  const size = SIZES.composerControl;
  return (
    <Box
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('common.loading')}
      width={size}
      height={size}
      align="center"
      justify="center"
    >
      <Spinning />
    </Box>
  );
}
