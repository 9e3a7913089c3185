import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { placeCaret } from '#/ui';
import { createComposerSendGate } from './composer-send-gate';
import { ComposerText, type TextSelection } from './composer-text';
import type { ChatComposerProps } from './composer-types';
import { reportFileFailure } from './file-failures';
import type { LargePaste } from './large-paste';
import { editMentionDraft } from './mention-draft';

type Owner = Pick<
  ChatComposerProps,
  'draft' | 'disabled' | 'attachments' | 'sendRetryVersion' | 'onChangeDraft' | 'onSend'
>;

const NO_FILES: readonly never[] = [];

/** What becomes of the events of a composer's input: the draft, a file, or a message that leaves. */
export function useComposerDraft(owner: Owner, input: RefObject<TextInput | null>) {
  const { draft, disabled, attachments, sendRetryVersion } = owner;
  const { t } = useText();
  const [text] = useState(() => new ComposerText(draft));
  const [gate] = useState(createComposerSendGate);
  const [caret, setCaret] = useState(0);
  const [isFocused, setFocused] = useState(false);
  const [inputVersion, setInputVersion] = useState(0);
  const [pastes, setPastes] = useState(0);
  const isPreparing = pastes > 0 || attachments?.preparing === true;

  const latestOwner = useRef(owner);
  useLayoutEffect(() => {
    latestOwner.current = owner;
  });

  useLayoutEffect(() => {
    if (text.replace(draft)) setCaret(text.caret);
    const place = text.takeCaret(draft);
    const field = input.current;
    if (place !== null && field?.isFocused()) return placeCaret(field, place);
  }, [draft, text, input]);

  const items = attachments?.items ?? NO_FILES;
  useLayoutEffect(() => {
    if (items.length > 0) gate.edit();
  }, [items, gate]);
  useLayoutEffect(() => {
    if (sendRetryVersion > 0) gate.allowRetry();
  }, [sendRetryVersion, gate]);
  useLayoutEffect(() => {
    if (!disabled) return;
    gate.cancel();
    input.current?.blur();
  }, [disabled, gate, input]);

  function show(): void {
    setCaret(text.caret);
    latestOwner.current.onChangeDraft(text.latest);
  }

  function leave(): void {
    text.close();
    latestOwner.current.onSend(text.latest);
  }

  async function attachPaste(paste: LargePaste): Promise<void> {
    const whole = text.latest;
    setPastes((count) => count + 1);
    try {
      // The text shows first: to store it may take a while.
      await new Promise((resolve) => setTimeout(resolve));
      await attachments?.pasteText(paste.text, () => {});
      if (text.latest !== whole) return;
      text.replace(editMentionDraft(whole, paste.draft));
      show();
    } catch (error) {
      reportFileFailure(error, t('mobile.chat.composer.pasteFailed'));
    } finally {
      setPastes((count) => count - 1);
    }
  }

  return {
    caret,
    isFocused,
    isPreparing,
    /** Draw another input when it changes. */
    inputVersion,
    /** Another text than the input's, as after a pick. */
    replace(change: (latest: string) => string, place?: number) {
      text.replace(change(text.latest), place);
      show();
    },
    requestSend() {
      if (disabled || isPreparing) return;
      const answer = gate.request();
      if (answer === 'send') leave();
      if (answer !== 'blur') return;
      if (input.current?.isFocused()) input.current.blur();
      // An input that has lost the keyboard without a word reports no end either.
      else if (gate.commit()) leave();
    },
    inputEvents: {
      onFocus() {
        gate.focus();
        text.open();
        setFocused(true);
      },
      onBlur: () => setFocused(false),
      onSelectionChange(selection: TextSelection) {
        text.select(selection);
        setCaret(text.caret);
      },
      onEdit(next: string, place: number) {
        gate.edit();
        const paste = attachments ? text.pasteIn(next, place) : null;
        if (!text.edit(next, place)) {
          // The input shows what has left already.
          setInputVersion((version) => version + 1);
          return;
        }
        show();
        if (paste) void attachPaste(paste);
      },
      onEndEditing(last: string) {
        if (text.finish(last)) show();
        if (gate.commit() && !disabled) leave();
      },
      onSubmit(last: string) {
        if (disabled || !gate.submit()) return;
        text.finish(last);
        latestOwner.current.onSend(text.latest);
      },
    },
  };
}
