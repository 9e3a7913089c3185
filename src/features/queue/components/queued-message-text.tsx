import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

/** What a message says, to read and to copy. */
export function QueuedMessageText({ children }: { children: string }) {
  return (
    <Box bg="surface" border radius="list" mx="gutter" p="l">
      <Text selectable>{children}</Text>
    </Box>
  );
}
