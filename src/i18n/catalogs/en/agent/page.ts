import { defineMessages } from '../../../translate';

/** An agent's profile, and where its pages lead. */
export const messages = defineMessages('mobile.agentPage', {
  'mobile.agentPage.settings.allNotifications': 'All notification settings',
});
