import { useIsFocused } from 'expo-router';
import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import type { ChatComposerProps } from './composer-types';

type Input = RefObject<TextInput | null>;

const REPEAT_MS = 100;
/** A sheet that slides out takes the keyboard along. */
const SHEET_MS = 500;
/** So does a screen that another one replaces. */
const SCREEN_MS = 1500;

/** Focuses the input, and again whenever it loses the focus during that time. Gives what ends it. */
export function holdFocus(input: Input, durationMs = SHEET_MS): () => void {
  const end = performance.now() + durationMs;
  const focus = () => {
    if (input.current?.isFocused() === false) input.current.focus();
    if (!input.current || performance.now() >= end) clearInterval(timer);
  };
  const timer = setInterval(focus, REPEAT_MS);
  focus();
  return () => clearInterval(timer);
}

/** Brings up the keyboard when somebody asks for it, as soon as the composer can be seen and used. */
export function useComposerFocus(
  input: Input,
  {
    disabled,
    replyTarget,
    replyFocusVersion,
    focusVersion = 0,
    handoffFocusVersion = 0,
  }: Pick<
    ChatComposerProps,
    'disabled' | 'replyTarget' | 'replyFocusVersion' | 'focusVersion' | 'handoffFocusVersion'
  >,
): void {
  const canFocus = useIsFocused() && !disabled;
  const hasReply = Boolean(replyTarget);
  useFocusRequest(input, canFocus && hasReply, replyFocusVersion, SHEET_MS);
  useFocusRequest(input, canFocus, focusVersion, SHEET_MS);
  useFocusRequest(input, canFocus, handoffFocusVersion, SCREEN_MS);
}

/**
 * What was asked before the composer came stays unanswered: it may come in the place of a password
 * field, under the hands of somebody who still types there.
 */
function useFocusRequest(
  input: Input,
  canFocus: boolean,
  version: number,
  durationMs: number,
): void {
  const answered = useRef(version);
  useEffect(() => {
    if (!canFocus || version === answered.current) return;
    answered.current = version;
    return holdFocus(input, durationMs);
  }, [input, canFocus, version, durationMs]);
}
