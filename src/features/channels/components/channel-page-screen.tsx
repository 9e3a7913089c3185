import { SettingsPage, type SettingsPageProps } from '#/features/pages/components/settings-page';
import type { DataState } from '#/features/pages/model/page-state';
import type { ChannelPage } from '../model/use-channel-page';

type Props = Omit<SettingsPageProps, 'obstacle' | 'texts'> & {
  channel: ChannelPage;
  /** Of what the page itself reads, from `readState`. */
  data?: DataState;
};

/** The frame of the pages with what belongs to a channel. */
export function ChannelPageScreen({ channel, data = 'ready', ...page }: Props) {
  const { obstacle } = channel;
  return (
    <SettingsPage
      {...page}
      obstacle={obstacle ?? (data === 'ready' ? null : data)}
      texts={
        obstacle && obstacle !== 'away'
          ? channel.texts
          : {
              stale: 'mobile.channel.records.connect',
              failed: 'mobile.channel.records.loadFailed',
              gone: 'mobile.channel.records.gone',
            }
      }
    />
  );
}
