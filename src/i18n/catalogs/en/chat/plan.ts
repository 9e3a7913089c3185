/*
 * How far a plan has come, as a whole and step by step.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * With {done} 2 and {total} 5, summary reads “2 of 5 steps done”.
 */
export const messages = defineMessages('mobile.chat.plan', {
  'mobile.chat.plan.title': 'Plan',
  'mobile.chat.plan.stopped': 'Plan stopped',
  'mobile.chat.plan.count': '{done} of {total}',
  'mobile.chat.plan.summary': '{done} of {total} steps done',
  'mobile.chat.plan.state.pending': 'To do',
  'mobile.chat.plan.state.active': 'In progress',
  'mobile.chat.plan.state.done': 'Done',
});
