import { Box, Note, Text } from '#/ui';
import { SPACE } from '#/ui/tokens';
import type { ChatFooterProps } from '../model/composer-types';

/** What stands below the messages of a chat: what needs the user now, and where the user writes. */
export function ChatFooter(props: ChatFooterProps) {
  const { offlineNote, error, notice, bottomInset, composer } = props;
  return (
    <>
      {offlineNote ? <Note tone="warn">{offlineNote}</Note> : null}
      {error ? (
        <Box px="gutter" pb="m">
          <Text variant="small" tone="bad" accessibilityRole="alert">
            {error}
          </Text>
        </Box>
      ) : null}
      {notice ? (
        <Box px="xxl" style={{ paddingBottom: Math.max(SPACE.m, bottomInset) }}>
          <Text variant="caption" tone="text2" align="center">
            {notice}
          </Text>
        </Box>
      ) : (
        composer
      )}
    </>
  );
}
