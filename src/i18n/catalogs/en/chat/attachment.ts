import { defineMessages } from '#/source-texts/translate';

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

  'mobile.chat.attachment.openFailed': 'Could not open the file',
  'mobile.chat.attachment.saveImageFailed': 'Could not save the picture',
  'mobile.chat.attachment.displayFailed': 'This picture can’t be shown.',
  'mobile.chat.attachment.photosPermission':
    'In your phone’s settings, allow the app to add photos. Then try again.',
  'mobile.chat.attachment.sharingUnavailable': 'This device can’t share files with other apps.',
  'mobile.chat.attachment.tooLargeForMobile':
    'This file is too large for the phone. Open it on a computer.',
  'mobile.chat.attachment.unavailable': 'The file is no longer available.',

  'mobile.chat.attachment.camera': 'Take a photo',
  'mobile.chat.attachment.photos': 'Photos',
  'mobile.chat.attachment.files': 'Files',
  'mobile.chat.attachment.useSkill': 'Use a skill',
  'mobile.chat.attachment.replace': 'Replace',
  'mobile.chat.attachment.remove': 'Remove {name}',

  'mobile.chat.attachment.addFailed': 'Not everything was added',
  'mobile.chat.attachment.unsupported': 'Files like “{name}” can’t be sent.',
  'mobile.chat.attachment.hostRejectsType':
    'This server does not accept {type} files like “{name}”.',
  'mobile.chat.attachment.hostRejects': 'This server does not accept files like “{name}”.',
  'mobile.chat.attachment.nameTooLong': 'The file’s name is too long. Give it a shorter one.',
  'mobile.chat.attachment.damaged': 'The file can’t be read. It may be damaged.',
  'mobile.chat.attachment.tooLarge': '“{name}” is too large. Files can be up to 10 MB.',
  'mobile.chat.attachment.tooLargeLimit': '“{name}” is too large. Files can be up to {limit}.',
  'mobile.chat.attachment.limit': 'A message can have up to {limit} files.',
  'mobile.chat.attachment.cameraPermission':
    'In your phone’s settings, allow the app to use the camera. Then try again.',
});
