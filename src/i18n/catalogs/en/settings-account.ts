import { defineMessages } from '../../translate';

/** The account's devices, and leaving the account. */
export const messages = defineMessages('mobile.settings', {
  'mobile.settings.profile.signOut': 'Sign out',
  'mobile.settings.profile.signOutTitle': 'Sign out?',
  'mobile.settings.profile.signOutBody':
    'Your chats are deleted from this phone, and are back when you sign in again. Your agents go on working.',

  'mobile.settings.sessions.title': 'Signed in to your account',
  'mobile.settings.sessions.kindMobile': 'Phone',
  'mobile.settings.sessions.kindDesktop': 'Computer',
  'mobile.settings.sessions.kindHostedServer': 'Cloud server',
  'mobile.settings.sessions.rowCurrent': 'This phone',
  'mobile.settings.sessions.row': '{kind} · Last active {date}',
  'mobile.settings.sessions.rowRevocable': '{kind} · Last active {date}',
  'mobile.settings.sessions.disconnect': 'Sign out',
  'mobile.settings.sessions.disconnectTitle': 'Sign out {name}?',
  'mobile.settings.sessions.disconnectBody': 'You will have to sign in there again to use Dovik.',
  'mobile.settings.sessions.empty': 'No devices',
  'mobile.settings.sessions.updateFailed':
    'Could not update your devices. Check your internet connection, then try again.',
});
