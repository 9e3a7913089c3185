/*
 * Reads QR codes from the browser's camera, and offers a text field for typed or pasted ones.
 * `useCameraAccess` puts the browser's answers into the phone's kind of permission. `QrCamera`
 * starts `film` when it mounts and ends it through an abort signal when it goes. Without a camera
 * `film` returns quietly, so the field alone remains and no failure is told.
 */
import { useEffect, useRef, useState } from 'react';
import { endStream } from './media-stream.web';
import type { CameraAccess, CameraPermission, QrCameraProps } from './qr-camera';
import { useLatestCallback } from './use-latest-callback';

const READ_EVERY_MS = 200;
const GRANTED: CameraPermission = { granted: true, canAskAgain: true };

/**
 * While the video is hidden the field sits in the middle. Once the video shows, the field lies
 * near the bottom, unseen until it has the focus.
 */
const STYLES = `
.qr-camera { position: absolute; inset: 0; }
.qr-camera video { width: 100%; height: 100%; object-fit: cover; }
.qr-camera input {
  position: absolute;
  right: 32px;
  bottom: 32px;
  left: 32px;
  box-sizing: border-box;
  width: auto;
  height: 44px;
  padding: 0 14px;
  border: 0;
  border-radius: 22px;
  color: light-dark(#071522, #f5f7fb);
  background: light-dark(#ffffff, #06111f);
  font: 1rem/1.4 Figtree, system-ui, sans-serif;
  text-align: center;
}
.qr-camera input::placeholder { color: light-dark(#4a5b70, #a9b8cc); }
.qr-camera video[hidden] + input { top: 0; bottom: 0; margin: auto 0; }
.qr-camera video:not([hidden]) + input:not(:focus) { opacity: 0; }
`;

async function hasCamera(): Promise<boolean> {
  // A page without a secure connection has no `mediaDevices`, which counts as no camera.
  const devices = await navigator.mediaDevices?.enumerateDevices();
  return devices?.some(({ kind }) => kind === 'videoinput') ?? false;
}

const openCamera = () =>
  navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });

async function readPermission(): Promise<CameraPermission> {
  // Without a camera there still is the text field, and nothing to be asked for.
  if (!(await hasCamera())) return GRANTED;
  // Some browsers know of no such permission: they ask each time.
  const state = await navigator.permissions
    .query({ name: 'camera' as PermissionName })
    .then((answer) => answer.state)
    .catch(() => 'prompt');
  // So `prompt` means not granted but may ask, and `denied` means neither.
  return { granted: state === 'granted', canAskAgain: state !== 'denied' };
}

export function useCameraAccess(): CameraAccess {
  const [permission, setPermission] = useState<CameraPermission | null>(null);
  const keep = (answer: CameraPermission) => {
    setPermission(answer);
    return answer;
  };
  useEffect(() => {
    readPermission().then(setPermission);
  }, []);
  return {
    permission,
    ask: () =>
      openCamera().then(
        (stream) => {
          // The stream was opened only for the browser's question, so it ends at once.
          endStream(stream);
          // Not read again: a browser that can't be queried would still count as `prompt`.
          return keep(GRANTED);
        },
        async () => keep(await readPermission()),
      ),
    refresh: async () => keep(await readPermission()),
  };
}

/** The browser's camera, if it has one; in any case a field that takes what the code would say. */
export function QrCamera({ label, onScan, onFailure }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  // The effect below runs on mounting only, yet has to reach the callbacks of the latest render.
  const scanned = useLatestCallback(onScan);
  const failed = useLatestCallback(onFailure);

  useEffect(() => {
    const end = new AbortController();
    film(video.current, (text) => scanned(text), end.signal).catch(() => {
      // Once the component is gone, a camera that fails to open concerns nobody.
      if (!end.signal.aborted) failed();
    });
    return () => end.abort();
  }, []);

  return (
    <div className="qr-camera">
      <style href="qr-camera" precedence="medium">
        {STYLES}
      </style>
      <video ref={video} hidden autoPlay muted playsInline />
      <input
        aria-label={label}
        placeholder={label}
        autoComplete="off"
        onPaste={(event) => onScan(event.clipboardData.getData('text').trim())}
        onKeyDown={(event) => {
          // Typed text waits for Enter, while pasted text goes on at once, before the field holds
          // it.
          if (event.key === 'Enter') onScan(event.currentTarget.value.trim());
        }}
      />
    </div>
  );
}

/** Shows the camera in the element and tells the codes in its picture, until the signal ends it. */
async function film(
  video: HTMLVideoElement | null,
  onCode: (text: string) => void,
  signal: AbortSignal,
): Promise<void> {
  if (!video || !(await hasCamera())) return;
  const { default: readQrCode } = await import('jsqr');
  const stream = await openCamera();
  // The component may have gone while the browser asked. A listener added to an aborted signal
  // never fires, so the stream has to be ended here.
  if (signal.aborted) {
    endStream(stream);
    return;
  }
  video.srcObject = stream;
  // React sees the same `hidden` prop at each render, so it does not hide the video again.
  video.hidden = false;
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d', { willReadFrequently: true });
  const timer = setInterval(() => {
    const { videoWidth: width, videoHeight: height } = video;
    // The width is 0 until the video knows the size of its picture.
    if (!context || width === 0) return;
    canvas.width = width;
    canvas.height = height;
    context.drawImage(video, 0, 0);
    const code = readQrCode(context.getImageData(0, 0, width, height).data, width, height);
    if (code?.data) onCode(code.data);
  }, READ_EVERY_MS);
  signal.addEventListener('abort', () => {
    clearInterval(timer);
    endStream(stream);
  });
}
