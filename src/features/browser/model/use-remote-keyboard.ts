import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useKeyboardVisible } from '#/platform/soft-keyboard';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { createRemoteTyping, type TypingTarget } from './remote-typing';

export type RemoteKeyboard = ReturnType<typeof useRemoteKeyboard>;

/** The phone's keyboard, which types into the page. It closes once the user may not type there any more. */
export function useRemoteKeyboard(
  canType: boolean,
  tabId: string | null,
  send: TypingTarget['send'],
) {
  const field = useRef<TextInput>(null);
  const [isShown, setShown] = useState(false);
  const latestSend = useLatestCallback(send);
  const [typing] = useState(() =>
    createRemoteTyping({ send: latestSend, emptyField: () => field.current?.clear() }),
  );
  const hide = () => field.current?.blur();

  // The agent may close the tab in the middle of a password: the rest of it is not for the next page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was typed belongs to that tab.
  useEffect(() => {
    typing.forget();
    field.current?.blur();
  }, [typing, canType, tabId]);

  // Android's "Back" closes the keyboard alone: with the focus still here, the next press would not bring it back.
  const isRaised = useKeyboardVisible();
  useEffect(() => {
    if (!isRaised) field.current?.blur();
  }, [isRaised]);

  return {
    isShown,
    hide,
    /** The next letter goes to another place in the page. */
    forget: typing.forget,
    toggle() {
      haptics.impact('soft');
      if (isShown) hide();
      else field.current?.focus();
    },
    field: {
      ref: field,
      onFocus: () => setShown(true),
      onBlur: () => setShown(false),
      onChangeText: typing.changed,
      onKeyPress: (event: { nativeEvent: { key: string } }) =>
        typing.keyPressed(event.nativeEvent.key),
    },
  };
}
