/*
 * Frames the home screen: a header that opens the server switcher, then either the chats of the
 * active server or a state that helps to get one. The server found by id decides nearly
 * everything, as it picks the body, the subtitle and what a pull to refresh asks for. While
 * mounted, the screen also registers how a search is opened from elsewhere. Whether the switcher
 * is visible is kept here, because both the header and the empty state can open it.
 */
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { AppUpdateNotice } from '#/features/app-update/components/app-update-notice';
import { hasUnsentFiles } from '#/features/composer/model/kept-composers';
import { useOnboardingOpener } from '#/features/onboarding/model/use-home-onboarding';
import { ServersFailed } from '#/features/workspace/components/choose-server';
import { useServer } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { IconButton, Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { setHomeSearchOpener } from '../model/home-search-request';
import { ChatSwitcher } from './chat-switcher';
import { HomeChatList } from './home-chat-list';
import { SwitcherHeader } from './home-list-cells';
import { StateScroller } from './state-scroller';

/**
 * Stands outside the component so that the header button and the registered opener share one
 * function that never changes.
 */
const openSearch = () => router.push('/search');

/** The chats of the active server. */
export function ConnectedScreen() {
  const { t } = useText();
  const activeServer = useMobileWorkspaceSelector((workspace) => workspace.activeServer);
  // Another server stands in while none is chosen.
  const server = useServer(activeServer.id);
  // Set by the title and by NoServer, and cleared by the sheet's onClose.
  const [isSwitching, setSwitching] = useState(false);
  const refreshing = useRefresh(server?.id);

  useOnboardingOpener();
  // The cleanup takes the opener away again, so none of this screen's is left registered after it
  // unmounts.
  useEffect(() => {
    setHomeSearchOpener(openSearch);
    return () => setHomeSearchOpener(null);
  }, []);

  const openSwitcher = () => {
    haptics.impact('soft');
    setSwitching(true);
  };
  return (
    <Screen
      scroll={false}
      header={
        <SwitcherHeader
          title={VOSEL_BRAND.name}
          subtitle={server?.name}
          titleLabel={t('mobile.agent.home.serverTitle', {
            name: server?.name ?? VOSEL_BRAND.name,
          })}
          onPressTitle={openSwitcher}
          right={
            <IconButton glyph={GLYPHS.search} label={t('common.search')} onPress={openSearch} />
          }
        />
      }
    >
      <AppUpdateNotice hasUnsentFiles={hasUnsentFiles} />
      <AfterFirstFrame>
        {server ? (
          // Nothing of one server may be left when another one is chosen.
          <HomeChatList key={server.id} server={server} {...refreshing} />
        ) : (
          <StateScroller {...refreshing}>
            <NoServer onChoose={() => setSwitching(true)} />
          </StateScroller>
        )}
      </AfterFirstFrame>
      <ChatSwitcher visible={isSwitching} onClose={() => setSwitching(false)} server={server} />
    </Screen>
  );
}

/** Asks the server for everything again, or the account for its servers while there is none. */
function useRefresh(serverId: string | undefined) {
  const { refreshServer, refreshServers } = useMobileWorkspaceActions();
  // The choice follows the id of the current render: undefined refreshes the account's servers,
  // any other id just that server.
  const { refreshing, refresh } = useRefreshing(() =>
    serverId === undefined ? refreshServers() : refreshServer(serverId),
  );
  return { refreshing, onRefresh: refresh };
}

/**
 * What to show depends first on whether servers are known, and only then on how loading them went.
 * With two servers known and a directory state of 'error', the user is still asked to choose one
 * and doesn't see the failure.
 */
function NoServer({ onChoose }: { onChoose: () => void }) {
  const { t } = useText();
  const directoryState = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryState);
  const hasServers = useMobileWorkspaceSelector(({ servers }) => servers.length > 0);
  if (hasServers) {
    return (
      <EmptyState
        glyph={GLYPHS.layers}
        title={t('mobile.agent.home.chooseServer')}
        action={t('mobile.agent.home.openServers')}
        onAction={onChoose}
      />
    );
  }
  // From here on no server is known. Loading and error have their own views; any other state means
  // that there are none, and leads to the servers page instead of the switcher, which would have
  // nothing to list.
  if (directoryState === 'loading') return <Skeleton rows={6} />;
  if (directoryState === 'error') return <ServersFailed />;
  return (
    <EmptyState
      glyph={GLYPHS.layers}
      title={t('mobile.agent.home.noServers')}
      body={t('mobile.agent.home.noServersBody')}
      action={t('mobile.agent.home.openServers')}
      onAction={() => router.push('/servers')}
    />
  );
}
