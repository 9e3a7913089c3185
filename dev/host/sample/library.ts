import { agent } from './agent';
import type { HostContent } from './host-content';
import { mailbox } from './mailbox';
import { MODELS, STATUS } from './models';
import { day, minutesAgo, says, you } from './script';

/** An older host that knows none of the optional features. */
export const LIBRARY: HostContent = {
  name: 'library',
  age: 'oldest',
  status: STATUS,
  models: MODELS.slice(0, 1),
  agents: [
    agent({
      id: 'shiori',
      name: '栞',
      title: '司書',
      description: '本の場所と、返却日をいつも覚えています。',
      avatarHue: 320,
      chat: [
        minutesAgo(75),
        you('今日、返す本はありますか？'),
        says('二冊です。『海の地図』は、もう一週間延ばせます。'),
      ],
      unread: 1,
    }),
    // The same id as on another host: ids are only unique within one.
    agent({
      id: 'mira',
      name: 'みら',
      title: '展示係',
      avatarHue: 150,
      chat: [day(3, '10:20'), says('春の展示のポスターができました。')],
    }),
    /** Only to be read, once the host knows of such things. */
    agent({
      id: 'archive',
      name: '書庫',
      title: '古い本の番人',
      avatarHue: 55,
      chat: [day(12, '15:00'), says('明治の地図を三枚、修理に出しました。')],
    }),
    mailbox('返却のお知らせを一通、送りました。'),
  ],
};
