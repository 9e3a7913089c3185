import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.agent.form', {
  'mobile.agent.form.name': 'Name',
});
