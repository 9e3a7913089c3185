import { useTimeToRead } from '#/shared/time/use-time-to-read';
import { Box, type BoxProps } from '#/ui/primitives/box';

type Props = Omit<BoxProps, 'style'> & {
  /** What the user answers here. */
  shown: unknown;
  /** How long they need once it has changed. */
  changeMs?: number;
};

/** Takes no taps before the user has had the time to see what is there now. */
export function ReadFirst({ shown, changeMs, ...box }: Props) {
  const isRead = useTimeToRead(shown, changeMs);
  return <Box {...box} style={{ pointerEvents: isRead ? 'auto' : 'none' }} />;
}
