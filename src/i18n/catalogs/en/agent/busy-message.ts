import { defineMessages } from '#/source-texts/translate';

/** What becomes of a message that reaches an agent at work. */
export const messages = defineMessages('mobile.agent.busyMessage', {
  'mobile.agent.busyMessage.label': 'Reads messages',
  'mobile.agent.busyMessage.hostDefaultQueue': 'Default (after turn)',
  'mobile.agent.busyMessage.hostDefaultSteer': 'Default (right away)',
  'mobile.agent.busyMessage.queue': 'After the turn',
  'mobile.agent.busyMessage.steer': 'Right away',
  'mobile.agent.busyMessage.footer':
    'Choose when the agent reads a message that you send while it works: after the current turn, or right away.',
  'mobile.agent.busyMessage.steerUnsupported':
    '{provider} can’t read messages during a turn. They wait until the turn ends.',
});
