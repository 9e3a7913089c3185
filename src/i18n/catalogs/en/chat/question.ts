import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.chat.question', {
  'mobile.chat.question.answerCancelled': 'Cancelled',
  'mobile.chat.question.answerExpired': 'No longer open',
  'mobile.chat.question.answerSkipped': 'Skipped',
  'mobile.chat.question.inputRequired': 'Your answer is needed: {question}',
  'mobile.chat.question.privateAnswer': 'Answered privately',
});
