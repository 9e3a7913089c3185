import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import { reportFileFailure } from '#/features/message-content/model/file-failures';
import {
  editMentionDraft,
  insertMention,
  mentionQuery,
} from '#/features/message-content/model/mention-draft';
import { currentText } from '#/i18n/text-bundle';
import type { ComposerSendGate } from './composer-send-gate';
import type { ComposerText, TextSelection } from './composer-text';
import type { ChatComposerProps } from './composer-types';
import type { LargePaste } from './large-paste';

export type ComposerOwner = Pick<
  ChatComposerProps,
  'draft' | 'disabled' | 'attachments' | 'sendRetryVersion' | 'onChangeDraft' | 'onSend'
>;

type Composer = {
  text: ComposerText;
  gate: ComposerSendGate;
  input: RefObject<TextInput | null>;
  /** What the composer was drawn with last. */
  latest: RefObject<ComposerOwner & { isPreparing: boolean }>;
  /** What the user looks for who has typed "@"; null for nothing. */
  setQuery(query: string | null): void;
  setFocused(isFocused: boolean): void;
  /** So many more long texts are on their way into files. */
  countPastes(more: number): void;
  redrawInput(): void;
};

/** What becomes of the events of a composer's input: another draft, a file, or a message that leaves. */
export function createComposerEvents(composer: Composer) {
  const { text, gate, input, latest, setQuery, setFocused, countPastes, redrawInput } = composer;

  function showQuery(): void {
    setQuery(mentionQuery(text.latest, text.caret)?.query ?? null);
  }

  function show(): void {
    showQuery();
    latest.current.onChangeDraft(text.latest);
  }

  function leave(): void {
    text.close();
    latest.current.onSend(text.latest);
  }

  async function attach(paste: LargePaste): Promise<void> {
    const whole = text.latest;
    countPastes(1);
    try {
      // The text shows first: to store it may take a while.
      await new Promise((resolve) => setTimeout(resolve));
      await latest.current.attachments?.pasteText(paste.text, () => {});
      if (text.latest !== whole) return;
      text.replace(editMentionDraft(whole, paste.draft));
      show();
    } catch (error) {
      reportFileFailure(error, currentText().t('mobile.chat.composer.pasteFailed'));
    } finally {
      countPastes(-1);
    }
  }

  return {
    showQuery,
    onFocus() {
      gate.focus();
      text.open();
      setFocused(true);
    },
    onBlur: () => setFocused(false),
    onSelect(selection: TextSelection) {
      text.select(selection);
      showQuery();
    },
    onEdit(next: string, caret: number) {
      const paste = latest.current.attachments ? text.pasteIn(next, caret) : null;
      if (!text.edit(next, caret)) {
        // The input shows again what has left.
        redrawInput();
        return;
      }
      gate.edit();
      show();
      if (paste) void attach(paste);
    },
    onEndEditing(last: string) {
      if (text.finish(last)) show();
      if (gate.commit() && !latest.current.disabled) leave();
    },
    onSubmit(last: string) {
      if (latest.current.disabled || !gate.submit()) return;
      text.finish(last);
      latest.current.onSend(text.latest);
    },
    onPressSend() {
      if (latest.current.disabled || latest.current.isPreparing) return;
      const answer = gate.request();
      if (answer === 'send') leave();
      if (answer !== 'blur') return;
      if (input.current?.isFocused()) input.current.blur();
      // An input that has lost the keyboard without a word reports no end either.
      else if (gate.commit()) leave();
    },
    /** Puts a mention in the place of what was typed to find it. */
    mention(target: { id: string; name: string }, kind: 'agent' | 'skill' | 'mcp') {
      const query = mentionQuery(text.latest, text.caret);
      if (!query) return;
      text.replace(insertMention(text.latest, query, target, kind));
      show();
    },
    /** Begins a mention at the end of the text. */
    startMention() {
      const sign = /\S$/.test(text.latest) ? ' @' : '@';
      text.replace(text.latest + sign, Number.POSITIVE_INFINITY);
      show();
    },
  };
}
