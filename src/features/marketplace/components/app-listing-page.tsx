/*
 * Presents an app of the marketplace and leads to its connection. The way to connect is worked out
 * from the plugin's first app and from what the server may do, and the tables at the top turn it
 * into texts. An app that asks for nothing is connected right here, while a key or a sign-in opens
 * a page of its own. Once the app is connected, its row takes the place of notes and errors.
 * Prompts to try and links to the creator close the page, if there are such.
 */
import type { ReactNode } from 'react';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import {
  isPluginOff,
  type PluginConnectMethod,
  pluginConnectMethod,
} from '#/features/providers/model/plugin-config';
import type { MobilePlugin } from '#/features/providers/model/plugin-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Screen } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useMarketplaceInstalled } from '../api/use-marketplace-installed';
import { usePluginConnect } from '../api/use-plugin-connect';
import type { AppListing } from '../model/marketplace-listing';
import { useInstallBlock } from '../model/use-install-block';
import { ConnectedApp } from './connected-app';
import { ErrorNote, ListingIntro } from './listing-intro';
import { TryRow, useTryInChat } from './try-in-chat';
import { WebPageRow } from './web-page-row';

type Way = PluginConnectMethod['kind'];

/**
 * Needs a text for every kind, so a new kind without one fails the type check. The two partial
 * tables below give no such warning: a kind that is absent from `OBSTACLES` counts as one that the
 * phone can connect.
 */
const ACCESS: Readonly<Record<Way, MobileKey>> = {
  none: 'mobile.marketplace.facts.accessNone',
  key: 'mobile.marketplace.facts.accessKey',
  link: 'mobile.marketplace.facts.accessSignIn',
  relayUnsupported: 'mobile.marketplace.facts.accessSignIn',
  computer: 'mobile.marketplace.facts.accessSignIn',
  local: 'mobile.marketplace.facts.accessLocal',
};

/** Why the phone can't connect such an app. */
const OBSTACLES: Readonly<Partial<Record<Way, MobileKey>>> = {
  local: 'mobile.marketplace.app.local',
  computer: 'mobile.marketplace.app.computer',
  relayUnsupported: 'mobile.marketplace.app.relayUnsupported',
};

/**
 * Shown before connecting, and just when nothing stands in the way. A kind without an entry gets
 * no note at all.
 */
const HINTS: Readonly<Partial<Record<Way, MobileKey>>> = {
  key: 'mobile.marketplace.app.keySecure',
  link: 'mobile.marketplace.app.signInIntro',
};

export type AppPageProps = {
  /** Where the app would be connected. */
  serverId: string;
  listing: AppListing;
  header: ReactNode;
};

/** An app of the marketplace: what it is good for, and the way to connect a server to it. */
export function AppPage({ serverId, listing, header }: AppPageProps) {
  const { t } = useText();
  const { plugin } = listing;
  const may = useServerChecksNow(serverId, 'canManageMcpServers', 'canRelayMcpSignIn');
  const allowed = may.canManageMcpServers;
  const block = useInstallBlock(serverId, allowed);
  // `mcpServers` may be undefined, which is why the uses below fall back to an empty list.
  // `isLoading` keeps that state from passing for "not connected" where the button is decided.
  const { agents, installed, mcpServers, isLoading } = useMarketplaceInstalled(serverId, false);
  const app = plugin.apps[0] ?? null;
  // Nobody knows what a server can pass on before it is there.
  const method = app && pluginConnectMethod(app, may.canRelayMcpSignIn || !allowed);
  // A plugin without apps has no method, and `none` then merely picks the texts. It does not bring
  // up the button, because `canAdd` asks for `app` as well.
  const way = method?.kind ?? 'none';
  const connection = usePluginConnect(serverId, app, method);
  const isConnecting = connection.state.phase === 'working';
  // Who left now would not learn how it ends.
  useLeaveGuard(isConnecting);

  const isConnected = installed(listing);
  // While it loads, the app may be there already: a button would come and go.
  const canAdd = app && allowed && !isConnected && !isLoading && !OBSTACLES[way];
  // An app of the kind `none` has nothing to ask, so it is connected in place. The promise is
  // dropped on purpose, since progress and failure reach the page through `connection`. The other
  // kinds need input and go to the connect page.
  const add = () => {
    haptics.impact('light');
    if (way === 'none') void connection.connect();
    else {
      // The connect page compares this slug with the ids of the listings, so the two have to agree
      // for it to find the app.
      const params = { serverId, slug: plugin.slug };
      openPage({ pathname: '/marketplace-listing/connect', params });
    }
  };
  // The first case that holds wins. A connected app gets no note, as its own section explains its
  // state. A reason from the server comes before one from the app: with `block` set and the way
  // `computer`, the user reads the block. With neither, `link` gives the sign-in hint and `none`
  // gives nothing.
  const note = () => {
    if (isConnecting) return <Note>{t('mobile.marketplace.app.connecting')}</Note>;
    if (isConnected) return null;
    const obstacle = OBSTACLES[way];
    const warning = block ?? (obstacle && t(obstacle));
    if (warning) return <Note tone="warn">{warning}</Note>;
    const hint = HINTS[way];
    return hint ? <Note glyph={GLYPHS.lock}>{t(hint)}</Note> : null;
  };
  // Finds why the prompts can't be tried, in the order in which the user would have to solve it:
  // connect the app, switch it on, have an agent. Null means that they can be tried.
  const tryObstacle = (): MobileKey | null => {
    if (!isConnected) return 'mobile.marketplace.try.appNotConnected';
    if (isPluginOff(plugin, mcpServers ?? [])) return 'mobile.marketplace.app.offHint';
    return agents.length === 0 ? 'mobile.marketplace.skill.noServerAgents' : null;
  };
  // `canAdd` can turn false in the middle of the work, as soon as the list shows the new app.
  // `isConnecting` keeps the button and its spinner in place until the work ends. An error is
  // hidden once the app is connected, even if the attempt had reported a failure.
  return (
    <Screen
      header={header}
      footer={
        (canAdd || isConnecting) && (
          <CallToAction>
            <Button
              variant="primary"
              wide
              label={t(`mobile.marketplace.app.${isConnecting ? 'connecting' : 'add'}`)}
              loading={isConnecting}
              onPress={add}
            />
          </CallToAction>
        )
      }
    >
      <ListingIntro listing={listing} description={t(plugin.description)} />
      <SectionLabel title={t('mobile.more.market.ableTo')} />
      <List>
        <Row
          wrap
          leading={<IconTile glyph={GLYPHS.plug} />}
          title={t('mobile.more.market.can.app.title')}
          subtitle={listing.description}
        />
        <Row
          wrap
          leading={<IconTile glyph={way === 'key' ? GLYPHS.key : GLYPHS.globe} />}
          title={t('mobile.marketplace.facts.access')}
          subtitle={t(ACCESS[way])}
        />
      </List>
      {note()}
      <ErrorNote error={isConnected ? null : connection.error} />
      {isConnected && (
        <ConnectedApp
          serverId={serverId}
          plugin={plugin}
          saved={mcpServers ?? []}
          canDisconnect={allowed}
          isOnComputer={way === 'computer'}
        />
      )}
      <Prompts
        serverId={serverId}
        prompts={plugin.prompts}
        agents={agents}
        obstacle={tryObstacle()}
      />
      <Creator plugin={plugin} />
    </Screen>
  );
}

type PromptsProps = {
  serverId: string;
  prompts: MobilePlugin['prompts'];
  /** Who can try them. */
  agents: readonly WorkspaceAgent[];
  /** Why nobody can. */
  obstacle: MobileKey | null;
};

/**
 * With an obstacle the prompts stay readable, but each row gets an empty list of agents and the
 * reason as its caption. Without one, the user can pick among the agents of the server.
 */
function Prompts({ serverId, prompts, agents, obstacle }: PromptsProps) {
  const { t } = useText();
  const tryInChat = useTryInChat(serverId);
  if (prompts.length === 0) return null;
  return (
    <>
      <SectionLabel title={t('mobile.marketplace.app.prompts')} />
      <List>
        {prompts.map(({ id, text }) => (
          <TryRow
            key={id}
            text={t(text)}
            targets={{
              agents: obstacle ? [] : agents,
              // The chat gets the translated text, the same that the row shows, and not the
              // translation key.
              onTry: (agentId) => tryInChat(agentId, t(text)),
            }}
            caption={obstacle ? t(obstacle) : undefined}
          />
        ))}
      </List>
    </>
  );
}

/**
 * Links to the pages of the app's creator. A link without an address is left out, and if none has
 * one, the whole section goes, so that its label does not stand above an empty list.
 */
function Creator({ plugin }: { plugin: MobilePlugin }) {
  const { t } = useText();
  // `as const` keeps each `key` a literal. The title below is put together from it, and a plain
  // `string` would not give a translation key that the type check knows.
  const links = [
    { key: 'website', url: plugin.websiteUrl, glyph: GLYPHS.link },
    { key: 'privacy', url: plugin.privacyPolicyUrl, glyph: GLYPHS.files },
    { key: 'terms', url: plugin.termsUrl, glyph: GLYPHS.files },
  ] as const;
  if (!links.some(({ url }) => url)) return null;
  return (
    <>
      <SectionLabel
        title={t('mobile.marketplace.facts.creator')}
        right={plugin.creatorName}
        brand="right"
      />
      <List>
        {links.map(
          ({ key, url, glyph }) =>
            url && (
              <WebPageRow
                key={key}
                glyph={glyph}
                title={t(`mobile.marketplace.app.${key}`)}
                url={url}
              />
            ),
        )}
      </List>
    </>
  );
}
