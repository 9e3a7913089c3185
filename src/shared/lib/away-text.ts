import { currentText, type TextBundle, useText } from '#/i18n/text-bundle';
import { hasNetwork, useHasNetwork } from './use-has-network';

type Say = TextBundle['t'];

const sayWith =
  (t: Say, isConnected: boolean): Say =>
  (key, values) =>
    isConnected ? t(key, values) : t('mobile.home.link.offline');

/** Says what has to wait for a server that is away. Without a network no server is at fault, and that is said. */
export const useAwayText = (): Say => sayWith(useText().t, useHasNetwork());

/** The same for all other code: what is true at this moment. */
export const awayText: Say = (key, values) => sayWith(currentText().t, hasNetwork())(key, values);
