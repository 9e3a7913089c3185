/*
 * Japanese texts that present the apps an agent can use, such as Notion, Outlook, Linear or Figma.
 * An app has a short tagline, a description of what the agent does with it, and one or two sample
 * requests that a user could say to an agent. Some apps add texts for signing in or for a value to
 * be entered, such as a token or an address. The second part of the key after `mobile.` names the
 * app, which keeps its texts together. The catalog index re-exports the object as `plugin`.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The ending of a text shows who it speaks to: sample requests are said to an agent and end in て,
 * while descriptions address the user in です・ます. Descriptions also carry conditions that must
 * survive a rewording: the two Outlook apps and OneDrive announce a Microsoft sign-in code from
 * the agent on first use, Brave and Apify need a key or token, and Google Cloud acts with the
 * rights of the account signed in on the server's computer. The Firecrawl hint says that the
 * address contains an API key and may stay empty. `{name}` takes the app's name without a blank:
 * "Linearにログインして、アクセスを許可".
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': '{name}にログインして、アクセスを許可',
  'mobile.plugin.notion.tagline': 'Notion のページを検索・閲覧・作成',
  'mobile.plugin.notion.description':
    'エージェントが、チームの書いたものを探し、ページを最新に保ち、新しいページを追加します。見られるのは、Notion で自分が見られるものだけです。',
  'mobile.plugin.notion.signIn': 'Notion にログインして、ワークスペースを選択',
  'mobile.plugin.notion.summary': '今週、Notion のワークスペースで変わったことをまとめて。',
  'mobile.plugin.notion.notes':
    '今日のメモを Notion のページにして、次にやることのリストを付けて。',
  'mobile.plugin.outlookMail.tagline': 'Outlook のメールを確認・整理・作成',
  'mobile.plugin.outlookMail.description':
    'エージェントが Outlook のメールに目を通し、返信の下書きを作り、フォルダを整理します。初めて使うときに、Microsoft にログインするためのコードをエージェントが知らせます。',
  'mobile.plugin.outlookMail.unread': 'Outlook の未読メールのうち、今日返信が必要なものを教えて。',
  'mobile.plugin.outlookMail.draft': '返事が来ていないメールに、やわらかい催促の下書きを作って。',
  'mobile.plugin.outlookCalendar.tagline': 'Outlook の予定を確認・調整',
  'mobile.plugin.outlookCalendar.description':
    'エージェントが空いている時間を把握し、会議を設定し、予定の重なりを知らせます。初めて使うときに、Microsoft にログインするためのコードをエージェントが知らせます。',
  'mobile.plugin.outlookCalendar.week': '今週の予定と、集中できる時間を教えて。',
  'mobile.plugin.outlookCalendar.overlaps':
    'Outlook で重なっている予定を見つけて、別の時間を提案して。',
  'mobile.plugin.onedrive.tagline': 'OneDrive のファイルを検索・閲覧',
  'mobile.plugin.onedrive.description':
    'エージェントが OneDrive の書類を探し、その内容をもとに作業します。初めて使うときに、Microsoft にログインするためのコードをエージェントが知らせます。',
  'mobile.plugin.onedrive.find': 'OneDrive で価格表の最新版を探して。',
  'mobile.plugin.linear.tagline': 'Linear の課題を検索・作成・更新',
  'mobile.plugin.linear.description':
    'エージェントがチームの取り組みを把握し、チャットから課題を登録して、最新に保ちます。',
  'mobile.plugin.linear.mine': 'Linear の自分の課題で、今週が期限のものを教えて。',
  'mobile.plugin.linear.file': 'これから説明するバグを Linear に課題として登録して。',
  'mobile.plugin.sentry.tagline': 'アプリのエラーを調査',
  'mobile.plugin.sentry.description':
    'エージェントが Sentry の記録したエラーを読み、共通点を見つけて、直し方を提案します。',
  'mobile.plugin.sentry.new': '昨日から Sentry に新しく出ているエラーを教えて。',
  'mobile.plugin.context7.tagline': 'あらゆるライブラリの最新ドキュメント',
  'mobile.plugin.context7.description':
    'コードを書くエージェントが、記憶に頼らず、使っているバージョンでのライブラリの動きを調べます。',
  'mobile.plugin.context7.lookUp': '最新の Node.js で、ファイルを1行ずつ読む方法を教えて。',
  'mobile.plugin.braveSearch.tagline': 'Web、ニュース、画像、場所を検索',
  'mobile.plugin.braveSearch.description':
    'エージェントが Brave の独自のインデックスで Web を検索します。Brave の API キーが必要です。',
  'mobile.plugin.braveSearch.news': '今月、うちの会社がニュースでどう取り上げられたか調べて。',
  'mobile.plugin.firecrawl.tagline': 'Web サイトをテキストと表に変換',
  'mobile.plugin.firecrawl.description':
    'エージェントが Web サイト全体を読み、内容を集めます。Firecrawl の専用アドレスがあると、できることも使える回数も増えます。',
  'mobile.plugin.firecrawl.address': '専用の MCP アドレス',
  'mobile.plugin.firecrawl.addressHint':
    'API キーが含まれています。空のままにすると、キーなしで Firecrawl を試せます。',
  'mobile.plugin.firecrawl.docs': 'アドレスの確認方法',
  'mobile.plugin.firecrawl.prices': 'この3つの Web サイトの価格を表で比べて。',
  'mobile.plugin.apify.tagline': 'Web からデータを集める、すぐに使えるツール',
  'mobile.plugin.apify.description':
    'エージェントが、SNS、地図、ショップなどの Web サイトを読む数千のツールから選んで使います。Apify の API トークンが必要です。',
  'mobile.plugin.apify.token': 'API トークン',
  'mobile.plugin.apify.reviews': 'うちのカフェの最新のレビューを集めて、まとめて。',
  'mobile.plugin.googleCloud.tagline': 'Google Cloud のプロジェクトを管理',
  'mobile.plugin.googleCloud.description':
    'エージェントが、サーバーのパソコンにある gcloud を使って作業します。権限は、そこでログインしているアカウントのものです。',
  'mobile.plugin.googleCloud.cost':
    'Google Cloud のプロジェクトで、最近アクセスがないものを教えて。',
  'mobile.plugin.figma.tagline': 'Figma で開いているデザインから作成',
  'mobile.plugin.figma.description':
    'エージェントを動かしているパソコンの Figma アプリで、開いているデザインを読み取ります。',
  'mobile.plugin.figma.build': 'Figma で選択しているページを作って。',
};
