import { defineMessages } from '#/source-texts/translate';

/** First tasks, as the user would write them. */
export const messages = defineMessages('mobile.onboarding.idea', {
  'mobile.onboarding.idea.builder1': 'Build a one-page website about my hobby.',
  'mobile.onboarding.idea.builder2': 'Make a small tool that splits a bill between friends.',
  'mobile.onboarding.idea.builder3': 'Turn a table of mine into a chart that I can share.',
  'mobile.onboarding.idea.researcher1': 'Compare three laptops for working on the road.',
  'mobile.onboarding.idea.researcher2': 'Find out what changed in my field this month.',
  'mobile.onboarding.idea.researcher3': 'Explain a topic to me in five minutes. Ask me which one.',
  'mobile.onboarding.idea.planner1': 'Plan a weekend trip for two on a small budget.',
  'mobile.onboarding.idea.planner2': 'Help me plan my week. Ask me what is on my mind.',
  'mobile.onboarding.idea.planner3': 'Make a plan for learning a language in three months.',
  'mobile.onboarding.idea.writer1': 'Write a friendly reply to a difficult e-mail.',
  'mobile.onboarding.idea.writer2': 'Draft a short post about a project of mine.',
  'mobile.onboarding.idea.writer3': 'Improve a text that I am going to send you.',
  'mobile.onboarding.idea.helper1': 'Show me what you can do for me.',
  'mobile.onboarding.idea.helper2': 'Help me get one thing done today. Ask me which one.',
  'mobile.onboarding.idea.helper3': 'Suggest a routine that would save me time each week.',
});
