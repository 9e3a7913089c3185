/** The account service of a development build; release builds always use the product's own. */
const developmentAccountOrigin = process.env.EXPO_PUBLIC_ACCOUNT_ORIGIN;

const webOrigin = 'https://vosel-bot.example';

export const VOSEL_BRAND = {
  name: 'Dovik',
  webOrigin,
  accountOrigin: developmentAccountOrigin || webOrigin,
  grokExportAgentUrl: `${webOrigin}/exports/grok-bot/SKILL.md`,
} as const;
