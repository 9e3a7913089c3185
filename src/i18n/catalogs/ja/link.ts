/*
 * Japanese texts for what the phone shows when a link is opened: an invitation, a shared agent,
 * pairing with a computer, an app for agents, or a link that can no longer be used. It is plain
 * data that the catalog index re-exports as `link`. The sign-in texts name what is waiting first
 * and then what signing in makes possible.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The keys are what a text is found by, so only the values are translated. `{origin}` is a
 * placeholder and must stay spelled exactly so; the ASCII ": " before it sets the address apart
 * from the sentence. The pairing description has to keep both halves: connecting signs this phone
 * in to the account of the computer that made the link, and so the user should go on only if that
 * computer is their own.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    '接続できませんでした。パソコンの Dovik で新しいコードかリンクを表示してください。',
  'mobile.link.invite.signInTitle': '招待が届いています',
  'mobile.link.invite.signInDescription': 'ログインすると、招待を確認してサーバーに参加できます。',
  'mobile.link.invite.cancel': '今はしない',
  'mobile.link.template.signInTitle': '共有エージェントが届いています',
  'mobile.link.template.signInDescription':
    'ログインすると、共有エージェントを確認して追加できます。',
  'mobile.link.template.error.unsupported':
    '共有エージェントを追加するには、このサーバーの Dovik をアップデートしてください。',
  'mobile.link.pairing.title': 'パソコンを接続',
  'mobile.link.pairing.description':
    'このリンクを使うと、リンクを作成したパソコンのアカウントに、このスマホでログインします。自分のパソコンの場合だけ続けてください。',
  'mobile.link.pairing.alreadySignedIn':
    'このスマホはすでにログインしています。このリンクを使うには、先にログアウトしてから開き直してください。',
  'mobile.link.pairing.accountService':
    'このリンクは別のアカウントサービスを使います: {origin}。信頼できる場合だけ続けてください。',
  'mobile.link.pairing.connect': '接続',
  'mobile.link.plugin.title': 'エージェントが使えるアプリ',
  'mobile.link.plugin.description': '詳しい説明は、ブラウザで読めます。',
  'mobile.link.plugin.view': 'ブラウザで見る',
  'mobile.link.plugin.openFailed': 'ブラウザを開けませんでした。もう一度お試しください。',
  'mobile.link.unavailable.title': 'このリンクは使えません',
  'mobile.link.unavailable.description':
    '途中で切れているか、古くなっている可能性があります。新しいリンクをもらって開いてください。',
};
