/*
 * Holds the table of settings pages that a search can find, and turns it into searchable entries
 * and links. The listing drops pages that the phone or the active server lacks and puts the rest
 * into the user's language. An entry carries only its id, title and detail; the id later leads
 * back to the table, where the link is made for a given server.
 */
import type { Href } from 'expo-router';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';

/** A page of the app's or of the server's settings, found by its name in the user's language. */
export type MobileSearchSetting = { id: SearchSettingId; title: string; detail: string };

type SettingPage = {
  title: MobileKey;
  pathname: string;
  /** It belongs to the active server, and opens for it. */
  ofServer?: true;
  /**
   * What the page depends on: an iOS phone, or an active server with channels. Without it the page
   * is offered everywhere.
   */
  only?: 'iOS' | 'channels';
};

/** In the order in which they are listed. */
const PAGES = {
  profile: { title: 'mobile.app.route.profile', pathname: '/settings/profile' },
  sessions: { title: 'mobile.app.route.accountSessions', pathname: '/settings/sessions' },
  appearance: { title: 'mobile.settings.appearance.title', pathname: '/settings/appearance' },
  animations: { title: 'mobile.settings.animations.title', pathname: '/settings/animations' },
  language: { title: 'mobile.settings.language.title', pathname: '/settings/language' },
  haptics: { title: 'mobile.settings.feedback.haptics', pathname: '/settings/haptics' },
  notifications: {
    title: 'mobile.settings.notifications.title',
    pathname: '/settings/notifications',
    only: 'iOS',
  },
  liveActivities: {
    title: 'mobile.settings.liveActivities.title',
    pathname: '/settings/notifications',
    only: 'iOS',
  },
  privacy: { title: 'mobile.settings.privacy.title', pathname: '/settings/privacy' },
  hiddenChats: {
    title: 'mobile.settings.conversations.hiddenChats',
    pathname: '/settings/hidden-chats',
  },
  deletedChannels: {
    title: 'mobile.app.route.deletedChannels',
    pathname: '/deleted-chats',
    ofServer: true,
    only: 'channels',
  },
  support: { title: 'mobile.settings.home.support', pathname: '/settings/support' },
  about: { title: 'mobile.settings.home.about', pathname: '/settings/about' },
  serverOptions: {
    title: 'mobile.app.route.serverOptions',
    pathname: '/server-settings',
    ofServer: true,
  },
  serverMembers: {
    title: 'mobile.app.route.members',
    pathname: '/server-settings/members',
    ofServer: true,
  },
  serverRoutines: {
    title: 'mobile.server.drawer.routines',
    pathname: '/server-routines',
    ofServer: true,
  },
  serverUsage: { title: 'mobile.server.drawer.usage', pathname: '/server-usage', ofServer: true },
} as const satisfies Record<string, SettingPage>;

/**
 * Taken from the table, so a new page there brings its id along. Two pages may share a pathname,
 * as notifications and liveActivities do; only the id tells them apart.
 */
export type SearchSettingId = keyof typeof PAGES;

type Surroundings = {
  t: TextBundle['t'];
  /** The active server's; null where the account has none. */
  serverName: string | null;
  isIOS: boolean;
  /** The active server has channels. */
  hasChannels: boolean;
};

/**
 * Gives the pages in the order of the table. Without an active server, serverName is null and
 * every page of the server is left out.
 */
export function mobileSearchSettings({
  t,
  serverName,
  isIOS,
  hasChannels,
}: Surroundings): MobileSearchSetting[] {
  const ownPage = t('mobile.app.route.settings');
  return Object.entries<SettingPage>(PAGES)
    .filter(([, { only }]) => (only === 'iOS' ? isIOS : only !== 'channels' || hasChannels))
    .flatMap(([id, { title, ofServer }]) => {
      // The detail says where the page is found: under the server's name or under the app's own
      // settings. Null drops the page in the next step.
      const detail = ofServer ? serverName : ownPage;
      return detail === null ? [] : [{ id: id as SearchSettingId, title: t(title), detail }];
    });
}

export function searchSettingHref(id: SearchSettingId, serverId: string): Href {
  // The wider type lets ofServer be read from entries that do not have it. The server id goes into
  // the params only for pages of the server.
  const { pathname, ofServer }: SettingPage = PAGES[id];
  return (ofServer ? { pathname, params: { serverId } } : pathname) as Href;
}
