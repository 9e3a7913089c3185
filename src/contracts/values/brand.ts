/** The account service of a development build; release builds always use the product's own. */
const developmentAccountOrigin = process.env.EXPO_PUBLIC_ACCOUNT_ORIGIN;

const webOrigin = 'https://vosel-bot.example';

/** The App Store gives the app its number when it is first published there. Until then it has no page. */
const appStoreId: string | null = null;
const androidPackage = 'bot.vosel.mobile';

export const VOSEL_BRAND = {
  name: 'Dovik',
  /** The development platform plays all services. */
  isDevelopment: Boolean(developmentAccountOrigin),
  webOrigin,
  accountOrigin: developmentAccountOrigin || webOrigin,
  /** The cloud speech service, where people have accounts of their own. */
  elevenLabs: {
    origin: developmentAccountOrigin || 'https://api.elevenlabs.io',
    keysPage: 'https://elevenlabs.io/app/settings/api-keys',
  },
  privacyPolicy: `${webOrigin}/privacy-policy`,
  supportPage: `${webOrigin}/support`,
  /** Where people can write to the makers. */
  socialAccount: { handle: '@dovik', page: 'https://social.example/@dovik' },
  grokExportAgentUrl: `${webOrigin}/exports/grok-bot/SKILL.md`,
  /** Where newer versions come from: the same page in the store's own app, and in a browser. */
  storePages: {
    ios: appStoreId && {
      inStore: `itms-apps://apps.apple.com/app/id${appStoreId}`,
      inBrowser: `https://apps.apple.com/app/id${appStoreId}`,
    },
    android: {
      inStore: `market://details?id=${androidPackage}`,
      inBrowser: `https://play.google.com/store/apps/details?id=${androidPackage}`,
    },
  },
} as const;
