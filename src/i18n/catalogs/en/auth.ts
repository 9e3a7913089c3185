import { defineMessages } from '#/source-texts/translate';

/** The ways to sign in, and the scanner that reads a code. */
export const messages = defineMessages('mobile.auth', {
  'mobile.auth.scanQrCode': 'Scan a QR code',
  'mobile.auth.signIn.subtitle': 'Choose how you would like to sign in.',
  'mobile.auth.signIn.emailButton': 'Get a code by e-mail',
  'mobile.auth.signIn.helpTitle': 'Where is the QR code?',
  'mobile.auth.signIn.helpStep1': '1. Open Dovik on your computer.',
  'mobile.auth.signIn.helpStep2': '2. Choose to connect a phone.',
  'mobile.auth.signIn.helpStep3': '3. Scan the code that appears.',

  'mobile.auth.camera.title': 'Let Dovik use the camera',
  'mobile.auth.camera.pairingReason':
    'The camera reads the QR code on your computer. Nothing is recorded.',
  'mobile.auth.camera.invitationReason':
    'The camera reads the QR code of your invitation. Nothing is recorded.',
  'mobile.auth.camera.blocked':
    'The camera is switched off for Dovik. Allow it in the settings, then come back.',
  'mobile.auth.camera.allow': 'Allow camera',
  'mobile.auth.camera.openSettings': 'Open settings',

  'mobile.auth.scanner.scanAgain': 'Scan again',
  'mobile.auth.scanner.connecting': 'Code found. Signing you in…',
  'mobile.auth.scanner.connectFailed': 'Could not connect',
  'mobile.auth.scanner.connectFallback': 'Show a new code on your computer, then scan again.',
  'mobile.auth.scanner.cameraFailed':
    'Could not start the camera. Close other apps that use it, then scan again.',
  'mobile.auth.scanner.scanInvitation': 'Point the camera at the QR code of your invitation.',
  'mobile.auth.scanner.keepCentered': 'Keep the code inside the frame',
  'mobile.auth.scanner.readingInvitation': 'Reading the invitation…',
});
