import { defineMessages } from '#/source-texts/translate';

/** Around a quick note: whom it goes to, and what else can be begun. */
export const messages = defineMessages('mobile.home.capture', {
  'mobile.home.capture.send': 'Send',
  'mobile.home.capture.sendTo': 'Send to',
  'mobile.home.capture.anyAgent': 'Whoever fits',
  'mobile.home.capture.anyAgentDetail': 'The app picks one agent by what you write.',
  'mobile.home.capture.attach': 'Add photos or files',
  'mobile.home.capture.removeFile': 'Remove {name}',
  'mobile.home.capture.quickActions': 'Or begin with',
  'mobile.home.capture.newTask': 'A new thread',
  'mobile.home.capture.voiceNote': 'A dictated note',
  'mobile.home.capture.scan': 'A photo of a page',
  'mobile.home.capture.remind': 'A routine that reminds you',
});
