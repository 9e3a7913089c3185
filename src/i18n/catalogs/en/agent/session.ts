import { defineMessages } from '#/source-texts/translate';

/** The settings that an agent's provider offers. */
export const messages = defineMessages('mobile.agent.session', {
  'mobile.agent.session.title': 'Provider settings',
  'mobile.agent.session.failed': 'Could not change the provider settings',
  'mobile.agent.session.readFailed': 'Could not load the provider settings. Open this page again.',
  'mobile.agent.session.unsupported':
    'Update Dovik on this server to change provider settings here.',
  'mobile.agent.session.reset': 'Reset {name}',
  'mobile.agent.session.unavailable':
    '“{value}” is no longer available. Choose another value, or reset this setting.',
  'mobile.agent.session.pending': 'Your changes take effect from the next turn.',
});
