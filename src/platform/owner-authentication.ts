import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  isEnrolledAsync,
  type LocalAuthenticationResult,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Platform } from 'react-native';
import { isAndroid } from './platform-flags';

export type OwnerBiometrics = { face: boolean; finger: boolean };

/** "unavailable" when the phone has nothing by which it knows its owner. */
export type OwnerAnswer = 'success' | 'cancel' | 'unavailable' | 'failed';

/** By its owner's face or finger, or by the code that unlocks it, the phone tells who holds it. */
export type OwnerAuthentication = {
  /** Whether the phone can ask at all. */
  isEnrolled(): Promise<boolean>;
  /** The parts of its owner that the phone knows; none where only a code is set. */
  biometrics(): Promise<OwnerBiometrics>;
  /** Asks whoever holds the phone. The question takes the app out of the foreground. */
  ask(prompt: string, cancelLabel: string): Promise<OwnerAnswer>;
};

const ANSWERS: ReadonlyMap<string, OwnerAnswer> = new Map([
  ['user_cancel', 'cancel'],
  ['app_cancel', 'cancel'],
  ['system_cancel', 'cancel'],
  ['not_enrolled', 'unavailable'],
  ['not_available', 'unavailable'],
  ['passcode_not_set', 'unavailable'],
]);

/** Android 9 and 10 end an app that asks for safe biometrics or the phone's code. */
const ENDS_ON_STRONG = isAndroid && (Platform.Version === 28 || Platform.Version === 29);

const answerOf = (result: LocalAuthenticationResult): OwnerAnswer =>
  result.success ? 'success' : (ANSWERS.get(result.error) ?? 'failed');

export const ownerAuthentication: OwnerAuthentication = {
  isEnrolled: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,

  async biometrics() {
    const [kinds, isEnrolled] = await Promise.all([
      supportedAuthenticationTypesAsync(),
      isEnrolledAsync(),
    ]);
    return {
      face: isEnrolled && kinds.includes(AuthenticationType.FACIAL_RECOGNITION),
      finger: isEnrolled && kinds.includes(AuthenticationType.FINGERPRINT),
    };
  },

  ask: async (promptMessage, cancelLabel) =>
    answerOf(
      await authenticateAsync({
        promptMessage,
        cancelLabel,
        disableDeviceFallback: false,
        // A weak one may take a photo for a face.
        biometricsSecurityLevel: ENDS_ON_STRONG ? 'weak' : 'strong',
      }),
    ),
};
