import { defineMessages } from '#/source-texts/translate';

/** A quick note to agents. */
export const messages = defineMessages('mobile.personal', {
  'mobile.personal.capture': 'Quick note',
  'mobile.personal.capture.label': 'Note',
  'mobile.personal.capture.placeholder': 'What is on your mind?',
  'mobile.personal.capture.dictate': 'Dictate',
  'mobile.personal.capture.stop': 'Stop dictating',
  'mobile.personal.capture.queue': 'Each agent gets the note as a message in its chat.',
  'mobile.personal.capture.offline':
    'This server is not connected. The note waits on your phone, and goes out once it is back.',
});
