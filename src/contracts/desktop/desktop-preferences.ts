import { anyOf } from '../values/record-guard';

/** The colours that the desktop app's logo can take. */
export const APP_LOGO_COLOR_HEX = {
  rose: '#d99293',
  terracotta: '#cb9071',
  gold: '#dcba70',
  green: '#7cc68a',
  blue: '#84adde',
  lavender: '#d6adf2',
  pink: '#dba3bd',
  beige: '#edcec3',
  gray: '#b4b4b4',
  white: '#fefdff',
} as const;
export type AppLogoColor = keyof typeof APP_LOGO_COLOR_HEX;

export const APP_LOGO_COLORS = Object.keys(APP_LOGO_COLOR_HEX) as readonly AppLogoColor[];
export const DEFAULT_APP_LOGO_COLOR: AppLogoColor = 'lavender';
export const isAppLogoColor = anyOf(APP_LOGO_COLORS);

export const DEFAULT_APP_LOGO_EYE_HEX = '#040007';

/** The colour of the logo's eyes; so far the same on every colour. */
export const APP_LOGO_EYE_HEX = Object.fromEntries(
  APP_LOGO_COLORS.map((color) => [color, DEFAULT_APP_LOGO_EYE_HEX]),
) as Record<AppLogoColor, string>;

export type DefaultServerPreference = { serverId: string | null };

export const DEFAULT_DEFAULT_SERVER_PREFERENCE: DefaultServerPreference = { serverId: null };

/** The server that runs on the computer itself. */
export const LOCAL_SERVER_ID = 'local';
export const LOCAL_SERVER_LIMIT = 5;
