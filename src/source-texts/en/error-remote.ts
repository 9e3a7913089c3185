import { defineMessages } from '../translate';

/**
 * The connection layer tells failures apart by these texts, so no two of them may be the same. The
 * placeholders of `hostRefused`, `requestFailedStatus` and `signalRateLimited` stand exactly once.
 */
export const messages = defineMessages('error.remote', {
  'error.remote.accountAuthRequired': 'Sign in to your account to see your servers.',
  'error.remote.accountSessionEnded': 'Your account session has ended. Sign in again.',
  'error.remote.accountSessionInactive':
    'You are no longer signed in on this phone. Sign in again to continue.',
  'error.remote.appInBackground':
    'The connection pauses while the app is in the background. Open the app to continue.',
  'error.remote.attachmentBusy': 'Another file is still on its way. Wait for it, then try again.',
  'error.remote.attachmentConnectionChanged':
    'The connection changed before this could be sent. Try again.',
  'error.remote.attachmentConnectionClosed':
    'The connection closed before the whole file got through. Try again.',
  'error.remote.attachmentRejected':
    'The server did not accept the file. Try again, or choose another one.',
  'error.remote.attachmentTooLarge': 'This file is too large to send. Choose a smaller one.',
  'error.remote.browserViewChanged':
    'Another browser tab was opened in the meantime. Open this one again.',
  'error.remote.browserViewNotConnected':
    'The browser is not connected yet. Wait a moment, then try again.',
  'error.remote.channelBackpressure':
    'The connection is too slow at the moment. Try again on a faster network.',
  'error.remote.channelDeleteUnsupported':
    'This server cannot delete channels yet. Update the server, then try again.',
  'error.remote.channelNotOpen':
    'The connection to the server is not ready yet. Try again in a moment.',
  'error.remote.channelsUnsupported':
    'This server does not have channels yet. Update the server to use them.',
  'error.remote.connectionDropped':
    'The other end of the connection changed, so the app closed it to be safe. Connect again.',
  'error.remote.connectionReplaced': 'A newer connection replaced this one. Try again.',
  'error.remote.connectionStepFailed': 'Something went wrong while connecting.',
  'error.remote.dataBeforeAuth':
    'The server sent data before it proved its identity, so the app closed the connection. Connect again.',
  'error.remote.dataChannelFailed': 'Part of the connection to the server failed. Connect again.',
  'error.remote.desktopDidNotConnect':
    'The server did not connect in time. Check that it is running, then try again.',
  'error.remote.desktopIdentityNotVerified':
    'The server could not prove its identity, so the app did not connect. Ask its owner to check it.',
  'error.remote.desktopOffline':
    'The server is offline. Check that it is turned on and has an internet connection.',
  'error.remote.desktopRequestTimeout': 'The server took too long to answer. Try again.',
  'error.remote.desktopRestoreNeeded':
    'The connection ended while the app was in the background. Connect again.',
  'error.remote.directoryTimeout':
    'It took too long to reach your account. Check your internet connection, then try again.',
  'error.remote.directoryUnreachable':
    'Your account cannot be reached. Check your internet connection, then try again.',
  'error.remote.downloadDamaged': 'The file arrived damaged. Download it again.',
  'error.remote.downloadIncomplete': 'Part of the file is missing. Download it again.',
  'error.remote.downloadIncompleteRetry': 'The download stopped before the end. Try again.',
  'error.remote.downloadTimeout': 'The download took too long. Try again on a faster network.',
  'error.remote.downloadTooLarge': 'This file is too large to download. Ask for a smaller one.',
  'error.remote.eventStreamGap':
    'Some updates from the server got lost. Connect again to see them all.',
  'error.remote.formUnavailable': 'This question is closed and no longer needs an answer.',
  'error.remote.historyRefreshFailed':
    'The latest messages could not be loaded. Open the channel again to see them.',
  'error.remote.hostBusy': 'The server is busy with other connections. Try again in a minute.',
  'error.remote.hostConnectionOffline':
    'There is no open connection to the server. Wait until it is back, then try again.',
  'error.remote.hostNotRegistered':
    'This server is not set up for remote access. Turn on remote access there, then try again.',
  'error.remote.hostOffline': 'The server cannot be reached. Check that it is running.',
  'error.remote.hostOtherAccount':
    'This server belongs to another account. Sign in with that account to use it.',
  'error.remote.hostRefused':
    'The server turned the connection down (code {status}). Try again later.',
  'error.remote.hostSessionActive':
    'The server still has another session open. Close it there, then try again.',
  'error.remote.iceDisconnected':
    'The connection to the server was interrupted. Check your internet connection.',
  'error.remote.iceFailed':
    'Your network does not let the app through to the server. Try another Wi-Fi or mobile data.',
  'error.remote.inviteAlreadyUsed': 'This invitation was already used. Ask for a new one.',
  'error.remote.inviteFingerprintMismatch':
    'This invitation does not match the identity of its server. Ask for a new one.',
  'error.remote.inviteHostKeyMissing': 'This invitation is incomplete. Ask for a new one.',
  'error.remote.inviteKeyConflict':
    'The identity of this server has changed since you last used it. Ask its owner before you join.',
  'error.remote.inviteNotFound':
    'This invitation does not exist or is no longer valid. Ask for a new one.',
  'error.remote.inviteOtherService':
    'This invitation is for another account service. Sign in there to accept it.',
  'error.remote.malformedEvent':
    'The server sent an update that this app cannot read. Update the app, then connect again.',
  'error.remote.memberLimitReached': 'This server is full. Ask its owner to make room for you.',
  'error.remote.membershipEnded':
    'You are no longer a member of this server. Ask its owner for a new invitation.',
  'error.remote.mobileUpdateRequired':
    'This app and this server do not work together. Update both, then connect again.',
  'error.remote.operationFailed': 'Something went wrong. Try again.',
  'error.remote.pairedIdentityChanged':
    'The identity of the server that you paired with has changed. Pair this phone again.',
  'error.remote.permanentInviteNoEmail':
    'A permanent invitation cannot be sent by e-mail. Share its link instead.',
  'error.remote.preferencesUnreadable':
    'The settings that this phone keeps for the server cannot be read. Restart the app, then try again.',
  'error.remote.relayUnavailable':
    'There is no route to the server at the moment. Try again in a few minutes.',
  'error.remote.remoteNotConfigured':
    'Remote access is not set up on this account service. Ask the person who runs it.',
  'error.remote.requestFailedStatus': 'The request did not work (code {status}). Try again.',
  'error.remote.requestNotSent': 'The request could not be sent. Try again.',
  'error.remote.selectedServerOffline':
    'This server is not connected. Wait until it is back, then try again.',
  'error.remote.selfHostedInviteNoEmail':
    'This account service does not send e-mail. Share the link of the invitation instead.',
  'error.remote.serverConnectionReplaced':
    'The app moved on to a newer connection to the server. Try again.',
  'error.remote.serverDisconnected': 'The connection to the server was closed. Try again.',
  'error.remote.serverRequestFailed': 'The server could not do this. Try again.',
  'error.remote.serviceRequestFailed': 'The account service could not do this. Try again.',
  'error.remote.sessionEnded': 'Your session with this server has ended. Connect again.',
  'error.remote.sessionInvalid': 'Your session with this server is not valid. Connect again.',
  'error.remote.sessionNotActive':
    'Your session with this server is no longer active. Connect again.',
  'error.remote.signalClosed':
    'The connection service hung up before the server answered. Try again in a moment.',
  'error.remote.signalInvalidMessage':
    'The connection service did not understand this app. Update the app, then try again.',
  'error.remote.signalOffline':
    'The connection service cannot be reached at the moment. Try again in a minute.',
  'error.remote.signalPermissionDenied':
    'You do not have access to this server. Ask its owner for an invitation.',
  'error.remote.signalProtocolError':
    'This app and the connection service do not work together. Update the app, then try again.',
  'error.remote.signalRateLimited':
    'There were too many attempts to connect. The next one starts in {seconds} seconds.',
  'error.remote.signalRefused':
    'The connection service turned the connection down. Try again later.',
  'error.remote.taskHistoryRefreshFailed':
    'The task was changed, but its messages could not be loaded. Open the channel again to see them.',
  'error.remote.ticketInvalid': 'The pass for this connection is not valid. Connect again.',
  'error.remote.ticketInvalidOrExpired':
    'The pass for this connection is no longer valid. Connect again.',
  'error.remote.tooManyConnections':
    'Too many devices use this server at once. Disconnect one of them, then try again.',
  'error.remote.tooManyDownloads':
    'Too many downloads are running. Wait until one is done, then try again.',
  'error.remote.uploadCancelled': 'You stopped the upload. Send the file again when you are ready.',
  'error.remote.uploadTimeout': 'The file took too long to send. Try again on a faster network.',
  'error.remote.webRtcConnectionFailed': 'The connection to the server failed. Try again.',
});
