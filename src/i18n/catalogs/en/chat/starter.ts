import { defineMessages } from '#/source-texts/translate';

/** Ideas for a new chat. A chosen label is sent as the user's first message. */
export const messages = defineMessages('mobile.chat.starter', {
  'mobile.chat.starter.title': 'What should we start with?',
  'mobile.chat.starter.body': 'Pick an idea, and your agent gets to work.',
  'mobile.chat.starter.dismiss': 'Hide these ideas',
  'mobile.chat.starter.planLabel': 'Plan my week',
  'mobile.chat.starter.planDetail': 'Turn what is on your mind into clear steps',
  'mobile.chat.starter.researchLabel': 'Research a topic for me',
  'mobile.chat.starter.researchDetail': 'Get a short summary with its sources',
  'mobile.chat.starter.solveLabel': 'Help me solve a problem',
  'mobile.chat.starter.solveDetail': 'Think it through together, one step at a time',
  'mobile.chat.starter.orAnswer': 'Or write what you need below.',
});
