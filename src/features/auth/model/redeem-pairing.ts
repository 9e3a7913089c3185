import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { redeemMobileConnectUrl } from '../api/mobile-auth/pairing-redemption';
import type { MobileSession } from '../api/mobile-auth/session-records';

/** Signs in with a pairing link, whether it was scanned or came as a text. */
export function redeemPairing(link: string, entryPoint: 'qr' | 'link'): Promise<MobileSession> {
  return mobileAnalytics.operation(
    'mobile_pairing_action',
    { action: 'redeem', entry_point: entryPoint },
    () => redeemMobileConnectUrl(link),
  );
}
