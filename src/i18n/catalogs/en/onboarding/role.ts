import { defineMessages } from '#/source-texts/translate';

/** The ready-made agents of the first steps. What a role does also becomes the agent's instructions. */
export const messages = defineMessages('mobile.onboarding.role', {
  'mobile.onboarding.role.builder': 'Builder',
  'mobile.onboarding.role.builderBody':
    'Builds websites, small tools and prototypes, and keeps them working.',
  'mobile.onboarding.role.researcher': 'Researcher',
  'mobile.onboarding.role.researcherBody':
    'Looks things up, compares sources and sums up what matters, with links.',
  'mobile.onboarding.role.planner': 'Planner',
  'mobile.onboarding.role.plannerBody':
    'Turns goals into plans, keeps track of dates and reminds you of what is next.',
  'mobile.onboarding.role.writer': 'Writer',
  'mobile.onboarding.role.writerBody':
    'Drafts, shortens and improves texts, from a quick reply to a long article.',
  'mobile.onboarding.role.helper': 'Helper',
  'mobile.onboarding.role.helperBody':
    'Helps with whatever comes up, and asks when something is not clear.',

  'mobile.onboarding.role.custom': 'An agent of your own',
  'mobile.onboarding.role.customBody': 'You decide what it does and how it looks.',
  'mobile.onboarding.role.question': 'What is my job?',
});
