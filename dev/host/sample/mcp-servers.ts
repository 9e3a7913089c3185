import type { McpServerConfig } from '#/contracts/providers/mcp-servers';

const server = (config: Partial<McpServerConfig> & Pick<McpServerConfig, 'id' | 'name'>) => ({
  transport: 'http' as const,
  enabled: true,
  command: '',
  args: [],
  env: [],
  envPassthrough: [],
  workingDirectory: '',
  url: '',
  headers: [],
  ...config,
});

/** Takes five seconds to tell its tools. */
export const SLOW_MCP_SERVER = 'https://archive.example/mcp';

export const MCP_SERVERS: McpServerConfig[] = [
  server({
    id: 'mcp-timetable',
    name: 'Fahrplan',
    url: 'https://fahrplan.example/mcp',
    headers: [{ key: 'X-Team', value: 'studio' }],
  }),
  server({ id: 'mcp-issues', name: 'Issues', url: 'https://issues.example/mcp' }),
  server({
    id: 'mcp-books',
    name: 'Books',
    transport: 'stdio',
    command: 'bunx',
    args: ['@ledger/mcp', '--year', '2027'],
    env: [{ key: 'LEDGER_HOME', value: '/home/studio/Books' }],
    envPassthrough: ['LANG'],
    enabled: false,
  }),
  server({ id: 'mcp-archive', name: 'Archive', url: SLOW_MCP_SERVER }),
  // An app of the marketplace.
  server({ id: 'mcp-notion', name: 'notion', url: 'https://mcp.notion.com/mcp' }),
  // Nobody can sign in to these two from a phone.
  server({ id: 'mcp-intranet', name: 'Old intranet', url: 'https://intranet.example/mcp' }),
  server({ id: 'mcp-weather', name: 'Weather station', url: 'https://weather.example/mcp' }),
];

/** Servers that let nobody in without a sign-in, by their addresses. */
export const NEEDS_SIGN_IN = [
  'https://fahrplan.example/mcp',
  'https://issues.example/mcp',
  'https://intranet.example/mcp',
  'https://weather.example/mcp',
];

/** No app takes this key. */
export const WRONG_KEY = 'wrong-key';

export const SIGNED_IN = ['mcp-timetable'];
