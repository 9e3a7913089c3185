/*
 * English texts for the app lock: its settings, the choice of a PIN and the screen that is shown
 * while the app is locked. Choosing a PIN takes two matching entries. The texts of the lock screen
 * then lead from entering it, through wrong tries and waits, to being signed out. `{method}` takes
 * the name of the phone's own way to unlock, so one sentence can serve several of them.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Where a number changes the wording, the whole sentence is written out in both forms:
 * `attemptsLeft` says “1 try left” for 1 and “3 tries left” for 3. Waits have one text for seconds
 * and another for minutes, because the unit is part of the sentence. `pinMissing` and
 * `checkFailed` need different wording: the first is solved by signing out and in again, the
 * second by another try. `footerPinOnly` warns about a forgotten PIN because no second method can
 * open the lock then. `signOutBody` tells that the chats leave the phone, and that they come back.
 */
export const messages = defineMessages('mobile.appLock', {
  'mobile.appLock.title': 'App lock',

  'mobile.appLock.methods.title': 'Unlock with',
  'mobile.appLock.method.pin': 'PIN',
  'mobile.appLock.method.faceId': 'Face ID',
  'mobile.appLock.method.touchId': 'Touch ID',
  'mobile.appLock.method.phone': 'Screen lock',
  'mobile.appLock.changePin': 'Change PIN',
  'mobile.appLock.methods.footer':
    '{method} or a PIN keeps others out of Dovik. With both on, either one opens it.',
  'mobile.appLock.methods.footerPinOnly':
    'A PIN keeps others out of Dovik. If you forget it, you have to sign in again.',

  'mobile.appLock.lockAfter.title': 'Lock after',
  'mobile.appLock.lockAfter.immediately': 'Right away',
  'mobile.appLock.lockAfter.minutes': { one: '{count} minute', other: '{count} minutes' },
  'mobile.appLock.lockAfter.hours': { one: '{count} hour', other: '{count} hours' },
  'mobile.appLock.lockWithPhone': 'Lock when this phone locks',
  'mobile.appLock.lockAfter.footer':
    'How long Dovik stays open while you use other apps. It always locks when it restarts.',
  'mobile.appLock.device.turnOnPrompt': 'Confirm that it’s you',
  'mobile.appLock.device.unavailable':
    'This phone has no screen lock. Set one up in the phone’s settings.',
  'mobile.appLock.device.failed': '{method} did not work. Try again.',

  'mobile.appLock.pinSetup.title': 'New PIN',
  'mobile.appLock.pinSetup.enter': 'Choose a PIN',
  'mobile.appLock.pinSetup.confirm': 'Enter it again',
  'mobile.appLock.pinSetup.mismatch': 'The PINs do not match. Choose one again.',
  'mobile.appLock.pinSetup.saveFailed': 'Could not save the PIN. Try again.',

  'mobile.appLock.lock.title': 'Dovik is locked',
  'mobile.appLock.lock.confirmTitle': 'Confirm that it’s you',
  'mobile.appLock.lock.enterPin': 'Enter your PIN',
  'mobile.appLock.lock.progress': { one: '{count} digit entered', other: '{count} digits entered' },
  'mobile.appLock.lock.delete': 'Delete digit',
  'mobile.appLock.lock.wrongPin': 'Wrong PIN. Try again.',
  'mobile.appLock.lock.attemptsLeft': {
    one: 'Wrong PIN. You have {count} try left before you are signed out.',
    other: 'Wrong PIN. You have {count} tries left before you are signed out.',
  },
  'mobile.appLock.lock.waitSeconds': {
    one: 'Too many wrong PINs. Try again in {count} second.',
    other: 'Too many wrong PINs. Try again in {count} seconds.',
  },
  'mobile.appLock.lock.waitMinutes': {
    one: 'Too many wrong PINs. Try again in {count} minute.',
    other: 'Too many wrong PINs. Try again in {count} minutes.',
  },
  'mobile.appLock.lock.pinMissing':
    'This phone no longer has your PIN. Sign out, then sign in again.',
  'mobile.appLock.lock.checkFailed': 'Could not check the PIN. Try again.',
  'mobile.appLock.lock.loadFailed': 'Could not load the app lock. Try again.',
  'mobile.appLock.lock.retry': 'Try again',
  'mobile.appLock.lock.unlock': 'Unlock',
  'mobile.appLock.lock.unlockPrompt': 'Unlock Dovik',
  'mobile.appLock.lock.useDevice': 'Unlock with {method}',
  'mobile.appLock.lock.forgotPin': 'Forgot PIN',
  'mobile.appLock.lock.signOut': 'Sign out',
  'mobile.appLock.lock.signOutTitle': 'Sign out?',
  'mobile.appLock.lock.signOutBody':
    'This removes the lock and deletes your chats from this phone. The chats come back when you sign in again.',
  'mobile.appLock.lock.signedOut': 'Signed out after too many wrong PINs',
});
