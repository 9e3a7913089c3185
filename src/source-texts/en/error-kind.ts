import { defineMessages } from '../translate';

/** One sentence for each kind of failure, shown in place of the failure's own words. */
export const messages = defineMessages('error.kind', {
  'error.kind.auth': 'Your sign-in is no longer accepted. Sign in again to continue.',
  'error.kind.conflict': 'Something with this name is already there. Choose another name.',
  'error.kind.filePermission':
    'The app is not allowed to use this file. Check its permissions, then try again.',
  'error.kind.network': 'The connection failed. Check your internet connection, then try again.',
  'error.kind.notFound': 'This file is no longer there. Choose another one.',
  'error.kind.permission':
    'You are not allowed to do this. Ask the owner of the server for access.',
  'error.kind.rateLimit': 'That was a lot at once. Wait a minute, then try again.',
  'error.kind.readOnly': 'Nothing can be saved in this place. Choose another one.',
  'error.kind.service': 'The service has a problem at the moment. Try again in a few minutes.',
  'error.kind.storage': 'There is no space left. Delete something, then try again.',
  'error.kind.timeout': 'This took too long. Check your internet connection, then try again.',
});
