/*
 * Wraps the shared code scanner for pairing and reports its course to analytics. Opening is
 * reported on mount, the camera answer when it comes, and a cancel on unmount unless a scan is
 * still running or has succeeded. `scan` and the unmount cleanup share one ref, which needs no
 * redraw because nothing on the screen depends on it.
 */
import { useEffect, useRef } from 'react';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useText } from '#/i18n/text-bundle';
import { CodeScanner } from '#/ui/blocks/code-scanner';

export type PairingScannerProps = {
  /** Signs in with the text of a code; a rejection is shown. */
  onScan: (text: string) => Promise<void>;
  fallbackLabel: string;
  onFallback: () => void;
};

type PairingStep = {
  action: 'scanner_opened' | 'cancel' | 'camera_permission';
  result: 'succeeded' | 'failed' | 'cancelled';
  failure_code?: 'permission_denied';
};

const track = (step: PairingStep) =>
  mobileAnalytics.scope().track('mobile_pairing_action', { entry_point: 'qr', ...step });

/** Reads the code by which a computer signs a phone in. */
export function PairingScanner({ onScan, fallbackLabel, onFallback }: PairingScannerProps) {
  const { t } = useText();
  /** A code was taken, and has not failed. */
  const underWay = useRef(false);

  useEffect(() => {
    track({ action: 'scanner_opened', result: 'succeeded' });
    return () => {
      if (!underWay.current) track({ action: 'cancel', result: 'cancelled' });
    };
  }, []);

  async function scan(text: string): Promise<void> {
    // Set before the wait, because `onScan` may lead away from this screen before its promise
    // settles, and the cleanup must not count that as a cancel.
    underWay.current = true;
    try {
      await onScan(text);
    } catch (error) {
      // After a failure, leaving counts as a cancel again. The error is thrown on so that the
      // promise given to `CodeScanner` rejects as well.
      underWay.current = false;
      throw error;
    }
  }

  const cameraAnswered = (granted: boolean) =>
    track(
      granted
        ? { action: 'camera_permission', result: 'succeeded' }
        : {
            action: 'camera_permission',
            result: 'failed',
            failure_code: 'permission_denied',
          },
    );

  return (
    <CodeScanner
      texts={{
        intro: t('mobile.start.connect.intro'),
        content: t('mobile.start.link.label'),
        cameraReason: t('mobile.auth.camera.pairingReason'),
        looking: t('mobile.start.connect.looking'),
        reading: t('mobile.auth.scanner.connecting'),
        failed: t('mobile.auth.scanner.connectFailed'),
      }}
      onScan={scan}
      onCameraAnswer={cameraAnswered}
      fallbackLabel={fallbackLabel}
      onFallback={onFallback}
    />
  );
}
