/*
 * Shows the sites published from a server and lets the user open or delete them. A press on a row
 * goes to `choose`, which opens the site directly or asks what to do, and then hands over to
 * `open` or `deleteSite`. Errors of both end up in the one place the page has for them: a failed
 * opening is a flag of the screen, a failed deletion is kept by `useChange`. Each action drops the
 * message of the other before it starts its own work.
 */
import { useState } from 'react';
import { type HostedSiteSummary, hostedSiteExpires } from '#/contracts/hosts/hosted-sites';
import { parseWebAddress } from '#/contracts/values/web-address';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { systemBrowser } from '#/platform/system-browser';
import { askFirst, askWhich } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import { useChange } from '#/shared/lib/use-change';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useServerSites } from '../model/use-server-sites';

/** The web sites that agents of a server have published. */
export function ServerSitesScreen() {
  const text = useText();
  const { t } = text;
  const { serverId, server } = useSettingsServer();
  const { available, canDelete, query, remove } = useServerSites(serverId);
  const obstacle = useObstacle(serverId, { allowed: available, data: readState(query) });
  const { run, isBusy, isBusyWith, error, forgetError } = useChange();
  // Opening does not go through `run`, so its failure needs a flag of its own. While it is set,
  // its text takes the place of an error from a deletion.
  const [hasNotOpened, setNotOpened] = useState(false);

  const open = async (site: HostedSiteSummary) => {
    forgetError();
    setNotOpened(false);
    try {
      // The address is worked out inside the `try`, so one that `addressOf` refuses ends in the
      // same message as a browser that fails to open.
      await systemBrowser.open(addressOf(site));
    } catch {
      haptics.notification('error');
      setNotOpened(true);
    }
  };
  const deleteSite = async ({ id, hostname }: HostedSiteSummary) => {
    haptics.notification('warning');
    const question = {
      title: t('mobile.server.sites.deleteTitle', { hostname }),
      body: t('mobile.server.sites.deleteDescription'),
      yes: t('common.delete'),
    };
    // Without a yes nothing has happened yet, and an earlier message on the page stays as it is.
    if (!(await askFirst(question))) return;
    setNotOpened(false);
    await run(() => remove(id), {
      failed: 'mobile.server.sites.deleteFailed',
      about: id,
      // Settles from a freshly loaded list whether the site is gone: it counts as gone if it is
      // missing or listed as 'deleted'. `throwOnError` matters, because with no data the
      // expression below is true, and a failed fetch could pass for a deletion.
      async isGone() {
        const { data } = await query.refetch({ throwOnError: true });
        return !data?.sites.some((site) => site.id === id && site.status !== 'deleted');
      },
    });
  };
  const choose = async (site: HostedSiteSummary) => {
    // With opening as the only thing left to do there is nothing to ask. A site that is not active
    // does not get here, as its row is disabled for someone who cannot delete.
    if (!canDelete) return open(site);
    // Opening is offered for an active site only, so a blocked one leaves deletion as the single
    // way.
    const way = await askWhich<'open' | 'delete'>({
      title: titleOf(site),
      body: site.hostname,
      ways: [
        ...(site.status === 'active'
          ? [{ text: t('common.open'), way: 'open' as const, isHarmless: true }]
          : []),
        { text: t('common.delete'), way: 'delete' },
      ],
    });
    // Closing the question without a choice does nothing.
    if (way) await (way === 'open' ? open(site) : deleteSite(site));
  };

  // Stands in the empty state as its text and above the list as its title; undefined until the
  // sites are loaded.
  const usage =
    query.data &&
    t('mobile.server.sites.usage', { used: query.data.used, count: query.data.limit });
  return (
    <SettingsPage
      title={t('mobile.server.route.sites')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.sites.offline',
        refused: 'mobile.server.sites.unsupported',
        failed: 'mobile.server.sites.loadFailed',
      }}
      onRefresh={query.refetch}
      form={{ isBusy, error: hasNotOpened ? t('mobile.server.sites.openFailed') : error }}
    >
      {query.data?.sites.length === 0 && (
        <EmptyState
          glyph={GLYPHS.globePointer}
          title={t('mobile.server.sites.empty')}
          body={usage}
        />
      )}
      {query.data && query.data.sites.length > 0 && (
        <ToolsSection title={usage} footer={t('mobile.server.sites.expiryNote')}>
          {query.data.sites.map((site) => (
            <Row
              key={site.id}
              title={titleOf(site)}
              subtitle={detailsOf(site, text)}
              wrap
              leading={
                <IconTile
                  glyph={GLYPHS.globePointer}
                  tone={site.status === 'blocked' ? 'bad' : 'default'}
                />
              }
              trailing={isBusyWith(site.id) ? <Spinning /> : siteChip(site, text)}
              stacks="early"
              disabled={isBusy || !canChange(obstacle) || (!canDelete && site.status !== 'active')}
              onPress={() => choose(site)}
            />
          ))}
        </ToolsSection>
      )}
    </SettingsPage>
  );
}

/**
 * A title made of blanks counts as none, and the hostname steps in. '  Shop ' becomes 'Shop'.
 */
const titleOf = ({ title, hostname }: HostedSiteSummary): string => title.trim() || hostname;

/**
 * The hostname is named here only if the title does not already show it, so a site without a title
 * does not carry it twice.
 */
const detailsOf = (site: HostedSiteSummary, { t }: TextBundle): string =>
  joinFacts(
    titleOf(site) !== site.hostname && site.hostname,
    site.serverId === null && t('mobile.server.sites.unlinked'),
  );

/** The server names it: nothing but a page on the web with a certificate is opened. */
function addressOf({ url }: HostedSiteSummary): string {
  // An address that cannot be parsed gives no protocol and fails the comparison in the same way as
  // one with 'http:'.
  const address = parseWebAddress(url);
  if (address?.protocol !== 'https:') throw new Error('The site has no safe address.');
  return address.href;
}

/**
 * Being blocked comes before any date. A site without a date, or with one that `hostedSiteExpires`
 * does not count as an expiry, gets no chip.
 */
function siteChip({ status, expiresAt }: HostedSiteSummary, { t, format }: TextBundle) {
  if (status === 'blocked') return <Chip tone="bad" label={t('mobile.server.sites.blocked')} />;
  if (!expiresAt || !hostedSiteExpires(expiresAt)) return null;
  const date = format.date(new Date(expiresAt), {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
  });
  return <Chip label={t('mobile.server.sites.expires', { date })} />;
}
