import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { classifyFailure } from '#/features/analytics/model/classify-failure';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { reportMobileNotification } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

type Note = {
  code: ReturnType<typeof classifyFailure>;
  message: string;
  /** It is about this turn alone. */
  turnId?: string;
};

/** What went wrong last, until the user tries something else, or the turn has ended that it was about. */
export function useFailureNote(
  { provider, model }: Pick<WorkspaceAgent, 'provider' | 'model'>,
  activeTurnId: string | null = null,
) {
  const { errorMessage } = useText();
  const [last, setNote] = useState<Note | null>(null);
  const isOver = last?.turnId !== undefined && last.turnId !== activeTurnId;
  const note = isOver ? null : last;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (note && isFocused) {
      reportMobileNotification({ code: note.code }, 'turn', 'banner', { provider, model });
    }
  }, [note, isFocused, provider, model]);
  return {
    message: note?.message,
    clear: () => setNote(null),
    fail(error: unknown, fallback: string, turnId?: string) {
      haptics.notification('error');
      setNote({ code: classifyFailure(error), message: errorMessage(error, fallback), turnId });
    },
  };
}
