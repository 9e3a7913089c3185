import { defineMessages } from '#/source-texts/translate';

/** What can be done with a message, and whose it is. */
export const messages = defineMessages('mobile.chat.message', {
  'mobile.chat.message.own': 'You: {text}',

  'mobile.chat.message.actions': 'Message actions',
  'mobile.chat.message.reply': 'Reply',
  'mobile.chat.message.selectText': 'Select text',
  'mobile.chat.message.copy': 'Copy',
  'mobile.chat.message.copied': 'Copied',
  'mobile.chat.message.copyFailed': 'Could not copy the message',

  'mobile.chat.message.addReaction': 'React to this message',
  'mobile.chat.message.react': 'React with {emoji}',
  'mobile.chat.message.moreEmoji': 'More emoji',
  'mobile.chat.message.removeReaction': 'Remove your reaction {emoji}',
  'mobile.chat.message.agentReaction': '{name} reacted with {emoji}',
  'mobile.chat.message.reactionFailed': 'Could not send your reaction',
  'mobile.chat.message.removeReactionFailed': 'Could not remove your reaction',
});
