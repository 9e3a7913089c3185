/*
 * Holds the design values that screens draw with: colours for both schemes, distances, radii, text
 * styles, sizes and motion. They are plain constants, except that tintFor computes a place in
 * TINTS from a text. The names of the light colours, distances, radii and text styles become
 * types, so removing a name breaks the build wherever it is still used through them.
 */
import type { ColorScheme } from '#/platform/color-scheme';

/**
 * The model for ColorToken: a name added here has to be added to the dark colours as well, or the
 * types no longer fit.
 */
const LIGHT = {
  page: '#eef2f8',
  canvas: '#f7f9fc',
  surface: '#ffffff',
  surface2: '#eaf0f8',
  border: '#d5dfec',
  text: '#071522',
  text2: '#4a5b70',
  text3: '#5c6c83',
  accent: '#0950c5',
  accentText: '#0950c5',
  onAccent: '#ffffff',
  accentBg: '#e3edfc',
  ok: '#1e6f3b',
  okBg: '#e1f3e8',
  warn: '#865700',
  warnBg: '#fdf0d6',
  bad: '#b02a2f',
  badBg: '#fbe5e5',
  inverse: '#ffffff',
  inverseText: '#0950c5',
  scrim: 'rgba(3, 10, 20, 0.4)',
};

/** The name of one colour; components take colours by it and look them up in the current theme. */
export type ColorToken = keyof typeof LIGHT;
export type ColorSet = Readonly<Record<ColorToken, string>>;

/**
 * accent, onAccent, inverse and inverseText are the same in both schemes, while accentText is
 * lighter in the dark one.
 */
export const COLORS: Readonly<Record<ColorScheme, ColorSet>> = {
  light: LIGHT,
  dark: {
    page: '#030a14',
    canvas: '#06111f',
    surface: '#0f2134',
    surface2: '#152b42',
    border: '#1f3752',
    text: '#f5f7fb',
    text2: '#a9b8cc',
    text3: '#8395ae',
    accent: '#0950c5',
    accentText: '#86b6ff',
    onAccent: '#ffffff',
    accentBg: '#10294a',
    ok: '#2ee6c5',
    okBg: '#0c2f2e',
    warn: '#f0b84d',
    warnBg: '#33280f',
    bad: '#ff8b8f',
    badBg: '#35161a',
    inverse: '#ffffff',
    inverseText: '#0950c5',
    scrim: 'rgba(0, 0, 0, 0.55)',
  },
};

/**
 * Order and number both count: tintFor picks by remainder, so a change here gives existing names
 * other tints.
 */
export const TINTS = ['#0950c5', '#0e8a6e', '#b4532a', '#6b4fc4', '#c0392b', '#4a5b70'] as const;

/** The avatar tint of a name or id; the same text always gives the same tint. */
export function tintFor(text: string): (typeof TINTS)[number] {
  // For "abc" the hash goes 97, 3105, 96354, and 96354 % 6 is 0, the first tint. An empty text
  // stays at 0 and gets the same one.
  let hash = 0;
  for (let index = 0; index < text.length; index += 1) {
    // Both steps keep to signed 32 bits, so a long text wraps round and may end below zero.
    hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  }
  // A negative hash would give a negative remainder and no tint. Even the lowest, -2147483648,
  // turns positive here, as the result of Math.abs is not bound to 32 bits: its remainder is 2.
  return TINTS[Math.abs(hash) % TINTS.length] ?? TINTS[0];
}

export const SPACE = {
  none: 0,
  xxs: 2,
  xs: 4,
  s: 6,
  m: 8,
  ml: 10,
  l: 12,
  gutter: 14,
  xl: 16,
  xxl: 18,
  xxxl: 24,
  huge: 30,
} as const;
export type SpaceToken = keyof typeof SPACE;

/** On a wide screen the app stays a column in the middle, where lines are short enough to read. */
export const COLUMN = { width: '100%', maxWidth: 640, alignSelf: 'center' } as const;

/** The space above a message: those of one author stand together, the next author's stand off. */
export const MESSAGE_GAPS = { sameAuthor: 6, newAuthor: 12 } as const;

export const RADII = {
  none: 0,
  xs: 5,
  s: 8,
  m: 10,
  l: 12,
  avatar: 14,
  list: 16,
  xl: 18,
  xxl: 20,
  profile: 24,
  logo: 28,
  pill: 999,
} as const;
export type RadiusToken = keyof typeof RADII;

export const FONT_FAMILY = 'Figtree';

export type FontWeight = '400' | '500' | '600' | '700' | '800';

/**
 * lineHeight is a distance like fontSize, not a factor: 20.3 for a size of 14.5 is 1.4 times as
 * much.
 */
type TypeEntry = {
  fontSize: number;
  lineHeight: number;
  fontWeight: FontWeight;
  letterSpacing: number;
  textTransform?: 'uppercase';
};

const type = (
  fontSize: number,
  lineHeight: number,
  fontWeight: FontWeight,
  letterSpacing: number,
): TypeEntry => ({ fontSize, lineHeight, fontWeight, letterSpacing });

/**
 * The check by satisfies leaves the names of the entries exact, which TextVariant relies on.
 */
export const TYPE = {
  display: type(32, 36, '800', -0.8),
  stat: type(28, 32, '700', -0.7),
  feature: type(24, 29, '700', -0.5),
  title: type(22, 27, '700', -0.44),
  profile: type(21, 26, '700', -0.37),
  statSmall: type(20, 24, '700', -0.3),
  account: type(17, 22, '700', -0.2),
  large: type(16, 23, '400', -0.08),
  largeStrong: type(16, 22, '600', -0.12),
  rowTitle: type(15, 20, '600', -0.08),
  body: type(14.5, 20.3, '400', 0),
  bodyStrong: type(14.5, 20.3, '600', 0),
  button: type(14, 18, '600', 0),
  small: type(13, 18, '400', 0.04),
  smallMedium: type(13, 18, '500', 0.04),
  smallStrong: type(13, 18, '600', 0),
  caption: type(12.5, 17, '400', 0.1),
  meta: type(12, 16, '400', 0.12),
  section: { ...type(12, 16, '600', 0.6), textTransform: 'uppercase' },
  chip: type(11.5, 15, '600', 0.14),
  nav: type(10.5, 13, '500', 0.2),
  code: type(13, 19, '400', 0),
} as const satisfies Record<string, TypeEntry>;
export type TextVariant = keyof typeof TYPE;

/**
 * The knob of 20 in a toggle 26 high leaves 3 above and below when it is centred.
 */
export const SIZES = {
  iconButton: 38,
  minTouch: 44,
  composerControl: 44,
  avatar: 42,
  avatarSmall: 32,
  profileAvatar: 76,
  iconTile: 34,
  fab: 60,
  toggleWidth: 44,
  toggleHeight: 26,
  toggleKnob: 20,
  progress: 6,
  headerMinHeight: 52,
  mark: 32,
  logo: 104,
  qr: 250,
  hairline: 1,
  iconSmall: 16,
  icon: 20,
  iconLarge: 22,
  iconToolbar: 22,
  iconRow: 22,
  iconTab: 26,
  iconXL: 26,
  iconHero: 44,
} as const;

/** Durations are in milliseconds. */
export const MOTION = {
  pressedOpacity: 0.6,
  pressMs: 120,
  spinnerMs: 1000,
  pressScale: 0.88,
  pressInMs: 90,
  pressOutSpring: { dampingRatio: 1, duration: 350 },
  skeletonMin: 0.45,
  skeletonMax: 1,
  skeletonMs: 900,
  skeletonStill: 0.7,
  voiceBarOutMs: 400,
} as const;
