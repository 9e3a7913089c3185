/*
 * Builds the actions of a chat's menu and turns a chosen key back into a thread. Entries for
 * threads come first, if the server has them, followed by those for the chat and its agent. A
 * task's key carries a prefix, which threadOfKey takes off again, so both have to use the same
 * one.
 */
import { graphemes } from '#/base/graphemes';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { threadTitle } from '#/features/agents/model/task-rules';
import type { ThreadReads } from '#/features/agents/model/use-thread-reads';
import type { TextBundle } from '#/i18n/text-bundle';
import type { SheetAction } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The key of the agent's main chat. */
export const MAIN_THREAD_ID = 'main';
/** Stands for a thread that is not started yet. */
export const DRAFT_THREAD_ID = 'new';

/**
 * Keeps a task apart from the fixed keys: one with the id 'pin' becomes 'thread:pin'.
 */
const TASK_PREFIX = 'thread:';

/**
 * In UTF-16 code units, without the ellipsis that a cut title gets.
 */
const TITLE_LIMIT = 34;
/** Cut at an earlier word, too little would be left. */
const WORD_BREAK_FLOOR = 17;

export function shortThreadTitle(title: string): string {
  if (title.length <= TITLE_LIMIT) return title;
  let start = '';
  // Twice the limit is enough to fill the start, and spares splitting a very long title to its
  // end.
  for (const character of graphemes(title.slice(0, 2 * TITLE_LIMIT))) {
    // Stops before a character that would pass the limit, so an emoji of several code units is
    // never halved.
    if (start.length + character.length > TITLE_LIMIT) break;
    start += character;
  }
  // A blank at 20 is past the floor, so the cut falls there. One at 17 isn't, and neither is -1
  // for no blank: then the whole start stays, even if it ends inside a word.
  const lastBlank = start.lastIndexOf(' ');
  return `${start.slice(0, lastBlank > WORD_BREAK_FLOOR ? lastBlank : undefined).trimEnd()}…`;
}

/**
 * A thread without an entry in reads counts as read.
 */
export const hasNews = (reads: ThreadReads, { id }: Pick<AgentTask, 'id'>): boolean =>
  (reads.get(id)?.unreadCount ?? 0) > 0;

export type ChatMenuState = {
  /** Null where the server has no threads. */
  threads: readonly AgentTask[] | null;
  reads: ThreadReads;
  hasBrowser: boolean;
  isPinned: boolean;
  canTogglePin: boolean;
};

export function chatMenu(
  { threads, reads, hasBrowser, isPinned, canTogglePin }: ChatMenuState,
  t: TextBundle['t'],
): SheetAction[] {
  // Null leaves out the whole group, while an empty list still offers the main chat, a new thread
  // and the list of all.
  const ofThreads: SheetAction[] = threads
    ? [
        {
          key: MAIN_THREAD_ID,
          label: t('mobile.chat.threads.main'),
          glyph: GLYPHS.message2,
          selected: true,
        },
        ...threads.map((task) => ({
          key: TASK_PREFIX + task.id,
          label: shortThreadTitle(threadTitle(task, t)),
          glyph: hasNews(reads, task) ? GLYPHS.bell1 : GLYPHS.layers,
        })),
        { key: DRAFT_THREAD_ID, label: t('mobile.chat.threads.new'), glyph: GLYPHS.plus },
        { key: 'all', label: t('mobile.chat.threads.all'), glyph: GLYPHS.layers },
      ]
    : [];
  return [
    ...ofThreads,
    ...(hasBrowser
      ? [{ key: 'browser', label: t('mobile.browser.open'), glyph: GLYPHS.globe }]
      : []),
    {
      key: 'pin',
      label: t(isPinned ? 'mobile.agent.pin.unpin' : 'mobile.agent.pin.pin'),
      glyph: GLYPHS.bookmark,
      selected: isPinned,
      disabled: !canTogglePin,
    },
    { key: 'hide', label: t('mobile.agent.menu.hide'), glyph: GLYPHS.eye },
    {
      key: 'info',
      label: t('mobile.chat.threads.agentInfo'),
      glyph: GLYPHS.questionMarkCircle,
    },
  ];
}

/** The thread that a key of the menu names, or null for everything else. */
export function threadOfKey(key: string): string | null {
  // The draft has no prefix but still names a thread. The keys 'main' and 'all' fall through to
  // null.
  if (key === DRAFT_THREAD_ID) return key;
  return key.startsWith(TASK_PREFIX) ? key.slice(TASK_PREFIX.length) : null;
}
