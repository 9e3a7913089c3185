import { defineMessages } from '#/source-texts/translate';

/** The form for a new agent. */
export const messages = defineMessages('mobile.agent.add', {
  'mobile.agent.add.namePlaceholder': 'What should it be called?',
  'mobile.agent.add.nameRequired': 'Enter a name.',
  'mobile.agent.add.descriptionLabel': 'Instructions',
  'mobile.agent.add.descriptionPlaceholder': 'What should this agent do, and how?',
  'mobile.agent.add.create': 'Create',
  'mobile.agent.add.creating': 'Creating…',
  'mobile.agent.add.failed': 'Could not create the agent. Try again.',
});
