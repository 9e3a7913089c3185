import { defineMessages } from '#/source-texts/translate';

/** Each stands before the routine's name. */
export const messages = defineMessages('mobile.chat.routine', {
  'mobile.chat.routine.created': 'Created routine',
  'mobile.chat.routine.updated': 'Updated routine',
  'mobile.chat.routine.deleted': 'Deleted routine',
  'mobile.chat.routine.invoked': 'Started routine',
  'mobile.chat.routine.running': 'Running routine',
  'mobile.chat.routine.needsAttention': 'Routine needs you',
  'mobile.chat.routine.completed': 'Finished routine',
  'mobile.chat.routine.failed': 'Routine failed',
  'mobile.chat.routine.interrupted': 'Routine interrupted',
  'mobile.chat.routine.cancelled': 'Cancelled routine',
});
