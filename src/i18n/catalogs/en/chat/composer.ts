import { defineMessages } from '#/source-texts/translate';

/** Where messages are written. */
export const messages = defineMessages('mobile.chat.composer', {
  'mobile.chat.composer.messageAgent': 'Message {name}',
  'mobile.chat.composer.ask': 'Message {name}',
  'mobile.chat.composer.send': 'Send',
  'mobile.chat.composer.stop': 'Stop {name}',
  'mobile.chat.composer.stopFailed': 'Could not stop the agent. Try again.',
  'mobile.chat.composer.pasteFailed': 'Could not turn the pasted text into a file',
  'mobile.chat.composer.addAttachment': 'Add to the message',
  'mobile.chat.composer.cancelReply': 'Cancel reply',
  'mobile.chat.composer.skills': 'Skills',
  'mobile.chat.composer.apps': 'Apps',
  'mobile.chat.composer.mention': 'Mention {name}',
  'mobile.chat.composer.useSkill': 'Use the skill {name}',
  'mobile.chat.composer.useApp': 'Use the app {name}',
});
