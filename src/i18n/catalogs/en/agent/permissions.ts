import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.agent.permissions', {
  'mobile.agent.permissions.title': 'Permissions',
});
