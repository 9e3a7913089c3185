import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.marketplace.agent', {
  'mobile.marketplace.agent.add': 'Add agent',
});
