/*
 * Lists a message's attachments by name, one card each, on the side of the message's sender.
 */
import { memo } from 'react';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { MessageFilesProps } from '../model/content-types';

/** What a message carries beside its text. */
export const MessageFiles = memo(function MessageFiles({ message, mine }: MessageFilesProps) {
  // A missing list and an empty one both end here, so no empty box is left in the layout.
  if (!message.attachments?.length) return null;
  return (
    <Box gap="s" self={mine ? 'flex-end' : 'flex-start'}>
      {message.attachments.map(({ id, name }) => (
        <Box key={id} bg="surface" border radius="list" p="l">
          <Text variant="smallStrong" numberOfLines={2}>
            {name}
          </Text>
        </Box>
      ))}
    </Box>
  );
});
