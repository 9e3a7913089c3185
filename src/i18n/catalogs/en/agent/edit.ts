import { defineMessages } from '#/source-texts/translate';

/** The appearance page and the frame of all pages of an agent. */
export const messages = defineMessages('mobile.agent.edit', {
  'mobile.agent.edit.title': 'Title',
  'mobile.agent.edit.titlePlaceholder': 'What is its role?',
  'mobile.agent.edit.description': 'Instructions',
  'mobile.agent.edit.descriptionPlaceholder': 'What should this agent do, and how?',
  'mobile.agent.edit.failed': 'Could not save the agent. Try again.',
  'mobile.agent.edit.gone': 'This agent is no longer on the server.',
  'mobile.agent.edit.viewOnly':
    'You can see this agent, but not change it. Ask the server’s owner for access.',
  'mobile.agent.edit.unavailable':
    'The server is not connected. Connect to it to change this agent.',
});
