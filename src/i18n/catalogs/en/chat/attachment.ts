import { defineMessages } from '../../../translate';

/** Files in messages: what they are, how far they are, and what went wrong with them. */
export const messages = defineMessages('mobile.chat.attachment', {
  'mobile.chat.attachment.typeFile': 'File',
  'mobile.chat.attachment.typeText': 'Text',
  'mobile.chat.attachment.preview': 'Open {name}',
  'mobile.chat.attachment.openOrSave': 'Open or save {name}',
  'mobile.chat.attachment.loadingImage': 'Loading the picture',
  'mobile.chat.attachment.retryImage': 'Load again',
  'mobile.chat.attachment.downloading': 'Downloading…',
  'mobile.chat.attachment.uploading': 'Sending {name}',
  'mobile.chat.attachment.uploadingPercent': 'Sending… {percent}',
  'mobile.chat.attachment.openOnDesktopDetail': '{size} · Open it on a computer',
  'mobile.chat.attachment.tooLargeHint': 'It is too large for this phone. Open it on a computer.',

  'mobile.chat.attachment.openFailed': 'The file was not opened',
  'mobile.chat.attachment.saveImageFailed': 'The picture was not saved',
  'mobile.chat.attachment.displayFailed': 'This picture can’t be shown.',
  'mobile.chat.attachment.photosPermission':
    'Allow the app to add photos in your phone’s settings, then try again.',
  'mobile.chat.attachment.sharingUnavailable': 'This device can’t hand files to other apps.',
  'mobile.chat.attachment.tooLargeForMobile':
    'This file is too large for the phone. Open it on a computer.',
  'mobile.chat.attachment.unavailable': 'The file is not available. Please try again.',
});
