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
    tagline: 'mobile.plugin.notion.tagline',
    description: 'mobile.plugin.notion.description',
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
          auth: [{ kind: 'link', label: 'mobile.plugin.notion.signIn' }],
        },
      },
    ],
    websiteUrl: 'https://www.notion.com',
    prompts: [
      { id: 'summary', text: 'mobile.plugin.notion.summary' },
      {
        id: 'notes',
        text: 'mobile.plugin.notion.notes',
      },
    ],
  },
  {
    slug: 'outlook-mail',
    name: 'Outlook Mail',
    tagline: 'mobile.plugin.outlookMail.tagline',
    description: 'mobile.plugin.outlookMail.description',
    category: 'productivity',
    creatorName: 'Softeria',
    featured: true,
    apps: [{ id: 'outlook-mail', name: 'Outlook Mail', server: microsoft365('mail') }],
    websiteUrl: 'https://github.com/softeria/ms-365-mcp-server',
    prompts: [
      { id: 'unread', text: 'mobile.plugin.outlookMail.unread' },
      { id: 'draft', text: 'mobile.plugin.outlookMail.draft' },
    ],
  },
  {
    slug: 'outlook-calendar',
    name: 'Outlook Calendar',
    tagline: 'mobile.plugin.outlookCalendar.tagline',
    description: 'mobile.plugin.outlookCalendar.description',
    category: 'productivity',
    creatorName: 'Softeria',
    featured: false,
    apps: [{ id: 'outlook-calendar', name: 'Outlook Calendar', server: microsoft365('calendar') }],
    websiteUrl: 'https://github.com/softeria/ms-365-mcp-server',
    prompts: [
      { id: 'week', text: 'mobile.plugin.outlookCalendar.week' },
      { id: 'overlaps', text: 'mobile.plugin.outlookCalendar.overlaps' },
    ],
  },
  {
    slug: 'onedrive',
    name: 'OneDrive',
    tagline: 'mobile.plugin.onedrive.tagline',
    description: 'mobile.plugin.onedrive.description',
    category: 'documents',
    creatorName: 'Softeria',
    featured: false,
    apps: [{ id: 'onedrive', name: 'OneDrive', server: microsoft365('files') }],
    websiteUrl: 'https://github.com/softeria/ms-365-mcp-server',
    prompts: [{ id: 'find', text: 'mobile.plugin.onedrive.find' }],
  },
  {
    slug: 'linear',
    name: 'Linear',
    tagline: 'mobile.plugin.linear.tagline',
    description: 'mobile.plugin.linear.description',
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
          auth: [{ kind: 'link', label: 'mobile.plugin.signIn' }],
        },
      },
    ],
    websiteUrl: 'https://linear.app',
    privacyPolicyUrl: 'https://linear.app/privacy',
    termsUrl: 'https://linear.app/terms',
    prompts: [
      { id: 'mine', text: 'mobile.plugin.linear.mine' },
      { id: 'file', text: 'mobile.plugin.linear.file' },
    ],
  },
  {
    slug: 'sentry',
    name: 'Sentry',
    tagline: 'mobile.plugin.sentry.tagline',
    description: 'mobile.plugin.sentry.description',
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
          auth: [{ kind: 'link', label: 'mobile.plugin.signIn' }],
        },
      },
    ],
    websiteUrl: 'https://sentry.io',
    privacyPolicyUrl: 'https://sentry.io/privacy/',
    termsUrl: 'https://sentry.io/terms/',
    prompts: [{ id: 'new', text: 'mobile.plugin.sentry.new' }],
  },
  {
    slug: 'context7',
    name: 'Context7',
    tagline: 'mobile.plugin.context7.tagline',
    description: 'mobile.plugin.context7.description',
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
    prompts: [{ id: 'look-up', text: 'mobile.plugin.context7.lookUp' }],
  },
  {
    slug: 'brave-search',
    name: 'Brave Search',
    tagline: 'mobile.plugin.braveSearch.tagline',
    description: 'mobile.plugin.braveSearch.description',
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
              fields: [
                { id: 'key', label: 'mobile.server.providers.apiKey', env: 'BRAVE_API_KEY' },
              ],
              docsUrl: 'https://brave.com/search/api/',
            },
          ],
        },
      },
    ],
    websiteUrl: 'https://brave.com/search/api/',
    prompts: [{ id: 'news', text: 'mobile.plugin.braveSearch.news' }],
  },
  {
    slug: 'firecrawl',
    name: 'Firecrawl',
    tagline: 'mobile.plugin.firecrawl.tagline',
    description: 'mobile.plugin.firecrawl.description',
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
                  label: 'mobile.plugin.firecrawl.address',
                  hint: 'mobile.plugin.firecrawl.addressHint',
                  placeholder: 'https://mcp.firecrawl.dev/…/v2/mcp',
                  url: true,
                  optional: true,
                },
              ],
              docsUrl: 'https://docs.firecrawl.dev/mcp-server',
              docsLabel: 'mobile.plugin.firecrawl.docs',
            },
          ],
        },
      },
    ],
    websiteUrl: 'https://www.firecrawl.dev',
    prompts: [{ id: 'prices', text: 'mobile.plugin.firecrawl.prices' }],
  },
  {
    slug: 'apify',
    name: 'Apify',
    tagline: 'mobile.plugin.apify.tagline',
    description: 'mobile.plugin.apify.description',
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
                {
                  id: 'token',
                  label: 'mobile.plugin.apify.token',
                  header: 'Authorization',
                  prefix: 'Bearer ',
                },
              ],
              docsUrl: 'https://docs.apify.com/platform/integrations/api',
            },
          ],
        },
      },
    ],
    websiteUrl: 'https://apify.com',
    prompts: [{ id: 'reviews', text: 'mobile.plugin.apify.reviews' }],
  },
  {
    slug: 'google-cloud',
    name: 'Google Cloud',
    tagline: 'mobile.plugin.googleCloud.tagline',
    description: 'mobile.plugin.googleCloud.description',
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
    prompts: [{ id: 'cost', text: 'mobile.plugin.googleCloud.cost' }],
  },
  {
    slug: 'figma',
    name: 'Figma',
    tagline: 'mobile.plugin.figma.tagline',
    description: 'mobile.plugin.figma.description',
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
    prompts: [{ id: 'build', text: 'mobile.plugin.figma.build' }],
  },
];
