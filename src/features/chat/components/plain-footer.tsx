/*
 * Stacks an offline note and an error above either the notice or the composer. The two lines on
 * top are independent of each other and of what follows, and an empty string counts as absent.
 */
import type { ReactNode } from 'react';
import { Box, Note, Text } from '#/ui';
import { SPACE } from '#/ui/tokens';

type Props = {
  offlineNote?: string;
  error?: string;
  /** Stands in place of the composer. */
  notice?: string;
  /**
   * Applied to the notice alone, as the larger of this and `SPACE.m`. A composer is drawn as it
   * is, so it has to leave that room itself.
   */
  bottomInset: number;
  composer: ReactNode;
};

/** What stands below the messages of a chat. */
export function PlainFooter({ offlineNote, error, notice, bottomInset, composer }: Props) {
  return (
    <>
      {offlineNote && <Note tone="warn">{offlineNote}</Note>}
      {error && (
        <Box px="gutter" pb="m">
          <Text variant="small" tone="bad" accessibilityRole="alert">
            {error}
          </Text>
        </Box>
      )}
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
