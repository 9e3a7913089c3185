/*
 * Keeps a composer's text, caret, focus and send gate across renders, and gives out one set of
 * events that work on them. The events are created once and reach the current owner through a ref.
 * Layout effects carry what changes outside into the text and the gate: a new draft, files, a
 * retry, or the composer being disabled.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { placeCaret } from '#/ui';
import { type ComposerOwner, createComposerEvents } from './composer-events';
import { createComposerSendGate } from './composer-send-gate';
import { ComposerText } from './composer-text';

const NO_FILES: readonly never[] = [];

/** The text of a composer, and the events that change and send it. They stay the same with each letter. */
export function useComposerDraft(owner: ComposerOwner, input: RefObject<TextInput | null>) {
  const { draft, disabled, attachments, sendRetryVersion } = owner;
  const [text] = useState(() => new ComposerText(draft));
  const [gate] = useState(createComposerSendGate);
  const [caret, setCaret] = useState(0);
  const [isFocused, setFocused] = useState(false);
  const [pastes, setPastes] = useState(0);
  const [inputVersion, setInputVersion] = useState(0);
  const isPreparing = pastes > 0 || attachments?.preparing === true;

  const latest = useRef({ ...owner, isPreparing });
  // Runs after every render, as it has no dependencies: the events would otherwise keep the owner
  // of the first one. It comes before the effects below, which call these events.
  useLayoutEffect(() => {
    latest.current = { ...owner, isPreparing };
  });
  const [events] = useState(() =>
    createComposerEvents({
      text,
      gate,
      input,
      latest,
      setCaret,
      setFocused,
      // Adds a difference, so overlapping pastes add up: with two under way, a -1 leaves 1, and
      // `isPreparing` stays true.
      countPastes: (more) => setPastes((count) => count + more),
      redrawInput: () => setInputVersion((version) => version + 1),
    }),
  );

  // The text takes over the draft before its caret is asked for. The caret is placed only in a
  // field that has the focus.
  useLayoutEffect(() => {
    if (text.replace(draft)) events.showCaret();
    const place = text.takeCaret(draft);
    const field = input.current;
    if (place !== null && field?.isFocused()) return placeCaret(field, place);
  }, [draft, text, input, events]);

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

  return {
    caret,
    isFocused,
    /** A long text or a file is on its way into the message. */
    isPreparing,
    /** Draw another input when it changes. */
    inputVersion,
    events,
  };
}
