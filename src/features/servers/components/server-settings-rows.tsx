/*
 * Builds the rows that lead from a server's settings to its separate pages. One table gives each
 * page its title and glyph, and its keys serve both as the page names and as the last part of the
 * route, so row, type and link stay in step. The plain row looks its page up in that table. The
 * other rows wrap it: they read something about the server, from a hook or a prop, and hand it
 * down as a short status. While the value is unknown the status stays undefined, and the row still
 * leads to its page.
 */
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import type { HostUpdateStatus } from '#/contracts/hosts/host-update';
import { useServerBrowserProfiles } from '#/features/agents/model/use-browser-profiles';
import { useMcpServerList } from '#/features/agents/model/use-mcp-server-list';
import { useServerProviders } from '#/features/providers/model/provider-queries';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { Chip } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import type { IconTileTone } from '#/ui/blocks/states';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useTightRows } from '#/ui/primitives/large-text';
import { updateAvailable } from '../model/server-update';
import { useServerSites } from '../model/use-server-sites';

/** The pages to which the settings of a server lead. */
const PAGES = {
  members: { title: 'mobile.server.settings.members', glyph: GLYPHS.usersThree },
  roles: { title: 'mobile.server.route.roles', glyph: GLYPHS.shield2 },
  timezone: { title: 'mobile.server.settings.timezone', glyph: GLYPHS.globe },
  providers: { title: 'mobile.server.settings.providers', glyph: GLYPHS.nodes },
  mcp: { title: 'mobile.server.settings.mcp', glyph: GLYPHS.plug },
  connectors: { title: 'mobile.server.settings.connectors', glyph: GLYPHS.link },
  vault: { title: 'mobile.server.settings.vault', glyph: GLYPHS.lock },
  'browser-profiles': { title: 'mobile.server.route.browserProfiles', glyph: GLYPHS.globe },
  sites: { title: 'mobile.server.settings.sites', glyph: GLYPHS.globePointer },
  storage: { title: 'mobile.server.settings.storage', glyph: GLYPHS.hardDisk },
  import: { title: 'mobile.server.settings.importAgents', glyph: GLYPHS.download },
  transfer: { title: 'mobile.server.settings.transfer', glyph: GLYPHS.arrowsTwoWay },
  updates: { title: 'mobile.server.settings.updates', glyph: GLYPHS.cloudDownload },
} as const satisfies Record<string, { title: MobileKey; glyph: IconGlyph }>;

/**
 * Derived from the keys of the table, so an entry added there is at once a page that rows and
 * links accept.
 */
export type ServerPage = keyof typeof PAGES;

/**
 * The page name goes into the path unchanged and the server id travels as a parameter: page 'mcp'
 * of server 's1' gives '/server-settings/mcp' with serverId 's1'. Renaming a key of the table
 * therefore changes the route too.
 */
export const serverPageHref = (serverId: string, page: ServerPage): Href => ({
  pathname: `/server-settings/${page}`,
  params: { serverId },
});

export type ServerPageRowProps = {
  serverId: string;
  page: ServerPage;
  /** How things stand there, in a word or two, once it is known. */
  status?: string;
  tone?: IconTileTone;
  /**
   * Not read by the row itself: this and `disabled` go on to the link row through the spread.
   */
  trailing?: ReactNode;
  disabled?: boolean;
};

/** Leads to one of the pages. */
export function ServerPageRow({ serverId, page, status, tone, ...row }: ServerPageRowProps) {
  const { t } = useText();
  const { title, glyph } = PAGES[page];
  // Decides where the status stands: under the title in tight rows, at the side otherwise. Just
  // one of the two props below gets it, so it does not appear twice.
  const isBelow = useTightRows();
  return (
    <LinkRow
      {...row}
      leading={<IconTile glyph={glyph} tone={tone} />}
      title={t(title)}
      subtitle={isBelow ? status : undefined}
      meta={isBelow ? undefined : status}
      href={serverPageHref(serverId, page)}
    />
  );
}

export function ServerProvidersRow({ serverId }: { serverId: string }) {
  const { t } = useText();
  const { status, rows } = useServerProviders(serverId);
  // A provider without a status, or in another state than 'available', is not counted. The text is
  // held back until the query has data, so no 0 shows up before the answer is there.
  const count = rows.filter((row) => row.status?.state === 'available').length;
  return (
    <ServerPageRow
      serverId={serverId}
      page="providers"
      status={status.data && t('mobile.server.settings.providersConnected', { count })}
    />
  );
}

export function ServerMcpRow({ serverId }: { serverId: string }) {
  const { t } = useText();
  const { list } = useMcpServerList(serverId);
  // Undefined means not loaded and gives no status. An empty list is an answer and gives a status
  // with the count 0, which is why the check below compares with undefined instead of testing for
  // truth.
  const count = list.data?.length;
  return (
    <ServerPageRow
      serverId={serverId}
      page="mcp"
      status={count === undefined ? undefined : t('mobile.server.settings.mcpCount', { count })}
    />
  );
}

export type ServerUpdatesRowProps = {
  serverId: string;
  /** Absent until the server has told it. */
  status?: HostUpdateStatus;
};

/** Once the version is known: whether there is a newer one. */
export function ServerUpdatesRow({ serverId, status }: ServerUpdatesRowProps) {
  const { t } = useText();
  const isTight = useTightRows();
  // `as const` keeps the page as the literal 'updates'; as a plain string it would not fit
  // `ServerPage`.
  const row = { serverId, page: 'updates' } as const;
  if (!status) return <ServerPageRow {...row} />;
  if (!updateAvailable(status)) {
    const version = status.currentVersion;
    return <ServerPageRow {...row} status={t('mobile.server.update.version', { version })} />;
  }
  // Reached only when there is something to install. The label stands in a chip at the side if
  // there is room; in tight rows it goes down as the status, which `ServerPageRow` then puts below
  // the title. The warning tone is the same in both.
  const label = t('mobile.server.settings.updateAvailable');
  return isTight ? (
    <ServerPageRow {...row} tone="warn" status={label} />
  ) : (
    <ServerPageRow {...row} tone="warn" trailing={<Chip tone="warn" label={label} />} />
  );
}

export function ServerBrowserProfilesRow({ serverId }: { serverId: string }) {
  const { format } = useText();
  // Shown as a bare number in the user's format. As with the MCP servers, 0 is shown and undefined
  // is not.
  const count = useServerBrowserProfiles(serverId).profiles?.length;
  return (
    <ServerPageRow
      serverId={serverId}
      page="browser-profiles"
      status={count === undefined ? undefined : format.number(count)}
    />
  );
}

export function ServerSitesRow({ serverId }: { serverId: string }) {
  const { t } = useText();
  // Used and limit come out of the same answer, so the two figures of the status belong together.
  const { data } = useServerSites(serverId).query;
  return (
    <ServerPageRow
      serverId={serverId}
      page="sites"
      status={
        data && t('mobile.server.settings.siteCount', { count: data.used, limit: data.limit })
      }
    />
  );
}
