/*
 * The style of the Japanese texts.
 *
 * Tone: a polite, friendly colleague: です・ます in sentences, no あなた or お客様, no passive where a verb does.
 * Titles, labels, buttons and states: nouns without です, no 。 ("ルーティンを追加", "接続済み").
 * What users say to an agent ends in て ("何ができるか見せて。"). An agent calls itself 私.
 * Buttons: noun or noun + を + verb noun, the same as in the title. Sentences end in 。, also the last one.
 * Asking: "この記憶を削除しますか？" Then "この操作は取り消せません。" Then "削除".
 * Failing: "名前を保存できませんでした。もう一度お試しください。" Requests end in ください, never in a bare verb.
 * Away: "このサーバーに接続していません。" or "サイトを見るには、このサーバーに接続してください。"
 * Too old: "ロールを使うには、このサーバーの Dovik をアップデートしてください。"
 * Nothing there: "ルーティンはまだありません". Gone: "このルーティンはもうありません。"
 * Hints for screen readers: "ワークフローを開きます".
 *
 * Marks: full-width 。、？！（）「」, but ": " and "…" as in "コード: {code}". Names that people chose stand
 * in 「」 inside a sentence when what follows could be taken for a part of them.
 * Blanks: one between Latin words and Japanese ("Dovik は", "API キー"), none beside digits ("5分", "3件"),
 * marks and names that people chose ("{name}を開く"). Units keep theirs: "100 MB".
 * Counters: 体 agents, 人 people, 台 servers and devices, 個 files, folders and tabs, 件 everything else.
 * An agent いる, a thing ある.
 * Spelling: サーバー, ユーザー, プロバイダー, コネクター, but ブラウザ, フォルダ. できる, ください, すべて in kana.
 *
 * - サーバー server, パソコン computer, クラウドサーバー cloud server, デバイス device, スマホ phone
 * - エージェント agent, リーダー lead agent, チャット chat, スレッド thread, チャンネル channel, セクション section
 * - メッセージ message, 返信 reply, リアクション reaction, 画像 picture, 写真 photo, 添付ファイル attachment
 * - 応答 turn, 待機中のメッセージ waiting message, タスク task, ステップ step, 計画 plan in a chat
 * - リクエスト request, 質問 question, 回答 answer, 承認 approval; 許可・拒否 allow, deny; 承認・却下 approve, decline
 * - 操作を引き継ぐ take over, 操作を戻す hand back, ブラウザプロファイル browser profile
 * - ルーティン routine, スケジュール schedule, トリガー trigger, ワークフロー workflow, 実行 run
 * - 記憶 memory (of an agent; メモリ is the computer's), 指示 instructions, スキル skill, 作業フォルダ workspace
 * - アプリ app, マーケットプレイス marketplace, コネクター connector, テンプレート template, 共有エージェント shared agent
 * - プロバイダー provider, カスタムプロバイダー custom provider, モデル model, 推論レベル reasoning effort
 * - 予備モデル backup model, ランタイム runtime, MCP サーバー MCP server, トークン token, シークレット secret
 * - アクセス権 access, 権限 permission, 共有フォルダ shared folder, 共有テーブル shared table
 * - オーナー owner, 管理者 admin, メンバー member, ロール role, 招待 invitation, ペアリング pairing
 * - 保管庫 vault, ログイン情報 login, ログイン・ログアウト sign in, sign out
 * - 使用量 usage, 利用上限 usage limit, 支出上限 spend cap, プラン plan that is paid for
 * - おやすみ時間 quiet hours, ミュート mute, サイト site, ストレージ storage
 * - エクスポート export, インポート import, 移行 transfer
 * - 削除 delete and remove, but 外す for who or what leaves a group and lives on; 消去 clear, 破棄 discard
 * - アーカイブ archive, 復元 restore, 非表示 hide, 再表示 show again, ピン留め pin, オン・オフ turn on, turn off
 * - インストール install (導入数 how often, in the marketplace), アップデート update of a program, 更新 of data
 * - 接続済み connected, オンライン・オフライン online, offline, 作業中 working, 待機中 waiting, 一時停止中 paused
 * - 失敗 failed, 完了 done
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
