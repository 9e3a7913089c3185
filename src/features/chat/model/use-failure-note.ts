import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { shallow } from 'zustand/shallow';
import { classifyFailure } from '#/features/analytics/model/classify-failure';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { reportMobileNotification, showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useHasLeft } from '#/shared/lib/use-has-left';

type Circumstances = { turnId?: string | null; isOnline?: boolean };

type Note = {
  code: ReturnType<typeof classifyFailure>;
  message: string;
  /** It holds no longer than these. */
  cause: Circumstances;
};

/** What went wrong last, until the user tries something else, or it is no longer so. */
export function useFailureNote(
  { provider, model }: Pick<WorkspaceAgent, 'provider' | 'model'>,
  now: Circumstances = {},
) {
  const { errorMessage } = useText();
  const [note, setNote] = useState<Note | null>(null);
  // Hidden only, it would come back by itself as soon as its cause does.
  if (note && !shallow({ ...now, ...note.cause }, now)) setNote(null);
  const hasLeft = useHasLeft();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (note && isFocused) {
      reportMobileNotification({ code: note.code }, 'turn', 'banner', { provider, model });
    }
  }, [note, isFocused, provider, model]);
  return {
    message: note?.message,
    clear: () => setNote(null),
    fail(error: unknown, fallback: string, cause: Circumstances = {}) {
      haptics.notification('error');
      const message = errorMessage(error, fallback);
      // Whoever has left would take it for done.
      if (hasLeft.current)
        showFailureAlert(error, 'turn', fallback, message === fallback ? undefined : message);
      else setNote({ code: classifyFailure(error), message, cause });
    },
  };
}
