import { defineMessages } from '#/source-texts/translate';

/** How long a run took. */
export const messages = defineMessages('mobile.workflow.duration', {
  'mobile.workflow.duration.seconds': '{seconds}s',
  'mobile.workflow.duration.minutes': '{minutes}m {seconds}s',
  'mobile.workflow.duration.hours': '{hours}h {minutes}m',
});
