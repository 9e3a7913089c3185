import { CameraView, useCameraPermissions } from 'expo-camera';
import { StyleSheet } from 'react-native';

export type CameraPermission = { granted: boolean; canAskAgain: boolean };

export type CameraAccess = {
  /** Null until the phone has answered. */
  permission: CameraPermission | null;
  /** Shows the phone's own question to the user. */
  ask(): Promise<CameraPermission>;
  /** Reads the permission again, without a question. */
  refresh(): Promise<unknown>;
};

export function useCameraAccess(): CameraAccess {
  const [permission, ask, refresh] = useCameraPermissions();
  return { permission, ask, refresh };
}

export type QrCameraProps = {
  /** What the code stands for; a screen reader says it. */
  label: string;
  /** Called for every code that comes into view, again and again while it stays there. */
  onScan: (text: string) => void;
  /** The camera did not start; only another one can. */
  onFailure: () => void;
};

/** The live picture of the back camera, which fills its parent. */
export function QrCamera({ label, onScan, onFailure }: QrCameraProps) {
  return (
    <CameraView
      accessible
      accessibilityLabel={label}
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onScan(data)}
      onMountError={onFailure}
      style={StyleSheet.absoluteFill}
    />
  );
}
