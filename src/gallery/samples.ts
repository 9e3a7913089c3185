/** Texts that are longer than the English ones, as translations and names are. */
export const GERMAN = {
  title: 'Benachrichtigungseinstellungen für Arbeitsbereichsmitglieder',
  short: 'Zugriffsberechtigungen',
  body: 'Der Assistent hat die Bearbeitung der Zahlungserinnerungen abgeschlossen und wartet auf die Freigabe durch die Abteilungsleitung.',
  action: 'Arbeitsbereich wiederherstellen',
};

/**
 * It has the same four keys as the German set, so a sample can swap one for the other. These texts
 * have no spaces between words, so a line can't wrap at a space as it does in German; they show
 * how a layout breaks and cuts such text.
 */
export const JAPANESE = {
  title: 'ワークスペースのメンバーに関する通知とアクセス権限の設定',
  short: 'アクセス権限の管理',
  body: 'エージェントが請求書の確認作業を完了しました。続行するには、担当部署の責任者による承認が必要です。',
  action: 'ワークスペースを復元する',
};

/**
 * Its keys differ from those of the German and Japanese sets, so it can't stand in for them. The
 * lengths run from one word to a full sentence.
 */
export const ENGLISH = {
  notice: 'Only you can see this conversation.',
  saved: 'Saved.',
  footnote: 'Deleted chats stay on the server for 30 days.',
};

/**
 * Takes no arguments and returns undefined, so it fits where a sample must pass a callback but
 * nothing should happen. It is one shared function, so its identity stays the same from render to
 * render.
 */
export const nothing = () => {};
