/*
 * Japanese texts for the user's own area on the phone: requests that need attention, quick notes,
 * purchases from the marketplace, routine ideas and what the agents remember. Most values are
 * shown to the user, but the `routineInstructions` ones are worded as requests to an agent. The
 * routine names and their instructions belong together through the last part of their keys.
 * Nothing runs here; the catalog index re-exports the object as `personal`.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Each of the five routine ideas has a name under `routines.` and a request under
 * `routineInstructions.` with the same ending, such as `follow-up`, so an idea is added, renamed
 * or dropped in both places. The requests are spoken to an agent, hence the casual て endings and 私
 * for the user. The last sentence of `follow-up` is a limit, not style: without it the agent is no
 * longer told to ask before it sends a drafted message. `{time}` has no blank after it, so "9:00"
 * gives "9:00に保存". Go by the text, not the key: `tasks` reads スレッド.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': '質問',
  'mobile.personal.attention.approval': '承認待ち',
  'mobile.personal.attention.takeover': '操作待ち',
  'mobile.personal.attention.failed': '問題',
  'mobile.personal.attention.completed': '回答',
  'mobile.personal.attention.loading': '対応が必要なものを確認中…',
  'mobile.personal.attention.stale': 'これらのリクエストは古い可能性があります。',
  'mobile.personal.attention.partial': 'サーバーには、ここにないリクエストもあるかもしれません。',
  'mobile.personal.attention.threadUnavailable': 'このスレッドはもう利用できません。',
  'mobile.personal.capture': 'クイックメモ',
  'mobile.personal.capture.label': 'メモ',
  'mobile.personal.capture.placeholder': '気になっていることは？',
  'mobile.personal.capture.dictate': '音声入力',
  'mobile.personal.capture.stop': '音声入力を終える',
  'mobile.personal.capture.queue':
    'メモは、それぞれのエージェントとのチャットにメッセージとして届きます。',
  'mobile.personal.capture.offline':
    'このサーバーに接続していません。メモはスマホに残り、接続が戻ると送信されます。',
  'mobile.personal.owned.body':
    'マーケットプレイスで購入したものです。項目を開くと、サーバーに追加できます。',
  'mobile.personal.owned.empty': 'まだ何も購入していません。',
  'mobile.personal.owned.failed': '購入したものを読み込めませんでした。もう一度お試しください。',
  'mobile.personal.owned.unavailable': '提供終了',
  'mobile.personal.owned.linkSignInTitle': 'マーケットプレイスのリンク',
  'mobile.personal.owned.linkSignInBody': 'このリンクの内容を見るには、ログインしてください。',
  'mobile.personal.owned.updateRequired':
    '購入したバージョンを追加するには、このサーバーの Dovik をアップデートしてください。',
  'mobile.personal.owned.applyVersion': 'このバージョンを使う',
  'mobile.personal.owned.versionChange':
    'エージェントは別のバージョンです。購入したバージョンに切り替えられます。',
  'mobile.personal.updating': '更新中…',
  'mobile.personal.savedAt': '{time}に保存',
  'mobile.personal.today': '今日',
  'mobile.personal.tasks': 'スレッド',
  'mobile.personal.routines': 'ルーティンのアイデア',
  'mobile.personal.routines.unavailable':
    'ルーティンを読み込めませんでした。もう一度お試しください。',
  'mobile.personal.routines.body':
    'エージェントが自動で進める仕事です。追加したあとで、それぞれ変更できます。',
  'mobile.personal.routines.permission': '追加できるのは、このサーバーのオーナーと管理者だけです。',
  'mobile.personal.routines.add': '追加',
  'mobile.personal.routines.adding': '追加中…',
  'mobile.personal.routines.added': 'ルーティンを追加しました。',
  'mobile.personal.routines.existing': 'エージェントにはすでにこのルーティンがあります。',
  'mobile.personal.routines.failed': 'ルーティンを追加できませんでした。もう一度お試しください。',
  'mobile.personal.routines.morning-plan': '朝の計画',
  'mobile.personal.routines.evening-review': '夜の振り返り',
  'mobile.personal.routines.weekly-review': '1週間の振り返り',
  'mobile.personal.routines.research': '調べもの',
  'mobile.personal.routines.follow-up': 'フォローアップ',
  'mobile.personal.routineInstructions.morning-plan':
    '今日の計画を立てて。カレンダー、終わっていないタスク、やりかけのことを確認して、今日いちばん大切なことを3つ、取りかかる順に挙げて。準備が必要なものも教えて。',
  'mobile.personal.routineInstructions.evening-review':
    '今日を振り返って。終わったこと、まだ残っていること、誰かに約束したことを数行で教えて。わからないことは私に聞いて。',
  'mobile.personal.routineInstructions.weekly-review':
    '今週を振り返って。終わったこと、進んだこと、止まっていることをまとめて、来週は何に力を入れるとよいか提案して。',
  'mobile.personal.routineInstructions.research':
    '私が取り組んでいるテーマの新しい動きを調べて。知っておくべきことだけを、それぞれの情報源と、私にとって大切な理由も添えて教えて。',
  'mobile.personal.routineInstructions.follow-up':
    '私の返事を待っている人と、私が待っている返事を探して。急ぐものから順に並べて、それぞれに短いメッセージの下書きを作って。私に確認せずに送らないで。',
  'mobile.personal.memory': '記憶',
  'mobile.personal.memory.body':
    'エージェントは大事なことを覚えています。それぞれが知っていることを見て、直せます。',
  'mobile.personal.chooseAssistant': 'エージェントを選択',
  'mobile.personal.offline': 'このサーバーに接続していません。接続が戻ると続けられます。',
  'mobile.personal.owned': '購入したもの',
  'mobile.personal.noServer': '先にサーバーを選んでください',
  'mobile.personal.noAgents': 'このサーバーにはまだエージェントがいません。',
  'mobile.personal.tabLoadFailed': '一部を読み込めませんでした。このリストは古い可能性があります。',
};
