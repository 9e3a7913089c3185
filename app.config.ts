import type { ConfigContext, ExpoConfig } from 'expo/config';
import permissionTexts from './assets/permission-texts.json';

/** What the app shows in place of its own screens, such as the design system's gallery. */
const ROUTES =
  process.env.APP_ROUTES ?? (process.env.GALLERY ? './src/gallery/routes' : './src/routes');

/** One family for both phone systems; each picks the file by the weight and style that a text asks for. */
const FONT_FILES = [
  { name: '400Regular', weight: 400 },
  { name: '400Regular_Italic', weight: 400, style: 'italic' },
  { name: '500Medium', weight: 500 },
  { name: '600SemiBold', weight: 600 },
  { name: '600SemiBold_Italic', weight: 600, style: 'italic' },
  { name: '700Bold', weight: 700 },
  { name: '700Bold_Italic', weight: 700, style: 'italic' },
  { name: '800ExtraBold', weight: 800 },
].map(({ name, ...font }) => ({
  ...font,
  path: `node_modules/@expo-google-fonts/figtree/${name}/Figtree_${name}.ttf`,
}));

const FONTS = {
  ios: { fonts: FONT_FILES.map(({ path }) => path) },
  android: { fonts: [{ fontFamily: 'Figtree', fontDefinitions: FONT_FILES }] },
};

/** Native builds read this file with whatever Node they find, so it can't ask the app's own code. */
const WEB_HOST = 'vosel-bot.example';

/** The pages of the web origin that the app opens in place of a browser. */
const LINK_PATHS = [
  { path: '/join' },
  { pathPrefix: '/agents/' },
  { pathPrefix: '/marketplace/' },
  { pathPrefix: '/plugins/' },
];

/** Libraries bring these along, and the app needs none of them yet: dictation and notifications will. */
const UNUSED_PERMISSIONS = [
  'RECORD_AUDIO',
  'POST_NOTIFICATIONS',
  'RECEIVE_BOOT_COMPLETED',
  'SYSTEM_ALERT_WINDOW',
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
];

export default function configure({ config }: ConfigContext): ExpoConfig {
  return {
    ...config,
    name: config.name ?? '',
    slug: config.slug ?? '',
    ios: {
      ...config.ios,
      associatedDomains: [`applinks:${WEB_HOST}`],
      infoPlist: permissionTexts.en,
    },
    android: {
      ...config.android,
      blockedPermissions: UNUSED_PERMISSIONS.map((name) => `android.permission.${name}`),
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: LINK_PATHS.map((path) => ({ scheme: 'https', host: WEB_HOST, ...path })),
        },
      ],
    },
    locales: Object.fromEntries(
      Object.entries(permissionTexts).map(([language, texts]) => [language, { ios: texts }]),
    ),
    plugins: [
      // The router's own list of all routes is a tool for developers, and would be in releases too.
      ['expo-router', { root: ROUTES, sitemap: false }],
      ['expo-font', FONTS],
      ['expo-localization', { supportedLocales: Object.keys(permissionTexts) }],
      ...(config.plugins ?? []),
    ],
  };
}
