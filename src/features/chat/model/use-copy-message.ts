import { useCopy } from '#/shared/lib/use-copy';

const COPIED_MS = 1400;

/** `copied` says so for a moment. `copy` resolves to false after it has told the user of a failure. */
export function useCopyMessage(text: string): { copied: boolean; copy: () => Promise<boolean> } {
  const { copied, copy } = useCopy({
    forMs: COPIED_MS,
    failed: 'mobile.chat.message.copyFailed',
    failedBody: 'mobile.chat.copyFailedMessage',
  });
  return { copied: copied === text, copy: () => copy(text) };
}
