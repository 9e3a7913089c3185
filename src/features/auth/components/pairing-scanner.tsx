import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useText } from '../../../i18n/text-bundle';
import { appState } from '../../../platform/app-state';
import { type CameraAccess, QrCamera, useCameraAccess } from '../../../platform/qr-camera';
import { systemSettings } from '../../../platform/system-settings';
import { haptics } from '../../../shared/lib/haptics';
import { Box, Button, CallToAction, EmptyState, Paragraph, Spinning, Text } from '../../../ui';
import { GLYPHS } from '../../../ui/icons/glyphs';
import { ScanFrame } from '../../../ui/scan-frame';
import { mobileAnalytics } from '../../analytics/model/mobile-analytics';

export type PairingScannerProps = {
  /** Signs in with the text of a code; a rejection is shown. */
  onScan: (text: string) => Promise<void>;
  fallbackLabel: string;
  onFallback: () => void;
};

type ScanState =
  | { status: 'idle' | 'connecting' }
  | { status: 'error'; source: 'connection' | 'camera'; message: string };

function track(
  properties: { action: 'scanner_opened' | 'cancel' | 'camera_permission' } & (
    | { result: 'succeeded' | 'cancelled' }
    | { result: 'failed'; failure_code: 'permission_denied' }
  ),
): void {
  mobileAnalytics.scope().track('mobile_pairing_action', { entry_point: 'qr', ...properties });
}

/** Reads the code that a computer shows, one at a time. */
export function PairingScanner({ onScan, fallbackLabel, onFallback }: PairingScannerProps) {
  const { t } = useText();
  const access = useCameraAccess();
  const inForeground = useForegroundPermission(access);
  const isFocused = useIsFocused();
  const { state, cameraGeneration, read, cameraFailed, scanAgain } = useScan(onScan);
  const { permission } = access;
  const fallback = (
    <CallToAction>
      <Button
        wide
        label={fallbackLabel}
        disabled={state.status === 'connecting'}
        onPress={onFallback}
      />
    </CallToAction>
  );
  if (permission && !permission.granted) {
    return (
      <>
        <CameraQuestion access={access} canAskAgain={permission.canAskAgain} />
        {fallback}
      </>
    );
  }
  return (
    <>
      <Paragraph>{t('mobile.start.connect.intro')}</Paragraph>
      <ScanFrame>
        {permission && isFocused && inForeground && (
          <QrCamera
            key={cameraGeneration}
            label={t('mobile.start.link.label')}
            onScan={read}
            onFailure={cameraFailed}
          />
        )}
      </ScanFrame>
      <ScanStatus state={state} onScanAgain={scanAgain} />
      {fallback}
    </>
  );
}

/** Takes one code, and no other until the user asks for it. */
function useScan(onScan: (text: string) => Promise<void>) {
  const { t, errorMessage } = useText();
  const [state, setState] = useState<ScanState>({ status: 'idle' });
  const [cameraGeneration, setCameraGeneration] = useState(0);
  const locked = useRef(false);
  /** Leaving the scanner is then no sign of having given up. */
  const underWay = useRef(false);

  useEffect(() => {
    track({ action: 'scanner_opened', result: 'succeeded' });
    return () => {
      if (!underWay.current) track({ action: 'cancel', result: 'cancelled' });
    };
  }, []);

  return {
    state,
    cameraGeneration,
    async read(text: string): Promise<void> {
      if (locked.current) return;
      locked.current = true;
      underWay.current = true;
      setState({ status: 'connecting' });
      try {
        await onScan(text);
        // It stays like this until the signed-in screens take over.
        haptics.notification('success');
      } catch (error) {
        underWay.current = false;
        haptics.notification('error');
        const message = errorMessage(error, t('mobile.auth.scanner.connectFallback'));
        setState({ status: 'error', source: 'connection', message });
      }
    },
    cameraFailed(): void {
      locked.current = true;
      const message = t('mobile.auth.scanner.cameraFailed');
      setState({ status: 'error', source: 'camera', message });
    },
    scanAgain(): void {
      // A camera that has failed once stays dark.
      if (state.status === 'error' && state.source === 'camera') {
        setCameraGeneration((generation) => generation + 1);
      }
      locked.current = false;
      setState({ status: 'idle' });
    },
  };
}

/** Whether the app is in use. Whoever comes back may have changed the permission in the settings. */
function useForegroundPermission({ permission, refresh }: CameraAccess): boolean {
  const [inForeground, setInForeground] = useState(() => appState.current() === 'active');
  const returned = useEffectEvent(() => {
    if (!permission?.granted) refresh();
  });
  useEffect(
    () =>
      appState.subscribe((state) => {
        setInForeground(state === 'active');
        if (state === 'active') returned();
      }),
    [],
  );
  return inForeground;
}

function CameraQuestion({ access, canAskAgain }: { access: CameraAccess; canAskAgain: boolean }) {
  const { t } = useText();
  async function allow() {
    const granted = await access.ask().then(
      (answer) => answer.granted,
      () => false,
    );
    track({
      action: 'camera_permission',
      ...(granted
        ? { result: 'succeeded' }
        : { result: 'failed', failure_code: 'permission_denied' }),
    });
  }
  return (
    <EmptyState
      glyph={GLYPHS.camera}
      title={t('mobile.auth.camera.title')}
      body={t(canAskAgain ? 'mobile.auth.camera.pairingReason' : 'mobile.auth.camera.blocked')}
      action={t(canAskAgain ? 'mobile.auth.camera.allow' : 'mobile.auth.camera.openSettings')}
      onAction={canAskAgain ? allow : systemSettings.openApp}
    />
  );
}

function ScanStatus({ state, onScanAgain }: { state: ScanState; onScanAgain: () => void }) {
  const { t } = useText();
  const connecting = state.status === 'connecting';
  return (
    <Box accessibilityLiveRegion="polite" align="center" gap="m" px="xxl">
      {state.status === 'error' ? (
        <>
          <Text variant="rowTitle" tone="bad" align="center" accessibilityRole="alert">
            {t('mobile.auth.scanner.connectFailed')}
          </Text>
          <Text variant="small" tone="text2" align="center" selectable>
            {state.message}
          </Text>
          <Button label={t('mobile.auth.scanner.scanAgain')} onPress={onScanAgain} />
        </>
      ) : (
        <>
          {connecting && <Spinning />}
          <Text variant="small" tone="text2" align="center">
            {t(connecting ? 'mobile.auth.scanner.connecting' : 'mobile.start.connect.looking')}
          </Text>
        </>
      )}
    </Box>
  );
}
