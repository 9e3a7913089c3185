/*
 * English texts for adding a skill to agents, trying it with a first prompt and seeing which
 * agents have it already.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `{name}` is the skill in `addNamed` but the agent in `agentHasIt`, so with Robin the latter
 * reads “Robin has this skill”.
 */
export const messages = defineMessages('mobile.marketplace.skill', {
  'mobile.marketplace.skill.add': 'Add skill',
  'mobile.marketplace.skill.adding': 'Adding…',
  'mobile.marketplace.skill.installedOn': 'Agents with this skill',
  'mobile.marketplace.skill.noAgents': 'None yet',
  'mobile.marketplace.skill.doc': 'Instructions',
  'mobile.marketplace.skill.examplePrompt': 'Show me what you can do with this skill.',

  'mobile.marketplace.skill.chooseAgents': 'Agents',
  'mobile.marketplace.skill.addNamed': 'Add {name} to',
  'mobile.marketplace.skill.addToHint':
    'The agents that you choose use the skill whenever it fits.',
  'mobile.marketplace.skill.hasIt': 'Has it',
  'mobile.marketplace.skill.agentHasIt': '{name} has this skill',
  'mobile.marketplace.skill.noServerAgents': 'This server has no agents yet.',
});
