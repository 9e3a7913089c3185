import { useText } from '#/i18n/text-bundle';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { HStack } from '../primitives/box';
import { Note } from './cards';
import { Button } from './controls';

/** Above rows that are shown although others, or newer ones, could not be loaded. */
export function LoadFailedNote({ text, onRetry }: { text: string; onRetry?: () => unknown }) {
  const { t } = useText();
  const { refreshing, refresh } = useRefreshing(async () => onRetry?.());
  return (
    <>
      <Note tone="bad">{text}</Note>
      {onRetry && (
        <HStack px="gutter" pb="l">
          <Button label={t('common.retry')} loading={refreshing} onPress={refresh} />
        </HStack>
      )}
    </>
  );
}
