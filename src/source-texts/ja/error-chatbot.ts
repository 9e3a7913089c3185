/*
 * Japanese errors for chatbots: one not found or owned by another account, a full account, a spent
 * daily limit, an unusable icon and a service outage.
 */
import type { Catalog } from '../catalog';

/**
 * The daily limit names its reset as 00:00 UTC, which is 09:00 in Japan, so the zone has to stay
 * in the text. The 200 KB icon limit is written out, not passed in.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'このチャットボットは存在しないか、別の Dovik アカウントのものです。',
  'error.chatbot.tooMany':
    'このアカウントのチャットボットは上限に達しています。先に1つ削除してください。',
  'error.chatbot.limit': '今日のチャットボットの上限に達しました。00:00 UTC にリセットされます。',
  'error.chatbot.iconInvalid':
    'チャットボットのアイコンには、作業フォルダにある 200 KB 以下の PNG ファイルを使ってください。',
  'error.chatbot.unavailable':
    '現在、チャットボットのサービスを利用できません。しばらくしてからもう一度お試しください。',
};
