import { defineMessages } from '#/source-texts/translate';

/** What can go wrong with the account: signing in, staying signed in, changing the profile. */
export const messages = defineMessages('mobile.auth', {
  'mobile.auth.email.error.codeExpired': 'This code has expired. Ask for a new one.',
  'mobile.auth.email.error.codeIncorrect':
    'That is not the right code. Check the e-mail, then try again.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'We are not sure that the code was sent. Tap “Check again” to continue.',
  'mobile.auth.email.error.invalidEmail': 'Enter a valid e-mail address.',
  'mobile.auth.email.error.sendFailed': 'Could not send the code. Try again.',
  'mobile.auth.email.error.tooManyAttempts': 'Too many wrong codes. Ask for a new one.',
  'mobile.auth.email.error.verifyFailed': 'Could not check the code. Try again.',
  'mobile.auth.email.error.wait':
    'You asked for a code a moment ago. Wait a little, then try again.',

  'mobile.auth.error.accountServiceUnreachable':
    'Could not reach Dovik. Check your internet connection, then try again.',
  'mobile.auth.error.alreadySignedIn':
    'This phone is already signed in. Close the app and open it again to continue.',
  'mobile.auth.error.codeExpired':
    'This code has expired or was used before. Show a new one on your computer.',
  'mobile.auth.error.codeOutdated':
    'This code comes from an old version of Dovik. Update Dovik on your computer, then show a new code.',
  'mobile.auth.error.connectionInProgress': 'You are already being signed in. Wait a moment.',
  'mobile.auth.error.desktopSession': 'Sign this computer out in Dovik on the computer itself.',
  'mobile.auth.error.desktopUnreachable':
    'Could not reach your computer. Connect this phone to the same network and try again.',
  'mobile.auth.error.disconnectFailed': 'Could not sign out this device. Try again.',
  'mobile.auth.error.invalidCode':
    'This code or link can’t connect a phone. Use the one that Dovik shows on your computer.',
  'mobile.auth.error.nameLength': 'Enter a name of up to 80 visible characters.',
  'mobile.auth.error.photoConflict':
    'Your profile was changed somewhere else at the same time. Try again.',
  'mobile.auth.error.photoInvalid': 'This photo can’t be used. Choose a JPEG, PNG or WebP image.',
  'mobile.auth.error.photoTooLarge': 'This photo is too large. Choose a smaller one.',
  'mobile.auth.error.profileSaveFailed': 'Could not save your profile. Try again.',
  'mobile.auth.error.revokePreviousFailed':
    'Could not sign out the account that was used here before. Check your internet connection, then try again.',
  'mobile.auth.error.sessionEnded': 'You have been signed out. Sign in again to continue.',
  'mobile.auth.error.sessionsLoadFailed': 'Could not load your devices. Try again.',
  'mobile.auth.error.signOutUnconfirmed': 'Could not confirm that you are signed out. Try again.',
  'mobile.auth.error.tooManyChanges':
    'You changed your profile many times in a row. Wait a moment, then try again.',
  'mobile.auth.error.useSignOut': 'This is the phone in your hand. Use “Sign out” to leave.',
  'mobile.auth.error.verifyFailed': 'Could not check your account. Try again.',
});
