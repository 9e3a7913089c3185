import { useText } from '#/i18n/text-bundle';
import { useHasNetwork } from '#/shared/lib/use-has-network';
import { type Obstacle, type PageTexts, reasonText } from './page-state';
import { useSettingsServer } from './use-settings-server';

/** What the page says of its obstacle, for the rare one that says it in a place of its own. */
export function useReason() {
  const { t } = useText();
  const { server } = useSettingsServer();
  const hasNetwork = useHasNetwork();
  return (
    obstacle: Exclude<Obstacle, 'loading'>,
    texts: PageTexts = {},
    /** Something is still shown beneath. */
    above?: 'list' | 'form',
  ): string =>
    t(reasonText(obstacle, texts, { hasNetwork, isStarting: server?.isStarting, above }));
}
