import {
  AGENT_IMPORT_PROMPT,
  type AgentImportSkillSource,
  HERMES_EXPORT_PROMPT,
  parseAgentImportSkillSource,
} from '#/contracts/marketplace/agent-import';

/** The agent apps from which people bring their agents, under the names that their makers gave them. */
export const IMPORT_SOURCE_NAMES = {
  'grok-bot': 'Grok Bot',
  'hermes-agent': 'Hermes Agent',
} as const satisfies Record<AgentImportSkillSource, string>;

/** What the user tells the other app to get the archive. */
export const EXPORT_PROMPTS = {
  'grok-bot': AGENT_IMPORT_PROMPT,
  'hermes-agent': HERMES_EXPORT_PROMPT,
} as const satisfies Record<AgentImportSkillSource, string>;

/** The app that an address names. Anybody can write one: what is unknown counts as Grok Bot. */
export function parseSource(value: unknown): AgentImportSkillSource {
  try {
    return parseAgentImportSkillSource(value);
  } catch {
    return 'grok-bot';
  }
}
