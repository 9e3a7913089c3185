import { defineMessages } from '#/source-texts/translate';

/** Messages that wait for a busy agent, and replies for which the agent waits itself. */
export const messages = defineMessages('mobile.chat.queue', {
  'mobile.chat.queue.count': {
    one: '{count} message waiting',
    other: '{count} messages waiting',
  },
  'mobile.chat.queue.buttonLabel': {
    one: 'Show {count} waiting message',
    other: 'Show {count} waiting messages',
  },
  'mobile.chat.queue.unavailable': 'Could not load the waiting messages.',
  'mobile.chat.queue.buttonFailed': 'Could not load the waiting messages. Open the list.',

  'mobile.chat.queue.waitingTitle': 'Waiting',
  'mobile.chat.queue.editing': 'Being edited',
  'mobile.chat.queue.uploading': 'Sending files · {progress} of {total}',
  'mobile.chat.queue.cancelUpload': 'Cancel the upload',
  'mobile.chat.queue.loading': 'Loading the waiting messages',
  'mobile.chat.queue.emptyTitle': 'Nothing is waiting',
  'mobile.chat.queue.emptyBody': 'Messages that you send while the agent is working wait here.',

  'mobile.chat.queue.repliesTitle': 'Replies',
  'mobile.chat.queue.repliesNeedsYou': '{name} needs you',
  'mobile.chat.queue.repliesWaitForAll': '{name} continues when all replies are in.',
  'mobile.chat.queue.repliesReadNext': '{name} reads these next.',
  'mobile.chat.queue.repliesHide': 'Hide these replies',
  'mobile.chat.queue.replyAgentFallback': 'An agent',
  'mobile.chat.queue.replyState.asked': 'Asked',
  'mobile.chat.queue.replyState.working': 'Working',
  'mobile.chat.queue.replyState.replied': 'Replied',
  'mobile.chat.queue.replyState.failed': 'Failed',

  'mobile.chat.queue.position': 'Number {position} · {date}',
  'mobile.chat.queue.attachments': 'Files',
  'mobile.chat.queue.steer': 'Send now',
  'mobile.chat.queue.moveFirst': 'Move to the front',
  'mobile.chat.queue.deleteTitle': 'Delete this message?',
  'mobile.chat.queue.deleteMessage': 'The agent will not get it.',
  'mobile.chat.queue.keep': 'Keep',
  'mobile.chat.queue.editedElsewhere': 'This message is being edited on another device.',
  'mobile.chat.queue.otherEdited':
    'You have not finished editing another waiting message. Save or cancel that first.',
  'mobile.chat.queue.steerNeedsTurn':
    '“Send now” works only while the agent is working. Otherwise the agent takes your messages in order.',
  'mobile.chat.queue.noLongerQueued': 'This message is no longer waiting',

  'mobile.chat.queue.holding': 'Getting the message ready for you',
  'mobile.chat.queue.holdFailed': 'Could not open the message',
  'mobile.chat.queue.alreadyReceived': 'The agent has this message already',
  'mobile.chat.queue.messageLabel': 'Message',
  'mobile.chat.queue.messagePlaceholder': 'Write a message',
  'mobile.chat.queue.addFiles': 'Add files',
  'mobile.chat.queue.addPhotos': 'Add photos',
  'mobile.chat.queue.addedOnPhone': 'New',
  'mobile.chat.queue.agentWaits': 'The agent will not get this message until you are done.',
  'mobile.chat.queue.uploadingFiles': 'Sending files · {progress} of {total}',
  'mobile.chat.queue.saveUnconfirmed':
    'The server has not confirmed your changes yet. Save once more to make sure.',
  'mobile.chat.queue.cancelEdit': 'Cancel editing',
  'mobile.chat.queue.discardTitle': 'Discard your changes?',
  'mobile.chat.queue.discardMessage': 'The message will stay as it was.',
  'mobile.chat.queue.keepEditing': 'Keep editing',
  'mobile.chat.queue.discard': 'Discard',
  'mobile.chat.queue.stillHoldingTitle': 'The message is still held back',
  'mobile.chat.queue.stillHoldingMessage':
    'Could not tell the server that you are done. Until it knows, the agent will not get this message.',
  'mobile.chat.queue.leaveAnyway': 'Leave anyway',

  'mobile.chat.queue.maybeSavedTitle': 'Your changes may have been saved',
  'mobile.chat.queue.maybeSavedMessage':
    'The server has not confirmed them yet. The app asks again as soon as it can.',
  'mobile.chat.queue.givenBack': 'Your unsaved changes are in the message field.',
  'mobile.chat.queue.reconnect': 'Connect to the server to change waiting messages.',
  'mobile.chat.queue.changeFailed': 'Could not do this. Try again.',
  'mobile.chat.queue.loadFailed': 'Could not load the waiting messages. Try again.',
  'mobile.chat.queue.readEditFailed': 'Could not read your last changes to a waiting message.',
  'mobile.chat.queue.readAttachmentsFailed':
    'Could not read the files that you added to a waiting message. Add them again.',
  'mobile.chat.queue.readPendingSaveFailed':
    'Your last changes to a waiting message may not have been saved. Check the message.',
  'mobile.chat.queue.saveEditFailed': 'This phone could not keep your changes. Save them soon.',
  'mobile.chat.queue.editBusy': 'Files can’t be changed right now. Try again in a moment.',
  'mobile.chat.queue.editEnded': 'The message is no longer being edited.',
});
