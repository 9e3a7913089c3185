import { useText } from '#/i18n/text-bundle';
import { useLasting } from '#/shared/lib/use-lasting';
import { Spinning } from '#/ui/blocks/states';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';

type Props = {
  /** The live rows are on their way. */
  refreshing: boolean;
  /** When the rows that are shown were saved; null when they are live. */
  savedAt: number | null;
};

/** Says in one line how fresh the rows of a tab are. */
export function TabStatus({ refreshing, savedAt }: Props) {
  const { t, format } = useText();
  const isSlow = useLasting(refreshing);
  if (!isSlow && savedAt === null) return null;
  const time = (at: number) =>
    format.date(at, {
      hour: 'numeric',
      minute: '2-digit',
      ...(at < new Date().setHours(0, 0, 0, 0) && { weekday: 'short' }),
    });
  const text =
    refreshing || savedAt === null
      ? t('mobile.personal.updating')
      : t('mobile.personal.savedAt', { time: time(savedAt) });
  return (
    <HStack accessible accessibilityLabel={text} gap="s" px="xxl" py="s">
      {refreshing && <Spinning size={SIZES.iconSmall} tone="text3" />}
      <Text variant="caption" tone="text3" style={{ flexShrink: 1 }}>
        {text}
      </Text>
    </HStack>
  );
}
