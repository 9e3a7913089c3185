import { useText } from '#/i18n/text-bundle';
import { HStack } from '../primitives/box';
import { Note } from './cards';
import { Button } from './controls';

/** Above rows that are shown although others could not be loaded. */
export function LoadFailedNote({ text, onRetry }: { text: string; onRetry?: () => unknown }) {
  const { t } = useText();
  return (
    <>
      <Note tone="bad">{text}</Note>
      {onRetry && (
        <HStack px="gutter" pb="l">
          <Button label={t('common.retry')} onPress={onRetry} />
        </HStack>
      )}
    </>
  );
}
