/*
 * Shows the pairing scanner as a screen of its own. A scanned text is redeemed for a session,
 * which goes on to `connect`; a rejection reaches the scanner. The fallback pushes the sign-in
 * route instead.
 */
import { router } from 'expo-router';
import { useText } from '#/i18n/text-bundle';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { useMobileSession } from '../model/mobile-session';
import { redeemPairing } from '../model/redeem-pairing';
import { PairingScanner } from './pairing-scanner';

export function ScanQrCodeScreen() {
  const { t } = useText();
  const { connect } = useMobileSession();
  return (
    <Screen header={<Header title={t('mobile.start.connect.title')} back />}>
      <PairingScanner
        onScan={async (text) => connect(await redeemPairing(text, 'qr'))}
        fallbackLabel={t('mobile.start.connect.enterCode')}
        onFallback={() => router.push('/sign-in')}
      />
    </Screen>
  );
}
