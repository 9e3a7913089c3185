import { defineMessages } from '#/source-texts/translate';

/** What the built-in apps of the marketplace say of themselves. Prompts are what a user says to an agent. */
export const messages = defineMessages('mobile.plugin', {
  'mobile.plugin.signIn': 'Sign in to {name} and allow access',
  'mobile.plugin.notion.tagline': 'Search, read and write your Notion pages',
  'mobile.plugin.notion.description':
    'Agents find what your team has written down, keep pages up to date and add new ones. They see what you can see in Notion.',
  'mobile.plugin.notion.signIn': 'Sign in to Notion and choose a workspace',
  'mobile.plugin.notion.summary': 'Sum up what changed in our Notion workspace this week.',
  'mobile.plugin.notion.notes':
    'Turn my notes from today into a Notion page with a list of next steps.',
  'mobile.plugin.outlookMail.tagline': 'Read, sort and write mail in Outlook',
  'mobile.plugin.outlookMail.description':
    'Agents look through your Outlook mail, draft answers and keep folders tidy. The first time, the agent gives you a code to sign in to Microsoft.',
  'mobile.plugin.outlookMail.unread': 'Which unread e-mails in Outlook need an answer today?',
  'mobile.plugin.outlookMail.draft':
    'Draft a friendly reminder for the e-mails that no one has answered.',
  'mobile.plugin.outlookCalendar.tagline': 'See and plan your Outlook appointments',
  'mobile.plugin.outlookCalendar.description':
    'Agents know when you are free, plan meetings and warn you of overlaps. The first time, the agent gives you a code to sign in to Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    'What does my week look like, and when do I have time to concentrate?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Find appointments in Outlook that overlap, and suggest new times.',
  'mobile.plugin.onedrive.tagline': 'Find and read your files in OneDrive',
  'mobile.plugin.onedrive.description':
    'Agents look for documents in your OneDrive and work with them. The first time, the agent gives you a code to sign in to Microsoft.',
  'mobile.plugin.onedrive.find': 'Find the latest version of our price list in OneDrive.',
  'mobile.plugin.linear.tagline': 'Find, write and update issues in Linear',
  'mobile.plugin.linear.description':
    'Agents know what your team is working on, file issues from a chat and keep them up to date.',
  'mobile.plugin.linear.mine': 'Which of my issues in Linear are due this week?',
  'mobile.plugin.linear.file': 'File an issue in Linear for the bug that I describe next.',
  'mobile.plugin.sentry.tagline': 'Look into the errors of your apps',
  'mobile.plugin.sentry.description':
    'Agents read the errors that Sentry has recorded, find what they have in common and suggest a fix.',
  'mobile.plugin.sentry.new': 'Which errors in Sentry are new since yesterday?',
  'mobile.plugin.context7.tagline': 'Current documentation for any library',
  'mobile.plugin.context7.description':
    'Agents that write code look up how a library works in the version that you use, instead of relying on memory.',
  'mobile.plugin.context7.lookUp': 'How do I read a file line by line in the latest Node.js?',
  'mobile.plugin.braveSearch.tagline': 'Search the web, news, pictures and places',
  'mobile.plugin.braveSearch.description':
    'Agents search the web with Brave’s independent index. You need an API key from Brave.',
  'mobile.plugin.braveSearch.news': 'What has the press written about our company this month?',
  'mobile.plugin.firecrawl.tagline': 'Turn websites into text and tables',
  'mobile.plugin.firecrawl.description':
    'Agents read whole websites and collect what is on them. With your own address from Firecrawl, they can do more, and more often.',
  'mobile.plugin.firecrawl.address': 'Your MCP address',
  'mobile.plugin.firecrawl.addressHint':
    'It holds your API key. Leave this empty to try Firecrawl without one.',
  'mobile.plugin.firecrawl.docs': 'Find your address',
  'mobile.plugin.firecrawl.prices': 'Compare the prices on these three websites in a table.',
  'mobile.plugin.apify.tagline': 'Ready-made tools that collect data from the web',
  'mobile.plugin.apify.description':
    'Agents choose from thousands of tools that read social media, maps, shops and other websites. You need an API token from Apify.',
  'mobile.plugin.apify.token': 'API token',
  'mobile.plugin.apify.reviews': 'Collect the latest reviews of our café and sum them up.',
  'mobile.plugin.googleCloud.tagline': 'Look after your projects in Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Agents work with the gcloud program on your server’s computer, with the rights of whoever is signed in there.',
  'mobile.plugin.googleCloud.cost':
    'Which of our Google Cloud projects have had no traffic lately?',
  'mobile.plugin.figma.tagline': 'Build from the design that is open in Figma',
  'mobile.plugin.figma.description':
    'Agents read the design that you have open in the Figma app, on the computer that they run on.',
  'mobile.plugin.figma.build': 'Build the page that I have selected in Figma.',
});
