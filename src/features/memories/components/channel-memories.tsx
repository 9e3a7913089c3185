/*
 * Lists what a channel remembers, each entry as a link to its own page. The channel from the page
 * hook feeds the read, the links and the page frame alike. Adding opens the same page as a row
 * does, only without an id, and is offered in the header and, while there are no memories, in the
 * middle of the page.
 */
import { ChannelPageScreen } from '#/features/channels/components/channel-page-screen';
import { channelPageHref, useChannelPage } from '#/features/channels/model/use-channel-page';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { LinkRow } from '#/ui/blocks/link-row';
import { List } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useChannelMemories } from '../model/use-channel-memories';

/** Enough to tell one memory from the next. */
const SHOWN_LINES = 3;

/** What a channel remembers for all of its agents. */
export function ChannelMemoriesScreen() {
  const { t } = useText();
  const channel = useChannelPage();
  const { available } = channel;
  const memories = useChannelMemories(channel);
  // Without a record id, the link leads to an empty form. Both places that offer this hold it back
  // while the channel is not available.
  const add = () => openPage(channelPageHref(channel, 'memory'));
  // Unread data is undefined and matches neither condition below, so the empty state can't show
  // before the memories were read.
  return (
    <ChannelPageScreen
      title={t('mobile.channel.route.memories')}
      channel={channel}
      data={readState(memories)}
      onRefresh={memories.refetch}
      right={
        <IconButton
          glyph={GLYPHS.plus}
          label={t('mobile.channel.records.addMemory')}
          disabled={!available}
          onPress={add}
        />
      }
    >
      {memories.data?.length === 0 && (
        <EmptyState
          glyph={GLYPHS.bookmark}
          title={t('mobile.channel.records.noMemories')}
          action={t('mobile.channel.records.addMemory')}
          onAction={available ? add : undefined}
        />
      )}
      {memories.data && memories.data.length > 0 && (
        <List>
          {memories.data.map(({ id, text }) => (
            <LinkRow
              key={id}
              glyph={GLYPHS.bookmark}
              title={text}
              wrap={SHOWN_LINES}
              href={channelPageHref(channel, 'memory', id)}
            />
          ))}
        </List>
      )}
    </ChannelPageScreen>
  );
}
