import { useServerAwayText } from '#/features/workspace/model/servers/use-server-away-text';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { type Obstacle, type PageTexts, reasonText } from './page-state';
import { useSettingsServer } from './use-settings-server';

/** What the page says of its obstacle, for the rare one that says it in a place of its own. */
export function useReason() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const awayText = useAwayText();
  const serverAwayText = useServerAwayText(serverId);
  return (
    obstacle: Exclude<Obstacle, 'loading'>,
    texts: PageTexts = {},
    /** Something is still shown beneath. */
    above?: 'list' | 'form',
  ): string => {
    const key = reasonText(obstacle, texts, { isStarting: server?.isStarting, above });
    if (obstacle === 'away') return serverAwayText(key);
    // It may be the account service that has not answered.
    return obstacle === 'failed' ? awayText(key) : t(key);
  };
}
