/*
 * Chooses what to say when chats are absent, filtered away or possibly out of date. The central
 * distinction is between nothing being there and nothing being known yet: placeholders and waiting
 * texts cover the second, and a plain empty state appears only for the first. Errors are shown as
 * a note that can stand above either the list or an empty state, with a retry that reaches
 * whatever failed.
 */
import { router } from 'expo-router';
import { ServerLinkNote } from '#/features/servers/components/server-link-note';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { HomeChatFilter } from '../model/home-chats';
import { type HomeChats, useAnyHidden } from '../model/use-home-chats';

// What stands in the place of chats, or above them.

type NoRowsProps = { server: WorkspaceServer; home: HomeChats; filter: HomeChatFilter };

/** For a filter that leaves nothing: a phone that has only just started knows the agents alone. */
export function NoRows({ server, home, filter }: NoRowsProps) {
  const { t } = useText();
  // Only with complete data does an empty result mean that nothing matches the filter.
  if (home.isComplete) {
    const title =
      filter === 'unread' ? 'mobile.home.chats.emptyUnread' : 'mobile.home.chats.emptyFilter';
    return <EmptyState glyph={GLYPHS.message2} title={t(title)} />;
  }
  // The note above says that they could not be read.
  if (home.retryChannels) return null;
  // Online, or connecting for the first time, the missing chats can still arrive, so a placeholder
  // fits. Otherwise the text says that the host is being waited for.
  const isOnItsWay = showsOnline(server) || server.initialConnectionPending;
  return isOnItsWay ? <Skeleton rows={3} /> : <WaitingForHost />;
}

function WaitingForHost() {
  const { t } = useText();
  return (
    <EmptyState
      glyph={GLYPHS.message2}
      title={t('mobile.agent.home.waiting')}
      body={t('mobile.agent.home.waitingBody')}
    />
  );
}

type NoChatsProps = { server: WorkspaceServer; home: HomeChats; onRetry: () => void };

/** For a server of which no chat is shown. */
export function NoChats({ server, home, onRetry }: NoChatsProps) {
  const { t } = useText();
  const isAnyHidden = useAnyHidden(server.id);
  // The order matters: loading comes before the connection, and the connection before any claim
  // that there are no chats. Swapped, a server that is merely offline could be presented as one
  // without agents.
  if (home.isLoading) return <Skeleton rows={6} />;
  if (!showsOnline(server)) {
    return (
      <>
        <ServerLinkNote server={server} isEmpty />
        <WaitingForHost />
      </>
    );
  }
  return (
    <>
      <ListErrors home={home} onRetry={onRetry} />
      {isAnyHidden ? (
        <AllHidden serverId={server.id} />
      ) : (
        <EmptyState
          glyph={GLYPHS.message2}
          title={t('mobile.agent.home.noAgents')}
          body={t('mobile.agent.home.noAgentsBody')}
          action={t('mobile.agent.home.addAgent')}
          onAction={() => router.push('/add-agent')}
        />
      )}
    </>
  );
}

function AllHidden({ serverId }: { serverId: string }) {
  const { t } = useText();
  // Picks the same pair of texts as the hidden chats screen, but by the server's setting alone,
  // without looking at single chats.
  const serverHides = useMobileWorkspaceSelector(({ hidesAgentsOnServer }) =>
    hidesAgentsOnServer(serverId),
  );
  return (
    <EmptyState
      glyph={GLYPHS.eye}
      title={t('mobile.home.chats.allHidden')}
      body={t(serverHides ? 'mobile.agent.hidden.bodySynced' : 'mobile.agent.hidden.body')}
      action={t('mobile.home.chats.seeHidden')}
      onAction={() => router.push('/hidden-chats')}
    />
  );
}

/** What is missing from the list, or may be out of date: the last sections known stay in use. */
export function ListErrors({ home, onRetry }: { home: HomeChats; onRetry: () => unknown }) {
  const { t } = useText();
  const { sidebarError, retryChannels } = home;
  // At most one note is shown, and the sidebar's error goes first even if the channels failed too.
  if (sidebarError !== null) {
    const retry = () => {
      // As the channels' own note is held back here, this retry has to cover them as well. It is
      // skipped when they have nothing to retry, and only the result of onRetry is returned.
      retryChannels?.();
      return onRetry();
    };
    return <LoadFailedNote text={sidebarError} onRetry={retry} />;
  }
  // Reached without a sidebar error: the presence of retryChannels is itself the sign that the
  // channels failed to load.
  if (!retryChannels) return null;
  return <LoadFailedNote text={t('mobile.channel.list.loadFailed')} onRetry={retryChannels} />;
}
