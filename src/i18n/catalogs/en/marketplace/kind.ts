/*
 * English names for what the marketplace offers: agents, apps and skills.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Plural and singular have separate keys, so neither needs a count.
 */
export const messages = defineMessages('mobile.marketplace.kind', {
  'mobile.marketplace.kind.agents': 'Agents',
  'mobile.marketplace.kind.apps': 'Apps',
  'mobile.marketplace.kind.skills': 'Skills',
  'mobile.marketplace.kind.agent': 'Agent',
  'mobile.marketplace.kind.app': 'App',
  'mobile.marketplace.kind.skill': 'Skill',
});
