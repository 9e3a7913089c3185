import type { MobilePlugin, PluginProgram } from './plugin-types';

/** One program for all Microsoft apps. Its last argument lists what it serves. */
const microsoft365 = (service: string): PluginProgram => ({
  name: 'microsoft-365',
  transport: 'stdio',
  command: 'npx',
  args: ['-y', '@softeria/ms-365-mcp-server', '--preset'],
  group: { service },
});

/** The apps that the marketplace offers, in the order in which it lists them. */
export const MOBILE_PLUGINS: readonly MobilePlugin[] = [
  {
    slug: 'notion',
    name: 'Notion',
    tagline: 'Search, read and write your Notion pages',
    description:
      'Agents find what your team has written down, keep pages up to date and add new ones. They see what you can see in Notion.',
    category: 'productivity',
    creatorName: 'Notion',
    featured: true,
    apps: [
      {
        id: 'notion',
        name: 'Notion',
        server: {
          name: 'notion',
          transport: 'http',
          url: 'https://mcp.notion.com/mcp',
          auth: [{ kind: 'link', label: 'Sign in to Notion and choose a workspace' }],
        },
      },
    ],
    websiteUrl: 'https://www.notion.com',
    prompts: [
      { id: 'summary', text: 'Sum up what changed in our Notion workspace this week.' },
      {
        id: 'notes',
        text: 'Turn my notes from today into a Notion page with a list of next steps.',
      },
    ],
  },
  {
    slug: 'outlook-mail',
    name: 'Outlook Mail',
    tagline: 'Read, sort and write mail in Outlook',
    description:
      'Agents look through your Outlook mail, draft answers and keep folders tidy. At the first task the agent gives you a code to sign in to Microsoft with.',
    category: 'productivity',
    creatorName: 'Softeria',
    featured: true,
    apps: [{ id: 'outlook-mail', name: 'Outlook Mail', server: microsoft365('mail') }],
    websiteUrl: 'https://github.com/softeria/ms-365-mcp-server',
    prompts: [
      { id: 'unread', text: 'Which unread mails in Outlook need an answer today?' },
      { id: 'draft', text: 'Draft a friendly reminder for the mails that nobody has answered.' },
    ],
  },
  {
    slug: 'outlook-calendar',
    name: 'Outlook Calendar',
    tagline: 'See and plan the appointments in Outlook',
    description:
      'Agents know when you are free, plan meetings and warn you of overlaps. At the first task the agent gives you a code to sign in to Microsoft with.',
    category: 'productivity',
    creatorName: 'Softeria',
    featured: false,
    apps: [{ id: 'outlook-calendar', name: 'Outlook Calendar', server: microsoft365('calendar') }],
    websiteUrl: 'https://github.com/softeria/ms-365-mcp-server',
    prompts: [
      { id: 'week', text: 'What does my week look like, and where is time to concentrate?' },
      { id: 'overlaps', text: 'Find appointments in Outlook that overlap, and suggest new times.' },
    ],
  },
  {
    slug: 'onedrive',
    name: 'OneDrive',
    tagline: 'Find and read your files in OneDrive',
    description:
      'Agents look for documents in your OneDrive and work with what they say. At the first task the agent gives you a code to sign in to Microsoft with.',
    category: 'documents',
    creatorName: 'Softeria',
    featured: false,
    apps: [{ id: 'onedrive', name: 'OneDrive', server: microsoft365('files') }],
    websiteUrl: 'https://github.com/softeria/ms-365-mcp-server',
    prompts: [{ id: 'find', text: 'Find the latest version of our price list in OneDrive.' }],
  },
  {
    slug: 'linear',
    name: 'Linear',
    tagline: 'Find, write and update issues in Linear',
    description:
      'Agents know what your team works on, file issues from a chat and keep them up to date.',
    category: 'productivity',
    creatorName: 'Linear',
    featured: false,
    apps: [
      {
        id: 'linear',
        name: 'Linear',
        server: {
          name: 'linear',
          transport: 'http',
          url: 'https://mcp.linear.app/mcp',
          auth: [{ kind: 'link', label: 'Sign in to Linear and allow access' }],
        },
      },
    ],
    websiteUrl: 'https://linear.app',
    privacyPolicyUrl: 'https://linear.app/privacy',
    termsUrl: 'https://linear.app/terms',
    prompts: [
      { id: 'mine', text: 'Which of my issues in Linear are due this week?' },
      { id: 'file', text: 'File an issue in Linear for the bug that I describe next.' },
    ],
  },
  {
    slug: 'sentry',
    name: 'Sentry',
    tagline: 'Look into the errors of your apps',
    description:
      'Agents read the errors that Sentry has recorded, find what they have in common and suggest a fix.',
    category: 'coding',
    creatorName: 'Sentry',
    featured: false,
    apps: [
      {
        id: 'sentry',
        name: 'Sentry',
        server: {
          name: 'sentry',
          transport: 'http',
          url: 'https://mcp.sentry.dev/mcp',
          auth: [{ kind: 'link', label: 'Sign in to Sentry and allow access' }],
        },
      },
    ],
    websiteUrl: 'https://sentry.io',
    privacyPolicyUrl: 'https://sentry.io/privacy/',
    termsUrl: 'https://sentry.io/terms/',
    prompts: [{ id: 'new', text: 'Which errors in Sentry are new since yesterday?' }],
  },
  {
    slug: 'context7',
    name: 'Context7',
    tagline: 'Current documentation for any library',
    description:
      'Agents that write code look up how a library works in the version that you use, in place of what they remember.',
    category: 'coding',
    creatorName: 'Upstash',
    featured: true,
    apps: [
      {
        id: 'context7',
        name: 'Context7',
        server: { name: 'context7', transport: 'http', url: 'https://mcp.context7.com/mcp' },
      },
    ],
    websiteUrl: 'https://context7.com',
    prompts: [{ id: 'look-up', text: 'How do I read a file line by line in the latest Node.js?' }],
  },
  {
    slug: 'brave-search',
    name: 'Brave Search',
    tagline: 'Search the web, news, pictures and places',
    description:
      'Agents search the web with the independent index of Brave. You need an API key from Brave.',
    category: 'research',
    creatorName: 'Brave',
    featured: false,
    apps: [
      {
        id: 'brave-search',
        name: 'Brave Search',
        server: {
          name: 'brave-search',
          transport: 'stdio',
          command: 'npx',
          args: ['-y', '@brave/brave-search-mcp-server', '--transport', 'stdio'],
          auth: [
            {
              kind: 'key',
              fields: [{ id: 'key', label: 'API key', env: 'BRAVE_API_KEY' }],
              docsUrl: 'https://brave.com/search/api/',
              docsLabel: 'Get a key from Brave',
            },
          ],
        },
      },
    ],
    websiteUrl: 'https://brave.com/search/api/',
    prompts: [{ id: 'news', text: 'What has the press written about our company this month?' }],
  },
  {
    slug: 'firecrawl',
    name: 'Firecrawl',
    tagline: 'Turn websites into text and tables',
    description:
      'Agents read whole websites and collect what they say. With your own address from Firecrawl they can do more, and more often.',
    category: 'data-analytics',
    creatorName: 'Firecrawl',
    featured: false,
    apps: [
      {
        id: 'firecrawl',
        name: 'Firecrawl',
        server: {
          name: 'firecrawl',
          transport: 'http',
          url: 'https://mcp.firecrawl.dev/v2/mcp',
          auth: [
            {
              kind: 'key',
              fields: [
                {
                  id: 'address',
                  label: 'Your MCP address',
                  hint: 'It holds your API key. Leave this empty to try Firecrawl without one.',
                  placeholder: 'https://mcp.firecrawl.dev/…/v2/mcp',
                  url: true,
                  optional: true,
                },
              ],
              docsUrl: 'https://docs.firecrawl.dev/mcp-server',
              docsLabel: 'Find your address',
            },
          ],
        },
      },
    ],
    websiteUrl: 'https://www.firecrawl.dev',
    prompts: [{ id: 'prices', text: 'Compare the prices on these three websites in a table.' }],
  },
  {
    slug: 'apify',
    name: 'Apify',
    tagline: 'Ready-made tools that collect data from the web',
    description:
      'Agents choose from thousands of tools that read social media, maps, shops and other websites. You need an API token from Apify.',
    category: 'automation',
    creatorName: 'Apify',
    featured: false,
    apps: [
      {
        id: 'apify',
        name: 'Apify',
        server: {
          name: 'apify',
          transport: 'http',
          url: 'https://mcp.apify.com/',
          auth: [
            {
              kind: 'key',
              fields: [
                { id: 'token', label: 'API token', header: 'Authorization', prefix: 'Bearer ' },
              ],
              docsUrl: 'https://docs.apify.com/platform/integrations/api',
            },
          ],
        },
      },
    ],
    websiteUrl: 'https://apify.com',
    prompts: [{ id: 'reviews', text: 'Collect the latest reviews of our café and sum them up.' }],
  },
  {
    slug: 'google-cloud',
    name: 'Google Cloud',
    tagline: 'Look after your projects in Google Cloud',
    description:
      'Agents work with the gcloud program on the computer of your server, with the rights of whoever is signed in there.',
    category: 'automation',
    creatorName: 'Google',
    featured: false,
    apps: [
      {
        id: 'google-cloud',
        name: 'Google Cloud',
        server: {
          name: 'gcloud',
          transport: 'stdio',
          command: 'npx',
          args: ['-y', '@google-cloud/gcloud-mcp'],
          auth: [{ kind: 'google' }],
        },
      },
    ],
    websiteUrl: 'https://cloud.google.com',
    privacyPolicyUrl: 'https://policies.google.com/privacy',
    termsUrl: 'https://cloud.google.com/terms',
    prompts: [
      { id: 'cost', text: 'Which of our Google Cloud projects has had no traffic lately?' },
    ],
  },
  {
    slug: 'figma',
    name: 'Figma',
    tagline: 'Build from the design that is open in Figma',
    description:
      'Agents read the design that you have open in the Figma app, on the computer that they run on.',
    category: 'design',
    creatorName: 'Figma',
    featured: false,
    apps: [
      {
        id: 'figma',
        name: 'Figma',
        server: {
          name: 'figma',
          transport: 'http',
          url: 'http://127.0.0.1:3845/mcp',
          auth: [{ kind: 'local' }],
        },
      },
    ],
    websiteUrl: 'https://www.figma.com',
    privacyPolicyUrl: 'https://www.figma.com/legal/privacy/',
    termsUrl: 'https://www.figma.com/legal/tos/',
    prompts: [{ id: 'build', text: 'Build the page that I have selected in Figma.' }],
  },
];
