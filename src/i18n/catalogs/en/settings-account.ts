import { defineMessages } from '#/source-texts/translate';

/** The user's own profile, the account's devices, and leaving the account. */
export const messages = defineMessages('mobile.settings', {
  'mobile.settings.profile.photo': 'Your photo',
  'mobile.settings.profile.addPhoto': 'Add photo',
  'mobile.settings.profile.editPhoto': 'Edit photo',
  'mobile.settings.profile.changePhoto': 'Change photo',
  'mobile.settings.profile.removePhoto': 'Remove photo',
  'mobile.settings.profile.name': 'Name',
  'mobile.settings.profile.namePlaceholder': 'What others call you',
  'mobile.settings.profile.nameLength': 'Use 1 to {max} characters.',
  'mobile.settings.profile.nameUnsafe':
    'This name has characters that can’t be seen. Type it again without them.',
  'mobile.settings.profile.email': 'E-mail',
  'mobile.settings.profile.security': 'Security',
  'mobile.settings.profile.saveFailed': 'Could not save your profile. Try again.',
  'mobile.settings.profile.signOut': 'Sign out',
  'mobile.settings.profile.signOutTitle': 'Sign out?',
  'mobile.settings.profile.signOutBody':
    'Your chats will be deleted from this phone, and come back when you sign in again. Your agents keep working.',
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
    'Something went wrong. Check your internet connection, then try again.',
});
