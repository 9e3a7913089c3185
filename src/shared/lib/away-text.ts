import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText, type TextBundle, useText } from '#/i18n/text-bundle';
import { hasNetwork, useHasNetwork } from './use-has-network';

type Say = TextBundle['t'];

/** Whoever reads these can send something, and has to know what becomes of it. */
const SENDS_LATER: ReadonlySet<MobileKey> = new Set([
  'mobile.chat.outbox.sendsWhenOnline',
  'mobile.personal.capture.offline',
  'mobile.share.waiting',
]);

const sayWith =
  (t: Say, isConnected: boolean): Say =>
  (key, values) => {
    if (isConnected) return t(key, values);
    return t(SENDS_LATER.has(key) ? 'mobile.home.link.offlineSends' : 'mobile.home.link.offline');
  };

/** Says what has to wait for a server that is away. Without a network no server is at fault, and that is said. */
export const useAwayText = (): Say => sayWith(useText().t, useHasNetwork());

/** The same for all other code: what is true at this moment. */
export const awayText: Say = (key, values) => sayWith(currentText().t, hasNetwork())(key, values);
