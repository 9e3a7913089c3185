import { router } from 'expo-router';
import { useRef, useState } from 'react';
import type { Channel, ChannelDraft } from '#/contracts/channels/channels';
import { useLeaveChat } from '#/features/chat/model/use-leave-chat';
import type { ChannelStore } from '#/features/workspace/model/channel-store-types';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { askToDiscard, useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { type ChannelSave, channelFormState, channelSave } from './channel-form';
import { toggleChannelMember } from './channel-members';

export type ChannelFormSubject = {
  serverId: string;
  channelId: string;
  /** Null for a new one. */
  channel: Channel | null;
  /** The host can be told of changes now. */
  available: boolean;
  store: ChannelStore;
};

type ChangeType = 'save' | 'archive';

/** What the user changes of a channel, and how it gets to the host: one thing at a time. */
export function useChannelForm({
  serverId,
  channelId,
  channel,
  available,
  store,
}: ChannelFormSubject) {
  const { t, errorMessage } = useText();
  const goBack = useLeaveChat();
  const [edits, setEdits] = useState<Partial<ChannelDraft>>({});
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState<{ type: ChangeType; message: string } | null>(null);
  const isRunning = useRef(false);
  const lastSave = useRef<ChannelSave | null>(null);
  const { draft, changed, valid } = channelFormState(channel, edits);
  const isArchived = channel?.archived === true;
  const locked = busy || !available || isArchived;
  // The answer alone got lost when the host has the channel as it was to be.
  const hasWorked = failure?.type === 'save' ? !changed : isArchived;

  const leave = useLeaveGuard(changed || busy, (letGo) => {
    if (isRunning.current) return;
    const texts = {
      title: t('mobile.channel.discard.title'),
      message: t('mobile.channel.discard.body'),
      keep: t('mobile.channel.discard.keepEditing'),
      discard: t('mobile.channel.discard.discard'),
    };
    askToDiscard(texts, letGo);
  });

  /** With a `next` screen, the form stays locked until that has taken its place. */
  const run = async (type: ChangeType, change: () => Promise<unknown>, next?: () => void) => {
    if (isRunning.current || locked) return;
    isRunning.current = true;
    setBusy(true);
    setFailure(null);
    try {
      await change();
    } catch (error) {
      haptics.notification('error');
      setFailure({ type, message: errorMessage(error, t('mobile.channel.form.saveFailed')) });
      isRunning.current = false;
      setBusy(false);
      return;
    }
    haptics.notification('success');
    lastSave.current = null;
    if (next) {
      leave(next);
      return;
    }
    setEdits({});
    isRunning.current = false;
    setBusy(false);
  };

  const send = async () => {
    const isSecondTry = !channel && lastSave.current !== null;
    // The answer to the first one may have got lost, and the channel be there.
    if (isSecondTry) await store.refresh(serverId);
    const { channels, error } = store.get(serverId);
    if (isSecondTry && error) throw error.cause;
    const exists = channels.some(({ id }) => id === channelId);
    lastSave.current = channelSave(draft, lastSave.current, {
      channelId,
      exists: channel !== null || exists,
      operationId: random.uuid,
    });
    await store.command(serverId, lastSave.current.command);
  };
  const openChannel = () =>
    router.replace({ pathname: '/channel/[channelId]', params: { channelId, serverId } });
  const archive = async () => {
    try {
      await store.command(serverId, { type: 'archive', operationId: random.uuid(), channelId });
    } catch (error) {
      // Only its answer may have got lost.
      const latest = store.get(serverId).channels.find(({ id }) => id === channelId);
      if (!latest?.archived) throw error;
    }
  };

  return {
    draft,
    changed,
    valid,
    busy,
    locked,
    error: failure && !hasWorked ? failure.message : null,
    change: (edit: Partial<ChannelDraft>) => setEdits((current) => ({ ...current, ...edit })),
    toggleMember(agentId: string): void {
      haptics.selection();
      setEdits((current) => {
        const { members, leadAgentId } = toggleChannelMember(
          channelFormState(channel, current).draft,
          agentId,
        );
        return { ...current, members, leadAgentId };
      });
    },
    chooseLead(leadAgentId: string): void {
      haptics.selection();
      setEdits((current) => ({ ...current, leadAgentId }));
    },
    save(): void {
      if (valid && changed) void run('save', send, channel ? undefined : openChannel);
    },
    confirmDelete(): void {
      showWarningAlert(
        'other',
        t('mobile.channel.form.deleteTitle'),
        t('mobile.channel.form.deleteBody'),
        [
          { text: t('common.cancel'), style: 'cancel' },
          {
            text: t('common.delete'),
            style: 'destructive',
            onPress: () => void run('archive', archive, goBack),
          },
        ],
      );
    },
  };
}
