import { defineMessages } from '#/source-texts/translate';

/** What an agent may do on the computer of its server. */
export const messages = defineMessages('mobile.agent.host', {
  'mobile.agent.host.computerUse': 'Computer use',
  'mobile.agent.host.computerUseFooter': 'Let this agent control apps on the server’s computer.',
  'mobile.agent.host.automation': 'Local scripts',
  'mobile.agent.host.automationFooter':
    'Let scripts on the server’s computer send messages, run routines, answer questions, and accept or decline approval requests.',
  'mobile.agent.host.failed': 'Could not save this setting. Try again.',
  'mobile.agent.host.unsupported': 'Update Dovik on this server to change this setting here.',
});
