import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.workflow.detail', {
  'mobile.workflow.detail.steps': { one: '{count} step', other: '{count} steps' },
});
