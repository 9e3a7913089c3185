import type { ConfigContext, ExpoConfig } from 'expo/config';

/** With GALLERY set, the same app shows the design system's gallery in place of its own routes. */
const ROUTES = process.env.GALLERY ? './src/gallery/routes' : './src/routes';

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

export default function configure({ config }: ConfigContext): ExpoConfig {
  return {
    ...config,
    name: config.name ?? '',
    slug: config.slug ?? '',
    plugins: [
      // The router's own list of all routes is a tool for developers, and would be in releases too.
      ['expo-router', { root: ROUTES, sitemap: false }],
      ['expo-font', FONTS],
      ...(config.plugins ?? []),
    ],
  };
}
