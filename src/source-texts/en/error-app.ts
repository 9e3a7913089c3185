import { defineMessages } from '../translate';

/** Errors of the app that runs on a server. */
export const messages = defineMessages('error.app', {
  'error.app.externalLinkProtocol': 'Only web links (http or https) can be opened in the browser.',
  'error.app.notificationsUnsupported': 'This system cannot show desktop notifications.',
  'error.app.notificationSettingsMissing': 'This system has no settings page for notifications.',
  'error.app.notReady': 'Dovik is not ready yet. Try again in a moment.',
  'error.app.macSecureStorageUnavailable':
    'The secure storage of macOS is not available. Unlock the Mac, then try again.',
  'error.app.secretStorageUnavailable':
    'The system cannot store secrets at the moment. Unlock the computer, then try again.',
  'error.app.remoteIdentityUnavailable':
    'The identity of the remote server is not available. Try again in a moment.',
  'error.app.iceServersMissing':
    'Divuva Reduda has not sent its connection servers yet. Try again in a moment.',
  'error.app.finishLocalTest': 'Finish the local test first, then switch screens.',
});
