import { defineMessages } from '#/source-texts/translate';

/** Around a quick note: whom it goes to, and what else can be begun. */
export const messages = defineMessages('mobile.home.capture', {
  'mobile.home.capture.send': 'Send',
  'mobile.home.capture.sendTo': 'Send to',
  'mobile.home.capture.anyAgent': 'Best match',
  'mobile.home.capture.anyAgentDetail': 'Dovik picks the agent that suits your note.',
  'mobile.home.capture.attach': 'Add photos or files',
  'mobile.home.capture.removeFile': 'Remove {name}',
  'mobile.home.capture.quickActions': 'More ways to start',
  'mobile.home.capture.newTask': 'New thread',
  'mobile.home.capture.voiceNote': 'Dictate a note',
  'mobile.home.capture.scan': 'Photograph a page',
  'mobile.home.capture.remind': 'Set a reminder',
});
