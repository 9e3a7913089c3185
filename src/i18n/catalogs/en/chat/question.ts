/*
 * What a person sees when questions are put to them: moving from one to the next, answering or
 * skipping, and what became of it afterwards. An answer can be given in the form or as the next
 * message in the chat. Private answers have their own labels, and their own text for when sending
 * fails.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * privateAnswerLost differs from sendFailed because a private answer is not kept, so the person
 * must be told to type it again. formExpired and answerExpired read alike, but one is about the
 * whole form and the other about a single answer.
 */
export const messages = defineMessages('mobile.chat.question', {
  'mobile.chat.question.form': 'Questions',
  'mobile.chat.question.answerForm': 'Answer',
  'mobile.chat.question.answerPlaceholder': 'Your answer',
  'mobile.chat.question.inputRequired': 'Your answer is needed: {question}',
  'mobile.chat.question.position': '{current} of {total}',
  'mobile.chat.question.previous': 'Previous question',
  'mobile.chat.question.next': 'Next question',
  'mobile.chat.question.skip': 'Skip',
  'mobile.chat.question.cancelForm': 'Cancel without an answer',

  'mobile.chat.question.replyInChat': 'Answer in your own words',
  'mobile.chat.question.replyInChatHint': 'Write it in the chat.',
  'mobile.chat.question.replyInChatActive': 'Your next message is the answer.',

  'mobile.chat.question.orTypeAnswer': 'Type a private answer',
  'mobile.chat.question.customAnswerFor': 'Your answer to: {question}',
  'mobile.chat.question.privatePlaceholder': 'Private answer',
  'mobile.chat.question.sendCustomAnswer': 'Send answer',

  'mobile.chat.question.dateFormat': 'YYYY-MM-DD',
  'mobile.chat.question.previousMonth': 'Previous month',
  'mobile.chat.question.nextMonth': 'Next month',

  'mobile.chat.question.sending': 'Sending…',
  'mobile.chat.question.reconnect': 'You can answer once the server is connected.',
  'mobile.chat.question.sendFailed': 'Could not send it.',
  'mobile.chat.question.privateAnswerLost':
    'Could not send it. Private answers are not kept: type yours again.',

  'mobile.chat.question.answersSent': 'Answered',
  'mobile.chat.question.formCancelled': 'Cancelled without an answer',
  'mobile.chat.question.formExpired': 'No longer open',
  'mobile.chat.question.answerCancelled': 'Cancelled',
  'mobile.chat.question.answerExpired': 'No longer open',
  'mobile.chat.question.answerSkipped': 'Skipped',
  'mobile.chat.question.privateAnswer': 'Answered privately',
});
