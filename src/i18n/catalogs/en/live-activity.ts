import { defineMessages } from '#/source-texts/translate';

/** What the lock screen tells of the agents, in a few words. */
export const messages = defineMessages('mobile.liveActivity', {
  'mobile.liveActivity.appName': 'Dovik',
  'mobile.liveActivity.stale.label': 'Out of date',
  'mobile.liveActivity.stale.detail': 'Open Dovik to see what your agents are doing.',

  'mobile.liveActivity.badge.working': 'Working',
  'mobile.liveActivity.badge.message': 'New reply',
  'mobile.liveActivity.badge.question': 'Question',
  'mobile.liveActivity.badge.approval': 'Approval',
  'mobile.liveActivity.badge.takeover': 'Your turn',
  'mobile.liveActivity.badge.failed': 'Failed',

  'mobile.liveActivity.unread': { one: '{count} unread reply', other: '{count} unread replies' },
  'mobile.liveActivity.moreRequests': {
    one: '{count} more request',
    other: '{count} more requests',
  },
  'mobile.liveActivity.moreChats': { one: '{count} more chat', other: '{count} more chats' },

  'mobile.liveActivity.question.fallback': '{name} has a question for you.',
  'mobile.liveActivity.approval.fallback': 'Open the chat to see what it is about.',
  'mobile.liveActivity.takeover.fallback': 'Open the chat to take over the browser.',
  'mobile.liveActivity.failed.title': '{name}: {title}',
  'mobile.liveActivity.failed.fallback': 'Open the chat to see what happened.',

  'mobile.liveActivity.button.approve': 'Allow',
  'mobile.liveActivity.button.decline': 'Deny',
  'mobile.liveActivity.button.openDetails': 'Show details',

  'mobile.liveActivity.island.taskWorking': 'Working',
  'mobile.liveActivity.island.questionHeader': 'Question',
  'mobile.liveActivity.island.questionText': 'Open the chat to answer.',
  'mobile.liveActivity.island.optionFallback': 'Option {number}',
  'mobile.liveActivity.island.takeoverTitle': 'Your turn in the browser',
  'mobile.liveActivity.island.takeoverDetail': 'Open the chat to take over the browser.',
  'mobile.liveActivity.island.failureTitle': 'Could not finish',
  'mobile.liveActivity.island.failureDetail': 'Open the chat to see what happened.',
  'mobile.liveActivity.island.approvalCommand': 'Run a command?',
  'mobile.liveActivity.island.approvalFileChange': 'Change files?',
  'mobile.liveActivity.island.approvalPermissions': 'Give more permissions?',

  'mobile.liveActivity.confirm.title': 'Run this command?',
  'mobile.liveActivity.confirm.cancel': 'Cancel',
  'mobile.liveActivity.confirm.approve': 'Allow',
  'mobile.liveActivity.requestChanged': 'The request has changed. Open the chat to see it.',

  'mobile.liveActivity.error.answer': 'Could not send your answer',
  'mobile.liveActivity.error.answerFallback': 'Open the chat to answer there.',
  'mobile.liveActivity.error.decision': 'Could not send your decision',
  'mobile.liveActivity.error.decisionFallback': 'Open the chat to decide there.',
  'mobile.liveActivity.error.clearFailure': 'Could not clear the failure',
  'mobile.liveActivity.error.clearFailureFallback': 'Open the chat to see what happened.',
  'mobile.liveActivity.error.openChat': 'Could not open the chat',
  'mobile.liveActivity.error.openChatFallback': 'Choose it in the list of chats.',
});
