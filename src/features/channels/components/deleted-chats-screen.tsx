/*
 * Lists the archived channels of the server named in the route and lets those who may do so
 * restore them, one at a time. The screen filters the server's channel list and passes each row
 * either `restore` or undefined, which decides whether the row has a button. `useRestoring` sends
 * the command through the channel store. One busy flag is shared by the rows, and the id it
 * remembers picks the row that shows progress. A restored channel leaves the list once the store
 * no longer has it as archived.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import type { ChannelSummary } from '#/contracts/channels/channels';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { SettingsPage } from '#/features/pages/components/settings-page';
import type { DataState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { useChange } from '#/shared/lib/use-change';
import { Button } from '#/ui/blocks/controls';
import { List, Paragraph } from '#/ui/blocks/list';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { ChannelAvatar } from './channel-avatar';

/** The channels of a server that were deleted. Who manages it brings them back. */
export function DeletedChatsScreen() {
  const { t } = useText();
  // The parameter may be missing, and hooks can't be called conditionally, so the ones below get a
  // string either way.
  const serverId = firstOf(useLocalSearchParams<{ serverId?: string }>().serverId) ?? '';
  const server = useServer(serverId);
  const { channels, supported, listed, error, canDelete, store } = useChannels(serverId);
  // A failure comes first: with an error the data counts as failed even if a list has arrived
  // before.
  const known = (): DataState => {
    if (error) return 'failed';
    return listed ? 'ready' : 'loading';
  };
  // `supported` counts only once the list is there. Until then the page is allowed, so that a
  // server that hasn't answered yet isn't taken for one without this feature.
  const obstacle = useObstacle(serverId, { allowed: supported || !listed, data: known() });
  const agents = useServerAgents(serverId);
  const { restore, isBusy, isRestoring } = useRestoring(serverId);

  const deleted = channels.filter(({ archived }) => archived);
  // All three have to hold. Otherwise the rows get no `onRestore`: they can still be opened, but
  // have no button.
  const mayRestore = canDelete && canAdministerServer(server?.role) && showsOnline(server);
  return (
    <SettingsPage
      title={t('mobile.app.route.deletedChannels')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        refused: 'mobile.channel.unsupported',
        failed: 'mobile.channel.list.loadFailed',
      }}
      onRefresh={() => store.refresh(serverId)}
    >
      {(listed || deleted.length > 0) && (
        <>
          <Paragraph>{t('mobile.channel.deleted.note')}</Paragraph>
          {deleted.length === 0 ? (
            <EmptyState glyph={GLYPHS.trash3} title={t('mobile.channel.deleted.empty')} />
          ) : (
            <List>
              {deleted.map((channel) => (
                <DeletedChannelRow
                  key={channel.id}
                  channel={channel}
                  serverId={serverId}
                  agents={agents}
                  isRestoring={isRestoring(channel)}
                  isBusy={isBusy}
                  onRestore={mayRestore ? restore : undefined}
                />
              ))}
            </List>
          )}
        </>
      )}
    </SettingsPage>
  );
}

/** Brings back one channel at a time. */
function useRestoring(serverId: string) {
  const { channelStore: store } = useMobileWorkspaceActions();
  const { run, isBusy } = useChange();
  const [restoringId, setRestoringId] = useState<string>();
  return {
    isBusy,
    // While channel b is being restored, the buttons of a and b are both disabled, but only b
    // shows progress. The id stays set after the change has ended, so it means something only
    // together with `isBusy`.
    isRestoring: ({ id }: ChannelSummary) => isBusy && id === restoringId,
    restore({ id: channelId }: ChannelSummary): void {
      // Made once per press and outside `send`, so that sending again carries the same operation
      // id and not a new one.
      const command = { type: 'restore', operationId: random.uuid(), channelId } as const;
      const send = () => {
        setRestoringId(channelId);
        return store.command(serverId, command);
      };
      void run(send, {
        alert: 'mobile.channel.deleted.restoreFailed',
        failed: 'mobile.channel.deleted.restoreFailedBody',
        // Tells whether the channel is back although the command seemed to fail, as when its
        // answer got lost. A channel that isn't found gives undefined rather than false, and so
        // doesn't count as restored.
        hasHappened: async () => (await store.find(serverId, channelId))?.archived === false,
        // It may be gone for good.
        reread: () => store.refresh(serverId),
      });
    },
  };
}

type RowProps = {
  channel: ChannelSummary;
  serverId: string;
  agents: readonly WorkspaceAgent[];
  isRestoring: boolean;
  isBusy: boolean;
  onRestore: ((channel: ChannelSummary) => void) | undefined;
};

/**
 * Pressing the row opens the channel, also while a restore runs; `isBusy` holds back only the
 * button.
 */
function DeletedChannelRow({
  channel,
  serverId,
  agents,
  isRestoring,
  isBusy,
  onRestore,
}: RowProps) {
  const { t } = useText();
  const { id: channelId, name, lastMessage } = channel;
  const open = () => {
    haptics.impact('soft');
    // Returns to this channel's screen if the stack holds it and otherwise replaces the current
    // one, so this list isn't left underneath.
    router.dismissTo({ pathname: '/channel/[channelId]', params: { channelId, serverId } });
  };
  return (
    <ControlRow
      leading={<ChannelAvatar channel={channel} serverId={serverId} agents={agents} />}
      title={name}
      subtitle={
        lastMessage ? markdownPreviewText(lastMessage.text) : t('mobile.channel.list.noMessages')
      }
      subtitleLines={1}
      accessibilityLabel={t('mobile.channel.deleted.preview', { name })}
      wraps
      trailing={
        onRestore && (
          <Button
            glyph={GLYPHS.refresh}
            label={t('mobile.channel.deleted.restore')}
            accessibilityHint={t('mobile.channel.deleted.restoreNamed', { name })}
            loading={isRestoring}
            disabled={isBusy}
            onPress={() => onRestore(channel)}
          />
        )
      }
      onPress={open}
    />
  );
}
