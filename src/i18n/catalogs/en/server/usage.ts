/*
 * English texts for what each agent used on a server, including the cases where no agent ran or
 * the server needs an update.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.server.usage', {
  'mobile.server.usage.agents': 'Agents',
  'mobile.server.usage.agentLine': '{tokens} tokens · {cost} · {percent}',
  'mobile.server.usage.noAgents': 'No agent was used in this period.',
  'mobile.server.usage.planLimitsNote': 'How much is left of your plans with AI providers.',
  'mobile.server.usage.unsupported': 'Update Dovik on this server to see its usage.',
});
