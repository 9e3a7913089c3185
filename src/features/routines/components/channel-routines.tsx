/*
 * Shows the routines of one channel as links to their own pages, with a plus button that opens the
 * page for a new one. The channel from useChannelPage goes to the record hook, the screen frame
 * and the links alike, so they all speak of the same channel. While the data is undefined neither
 * the empty state nor the list is drawn, and the frame shows how the reading stands.
 */
import { ChannelPageScreen } from '#/features/channels/components/channel-page-screen';
import { channelPageHref, useChannelPage } from '#/features/channels/model/use-channel-page';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { LinkRow } from '#/ui/blocks/link-row';
import { List } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useChannelRoutineRecords } from '../model/use-channel-routine-records';

/** What a channel does by itself. */
export function ChannelRoutinesScreen() {
  const { t } = useText();
  const channel = useChannelPage();
  // Without it the plus button is disabled and the empty state loses its action, but the rows can
  // still be opened.
  const { available } = channel;
  const { list } = useChannelRoutineRecords(channel);
  // This takes the place of the data in list.routines when the read state is made, so the page
  // state and the rows rest on the same list.
  const { data: routines } = list;
  // The rows open the same page with a record id; leaving the id out is what asks for a new
  // routine.
  const add = () => openPage(channelPageHref(channel, 'routine'));
  return (
    <ChannelPageScreen
      title={t('mobile.channel.route.routines')}
      channel={channel}
      // One routine that runs once makes the list of webhooks unreadable, and no others.
      data={readState({ ...list.routines, data: routines })}
      onRefresh={list.refetch}
      right={
        <IconButton
          glyph={GLYPHS.plus}
          label={t('mobile.channel.records.addRoutine')}
          disabled={!available}
          onPress={add}
        />
      }
    >
      {routines?.length === 0 && (
        <EmptyState
          glyph={GLYPHS.alarm1}
          title={t('mobile.channel.records.noRoutines')}
          action={t('mobile.channel.records.addRoutine')}
          onAction={available ? add : undefined}
        />
      )}
      {routines && routines.length > 0 && (
        <List>
          {routines.map(({ id, name, active }) => (
            <LinkRow
              key={id}
              leading={<IconTile glyph={GLYPHS.alarm1} tone={active ? 'default' : 'warn'} />}
              title={name}
              subtitle={t(`mobile.channel.records.${active ? 'enabled' : 'paused'}`)}
              href={channelPageHref(channel, 'routine', id)}
            />
          ))}
        </List>
      )}
    </ChannelPageScreen>
  );
}
