import { copyFileSync, mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  CodeGenerator,
  withDangerousMod,
  withMainActivity,
  withXcodeProject,
} from 'expo/config-plugins';
import { setNotificationSounds } from 'expo-notifications/plugin/build/withNotificationsIOS';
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

/** Libraries bring these along, and the app needs none of them. */
const UNUSED_PERMISSIONS = [
  'SYSTEM_ALERT_WINDOW',
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
];

/** The library's plugin would give both systems the same names, of which Android takes none with a hyphen. */
function withNotificationSounds(config: ExpoConfig): ExpoConfig {
  const folder = 'assets/sounds';
  const withAndroid = withDangerousMod(config, [
    'android',
    (android) => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      const resources = join(platformProjectRoot, 'app/src/main/res/raw');
      mkdirSync(resources, { recursive: true });
      for (const name of readdirSync(join(projectRoot, folder))) {
        const resource = join(resources, name.replaceAll('-', '_'));
        copyFileSync(join(projectRoot, folder, name), resource);
      }
      return android;
    },
  ]);
  return withXcodeProject(withAndroid, (ios) => {
    const { projectRoot, projectName } = ios.modRequest;
    const sounds = readdirSync(join(projectRoot, folder)).map((name) => join(folder, name));
    setNotificationSounds(projectRoot, { sounds, project: ios.modResults, projectName });
    return ios;
  });
}

/** By the line that each follows or precedes. */
const ACTIVITY_LINKS = [
  {
    tag: 'old-links',
    anchor: /super\.onCreate\(/,
    offset: 0,
    newSrc: `    val isFromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }`,
  },
  {
    tag: 'new-links',
    anchor: /^class MainActivity/,
    offset: 1,
    newSrc: `  override fun onNewIntent(intent: android.content.Intent) {
    intent.data?.let { expo.modules.linking.ExpoLinkingModule.initialURL = it }
    super.onNewIntent(intent)
  }
`,
  },
];

/**
 * Android ends an app in the background and keeps its window. It then starts the app with the link that had opened
 * the window first, which was followed long ago, and hands over a new one before any library listens.
 */
function withCurrentLinks(config: ExpoConfig): ExpoConfig {
  return withMainActivity(config, (android) => {
    for (const part of ACTIVITY_LINKS) {
      const src = android.modResults.contents;
      const merged = CodeGenerator.mergeContents({ ...part, src, comment: '//' });
      android.modResults.contents = merged.contents;
    }
    return android;
  });
}

export default function configure({ config }: ConfigContext): ExpoConfig {
  const complete: ExpoConfig = {
    ...config,
    name: config.name ?? '',
    slug: config.slug ?? '',
    ios: {
      ...config.ios,
      associatedDomains: [`applinks:${WEB_HOST}`],
      // The folder that the app shares with its extensions.
      entitlements: { 'com.apple.security.application-groups': ['group.bot.vosel.mobile'] },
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
      // Without the mode, iPhones get tokens of the push service for developers.
      ['expo-notifications', { mode: 'production', icon: './assets/icons/notification.png' }],
      'expo-speech-recognition',
      ...(config.plugins ?? []),
    ],
  };
  return withCurrentLinks(withNotificationSounds(complete));
}
