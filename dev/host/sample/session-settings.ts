import type { SessionSettingOption } from '#/contracts/agents/agent-session-settings';

/** What the providers let people set, by the provider; the others offer nothing. */
export const SESSION_SETTINGS: Readonly<Record<string, SessionSettingOption[]>> = {
  claude: [
    {
      id: 'web-search',
      name: 'Web search',
      description: 'Looks things up while it answers.',
      category: 'Tools',
      type: 'boolean',
      currentValue: true,
    },
    {
      id: 'output-style',
      name: 'Output style',
      type: 'select',
      currentValue: 'default',
      options: [
        { value: 'default', name: 'Default' },
        { value: 'explanatory', name: 'Explanatory', description: 'Tells why, not only what.' },
        {
          value: 'learning',
          name: 'Learning',
          description: 'Leaves small pieces for you to write.',
        },
      ],
    },
  ],
  codex: [
    {
      id: 'verbosity',
      name: 'Verbosity',
      type: 'select',
      currentValue: 'medium',
      options: [
        { value: 'low', name: 'Low' },
        { value: 'medium', name: 'Medium' },
        { value: 'high', name: 'High' },
      ],
    },
  ],
};
