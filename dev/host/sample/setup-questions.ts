import type { AgentSetupState } from '#/contracts/marketplace/agent-setup';

/** What agents from the marketplace want to know first. */
export const SETUP: Pick<AgentSetupState, 'intro' | 'questions'> = {
  intro: 'Four short questions, so that I can begin with something useful.',
  questions: [
    {
      kind: 'text',
      id: 'call-you',
      title: 'What shall I call you?',
      placeholder: 'Ada',
      memory: 'My person wants to be called {value}.',
    },
    {
      kind: 'choice',
      id: 'days',
      title: 'On which days do you work?',
      options: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Weekend'],
      multiple: true,
      memory: 'They work on {value}.',
    },
    {
      kind: 'textarea',
      id: 'never',
      title: 'What should I never do?',
      description: 'For example: write to customers without asking.',
      optional: true,
      memory: 'Never do this: {value}',
    },
    {
      kind: 'password',
      id: 'calendar-key',
      title: 'The key of your calendar',
      optional: true,
      key: 'CALENDAR_KEY',
      docsUrl: 'https://calendar.example/keys',
    },
  ],
};
