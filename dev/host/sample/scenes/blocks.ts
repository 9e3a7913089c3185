/*
 * Sample blocks for questions with buttons, one for each of four types. They are plain data
 * without behaviour: a scene passes one to the turn and says what comes back. The words are in
 * several languages and scripts, and some texts hold Markdown, so that a client has to cope with
 * both.
 */
import type { UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';

/**
 * With `allowText`, an answer need not be one of the three options.
 */
export const QUICK_REPLIES: UiBlockSpec = {
  type: 'quick_replies',
  title: 'Shall I wake you when the ferry is late?',
  options: [
    { id: 'always', label: 'Yes, always' },
    { id: 'ten', label: 'From ten minutes on' },
    { id: 'never', label: 'Let me sleep' },
  ],
  allowText: true,
};

/**
 * Several options may be picked, and the first is already selected, so sending the block untouched
 * can still carry an answer.
 */
export const CHOICE: UiBlockSpec = {
  type: 'choice',
  title: 'どの言語で案内を出しますか？',
  body: 'Each language takes about **ten minutes**.',
  multiple: true,
  submit: 'Translate',
  allowText: true,
  options: [
    { id: 'ja', label: '日本語', meta: '千夏', selected: true },
    { id: 'ar', label: 'العربية', meta: 'سناء' },
    { id: 'ru', label: 'Русский', meta: 'Юлия' },
    { id: 'fr', label: 'Français', meta: 'Léa' },
  ],
};

/**
 * The options sit in groups here, not in one list as in the blocks above, and `meta` is left out
 * where there is nothing to add.
 */
export const MENU: UiBlockSpec = {
  type: 'menu',
  title: 'What shall I do while it rains?',
  columns: 2,
  groups: [
    {
      label: 'At the desk',
      options: [
        { id: 'mail', label: 'Answer the mail', icon: 'mail', meta: '12 letters' },
        { id: 'plan', label: 'Tidy the plan', icon: 'list-checks' },
        { id: 'photos', label: 'Sort the photos', icon: 'folder', meta: '340 gulls' },
      ],
    },
    {
      label: 'Out there',
      options: [
        { id: 'poster', label: 'Order more posters', icon: 'presentation' },
        { id: 'call', label: 'Ask the harbour master', icon: 'headphones' },
      ],
    },
  ],
};

/** One action is held, one is confirmed, and one is nothing special. */
export const CONFIRM: UiBlockSpec = {
  type: 'confirm',
  title: 'Delete the tickets of last year?',
  body: 'There are **14,208** of them. The accounts keep their sums.',
  danger: true,
  confirmHold: 1500,
  preview: '```\nrm -r /srv/tickets/2026\n```',
  fields: [
    { label: 'Backup', value: 'Sunday, 3:00, complete' },
    { label: 'Keep', select: 'keep', options: ['Nothing', 'December', 'The last quarter'] },
  ],
  actions: [
    { id: 'delete', label: 'Delete them', style: 'primary' },
    { id: 'archive', label: 'Archive instead', style: 'secondary', confirm: true },
    { id: 'leave', label: 'Leave them', style: 'ghost' },
  ],
};
