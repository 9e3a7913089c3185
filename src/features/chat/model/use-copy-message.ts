import { useEffect, useState } from 'react';
import { currentText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

const COPIED_MS = 1400;

/** `copied` says so for a moment. `copy` resolves to false after it has told the user of a failure. */
export function useCopyMessage(text: string): { copied: boolean; copy: () => Promise<boolean> } {
  // A new object each time, so that the moment begins anew.
  const [last, setLast] = useState<{ text: string }>();
  useEffect(() => {
    if (!last) return undefined;
    const timer = setTimeout(() => setLast(undefined), COPIED_MS);
    return () => clearTimeout(timer);
  }, [last]);

  const copy = async () => {
    try {
      await clipboard.write(text);
    } catch (error) {
      haptics.notification('error');
      const { t } = currentText();
      showFailureAlert(
        error,
        'turn',
        t('mobile.chat.message.copyFailed'),
        t('mobile.chat.copyFailedMessage'),
      );
      return false;
    }
    setLast({ text });
    haptics.notification('success');
    return true;
  };
  return { copied: last?.text === text, copy };
}
