/*
 * Ties a shared editor to the channel store, for making, changing and deleting a channel. The
 * editor holds the draft, and a save turns it into a command for the store. Who leads is derived
 * anew from the draft: the input check uses that at once, and an effect writes it back into the
 * draft. Deleting goes around the draft and sends a command of its own.
 */
import { router } from 'expo-router';
import { useEffect, useRef } from 'react';
import { isChannelDraft } from '#/contracts/channels/channels';
import { canChange } from '#/features/pages/model/page-state';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useText } from '#/i18n/text-bundle';
import { random } from '#/platform/random';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { useEditor } from '#/shared/lib/use-editor';
import { type ChannelSave, channelDraft, channelLead, channelSave } from './channel-form';
import { toggleChannelMember } from './channel-members';
import { useChannelObstacle } from './use-channel-obstacle';

export type ChannelFormSubject = { serverId: string; channelId: string; isNew: boolean };

/** The form that makes a channel, or changes the one that there is. */
export function useChannelForm({ serverId, channelId, isNew }: ChannelFormSubject) {
  const { t } = useText();
  const { channels, store } = useChannels(serverId);
  const { obstacle, texts } = useChannelObstacle(serverId, isNew ? undefined : channelId);
  const lastSave = useRef<ChannelSave | null>(null);

  const form = useEditor({
    record: isNew ? null : channels.find(({ id }) => id === channelId),
    draftOf: channelDraft,
    // Null means that the draft can't be saved as it stands. The derived lead is put in here
    // because the effect below corrects the draft only after a render.
    inputOf(draft) {
      // Somebody else may just have taken out who leads here.
      const whole = { ...draft, leadAgentId: channelLead(draft) };
      return isChannelDraft(whole) ? whole : null;
    },
    sets: ['members'],
    available: canChange(obstacle),
    save(draft, channel) {
      const place = { channelId, channel, operationId: random.uuid };
      // Kept before the command goes out, so that the next save gets this one to build on even if
      // it fails. `place` passes the generator itself, not an id: one is made only when it is
      // called.
      lastSave.current = channelSave(draft, lastSave.current, place);
      return store.command(serverId, lastSave.current.command);
    },
    find: () => store.find(serverId, channelId),
    failed: 'mobile.channel.form.saveFailed',
    next: isNew
      ? () => router.replace({ pathname: '/channel/[channelId]', params: { channelId, serverId } })
      : undefined,
  });
  const { edit } = form;

  const leadAgentId = channelLead(form.draft);
  const hasLead = leadAgentId === form.draft.leadAgentId;
  const chooseLead = useLatestCallback((agentId: string | null) => edit({ leadAgentId: agentId }));
  useEffect(() => {
    // If the draft names a but `channelLead` gives b, this writes b and the next render finds them
    // equal. It settles only as long as `channelLead` keeps a lead that it gave itself.
    if (!hasLead) chooseLead(leadAgentId);
  }, [hasLead, leadAgentId]);

  return {
    ...form,
    // The page goes with the channel that is being deleted here, and need not say so first.
    obstacle: form.isBusy && obstacle === 'gone' ? null : obstacle,
    texts,
    toggleMember(agentId: string): void {
      haptics.selection();
      edit((draft) => toggleChannelMember(draft, agentId));
    },
    // The user's own choice, with haptics; the effect's correction goes through the outer
    // `chooseLead` and makes none.
    chooseLead(agentId: string): void {
      haptics.selection();
      edit({ leadAgentId: agentId });
    },
    async remove(): Promise<void> {
      const isSure = await askFirst({
        title: t('mobile.channel.form.deleteTitle'),
        body: t('mobile.channel.form.deleteBody'),
        yes: t('common.delete'),
      });
      // Made once, outside the callback, so that the id stays the same however often the callback
      // runs.
      const command = { type: 'archive', operationId: random.uuid(), channelId } as const;
      const isGone =
        isSure &&
        (await form.run(() => store.command(serverId, command), {
          failed: 'mobile.channel.form.saveFailed',
          // A channel that isn't found counts as gone, just like an archived one.
          isGone: async () => (await store.find(serverId, channelId))?.archived !== false,
        }));
      if (isGone) form.leave(goBack);
    },
  };
}
