/*
 * Shows a camera view that hands the text of a QR code to the caller, or a question for the camera
 * permission when it is denied. A scan goes from idle to reading and ends in an error or stays
 * there until another screen takes over. A lock admits one code at a time and is opened only by
 * the user's wish to scan again. The camera is mounted only while the permission is granted, the
 * screen has focus and the app is active. The way around scanning stays on the page in all these
 * cases.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { appState } from '#/platform/app-state';
import { type CameraAccess, QrCamera, useCameraAccess } from '#/platform/qr-camera';
import { systemSettings } from '#/platform/system-settings';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { GLYPHS } from '../icons/glyphs';
import { Box } from '../primitives/box';
import { Text } from '../primitives/text';
import { Button } from './controls';
import { CallToAction, Paragraph } from './list';
import { ScanFrame } from './scan-frame';
import { EmptyState, Spinning } from './states';

export type CodeScannerProps = {
  texts: {
    intro: string;
    /** What the code holds. */
    content: string;
    /** Why the app asks for the camera. */
    cameraReason: string;
    /**
     * Shown and spoken while the camera waits for a code; `reading` takes its place until `onScan`
     * settles.
     */
    looking: string;
    reading: string;
    /** Stands over the reason of a failure; without it, the reason speaks for itself. */
    failed?: string;
  };
  /** Takes the text of a code; a rejection is shown. */
  onScan: (text: string) => Promise<void>;
  /**
   * Hears the answer to the app's own question, not a change made in the system settings.
   */
  onCameraAnswer?: (granted: boolean) => void;
  /** Another way, for whoever can't scan. */
  fallbackLabel: string;
  onFallback: () => void;
};

/**
 * `source` tells whether the code or the camera failed, because only a camera failure needs a new
 * camera before the next try.
 */
type ScanState =
  { status: 'idle' | 'reading' } | { status: 'error'; source: 'code' | 'camera'; message: string };

/** Reads QR codes with the camera, one at a time. */
export function CodeScanner(props: CodeScannerProps) {
  const { texts, onScan, onCameraAnswer, fallbackLabel, onFallback } = props;
  const access = useCameraAccess();
  const inForeground = useForegroundPermission(access);
  const isFocused = useIsFocused();
  const { state, cameraGeneration, read, cameraFailed, scanAgain } = useScan(onScan);
  // Empty until the access is known. The scan frame is then shown without a camera, so the
  // question doesn't flash up for someone who has already agreed.
  const { permission } = access;
  return (
    <>
      {permission && !permission.granted ? (
        <CameraQuestion
          access={access}
          canAskAgain={permission.canAskAgain}
          reason={texts.cameraReason}
          onAnswer={onCameraAnswer}
        />
      ) : (
        <>
          <Paragraph>{texts.intro}</Paragraph>
          <ScanFrame>
            {permission && isFocused && inForeground && (
              <QrCamera
                key={cameraGeneration}
                label={texts.content}
                onScan={read}
                onFailure={cameraFailed}
              />
            )}
          </ScanFrame>
          <ScanStatus state={state} texts={texts} onScanAgain={scanAgain} />
        </>
      )}
      <CallToAction>
        <Button
          wide
          label={fallbackLabel}
          disabled={state.status === 'reading'}
          onPress={onFallback}
        />
      </CallToAction>
    </>
  );
}

/** After one code no other is taken until the user asks for it. */
function useScan(onScan: (text: string) => Promise<void>) {
  const { t, errorMessage } = useText();
  const [state, setState] = useState<ScanState>({ status: 'idle' });
  // The React key of the camera: a higher number unmounts the old view and mounts a fresh one.
  const [cameraGeneration, setCameraGeneration] = useState(0);
  // A ref and not state, since the camera can report the same code several times before the next
  // render, and state would still read as unlocked.
  const locked = useRef(false);

  return {
    state,
    cameraGeneration,
    async read(text: string): Promise<void> {
      // Drops the code silently; nothing is queued for later.
      if (locked.current) return;
      locked.current = true;
      // Also disables the fallback button, so the user can't leave on the other way while a code
      // is being handled.
      setState({ status: 'reading' });
      try {
        // After success the lock stays closed and the state stays `reading`, so the code still in
        // view isn't taken a second time.
        await onScan(text);
        // It stays like this until the next screen takes over.
        haptics.notification('success');
      } catch (error) {
        haptics.notification('error');
        // The translated fallback goes along for errors that bring no message of their own to
        // show.
        const message = errorMessage(error, t('mobile.auth.scanner.connectFallback'));
        setState({ status: 'error', source: 'code', message });
      }
    },
    cameraFailed(): void {
      // Closes the lock as well, so that a late code from the failing camera can't replace the
      // error with `reading`.
      locked.current = true;
      const message = t('mobile.auth.scanner.cameraFailed');
      setState({ status: 'error', source: 'camera', message });
    },
    scanAgain(): void {
      // A camera that has failed once stays dark.
      if (state.status === 'error' && state.source === 'camera') {
        setCameraGeneration((generation) => generation + 1);
      }
      // Opened only here. After a failed code the camera has stayed mounted, so it may take the
      // next code right away, even the same one.
      locked.current = false;
      setState({ status: 'idle' });
    },
  };
}

/** Whether the app is in use. Whoever comes back may have changed the permission in the settings. */
function useForegroundPermission({ permission, refresh }: CameraAccess): boolean {
  // Read once at mounting, because the subscription reports only later changes.
  const [inForeground, setInForeground] = useState(() => appState.current() === 'active');
  // The subscription below is made once and would keep the permission of the first render; this
  // callback sees the latest one.
  const returned = useLatestCallback(() => {
    // A granted permission needs no new look, so coming back to a working scanner costs no
    // request.
    if (permission?.granted) return;
    // Without an answer, the last one holds.
    refresh().catch(() => {});
  });
  useEffect(
    () =>
      appState.subscribe((state) => {
        // Going inactive takes the camera away too, and it is mounted again on return.
        setInForeground(state === 'active');
        if (state === 'active') returned();
      }),
    [],
  );
  return inForeground;
}

type CameraQuestionProps = {
  access: CameraAccess;
  /**
   * False once the system no longer shows its dialog. The text and the button then change to
   * opening the settings, and the return from there refreshes the permission.
   */
  canAskAgain: boolean;
  reason: string;
  onAnswer?: (granted: boolean) => void;
};

function CameraQuestion({ access, canAskAgain, reason, onAnswer }: CameraQuestionProps) {
  const { t } = useText();
  const allow = async () => {
    // A request that fails counts as a refusal, so `onAnswer` gets an answer either way and the
    // button press leaves no unhandled rejection.
    const { granted } = await access.ask().catch(() => ({ granted: false }));
    onAnswer?.(granted);
  };
  return (
    <EmptyState
      glyph={GLYPHS.camera}
      title={t('mobile.auth.camera.title')}
      body={canAskAgain ? reason : t('mobile.auth.camera.blocked')}
      action={t(canAskAgain ? 'mobile.auth.camera.allow' : 'mobile.auth.camera.openSettings')}
      onAction={canAskAgain ? allow : systemSettings.openApp}
    />
  );
}

type ScanStatusProps = {
  state: ScanState;
  texts: CodeScannerProps['texts'];
  onScanAgain: () => void;
};

function ScanStatus({ state, texts, onScanAgain }: ScanStatusProps) {
  const { t } = useText();
  const reading = state.status === 'reading';
  const progress = reading ? texts.reading : texts.looking;
  // Speaks what the box shows. With a heading, the two parts are joined by a line break; without
  // one, `trim` removes the break that would be left in front of the message.
  useSpokenRegion(
    state.status === 'error' ? `${texts.failed ?? ''}\n${state.message}`.trim() : progress,
  );
  return (
    <Box accessibilityLiveRegion="polite" align="center" gap="m" px="xxl">
      {state.status === 'error' ? (
        <>
          {texts.failed === undefined ? (
            <Text variant="small" tone="bad" align="center" accessibilityRole="alert">
              {state.message}
            </Text>
          ) : (
            <>
              <Text variant="rowTitle" tone="bad" align="center" accessibilityRole="alert">
                {texts.failed}
              </Text>
              <Text variant="small" tone="text2" align="center" selectable>
                {state.message}
              </Text>
            </>
          )}
          <Button label={t('mobile.auth.scanner.scanAgain')} onPress={onScanAgain} />
        </>
      ) : (
        <>
          {reading && <Spinning />}
          <Text variant="small" tone="text2" align="center">
            {progress}
          </Text>
        </>
      )}
    </Box>
  );
}
