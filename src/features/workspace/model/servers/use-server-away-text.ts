import { type TextBundle, useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { useLinkStatus } from './use-link-status';

/**
 * As `useAwayText`, for one server. One that can't work with this phone does not come back by itself: the user has to
 * know why, and do something about it.
 */
export function useServerAwayText(serverId: string): TextBundle['t'] {
  const { sourceText } = useText();
  const awayText = useAwayText();
  const { phase, message } = useLinkStatus(serverId);
  return (key, values) =>
    phase === 'failed' && message ? sourceText(message) : awayText(key, values);
}
