import { TextInput } from 'react-native';

export const MessageTextInput = TextInput;

/** Whether the input needs no drawing to show a text. A phone's goes back to what it was drawn with. */
export const showsByItself = (_input: TextInput | null, _text: string): boolean => false;

/**
 * Puts the caret into a text that the app has just changed, and gives what takes that back. Android does what
 * is asked of an input before it draws the new text, so a frame has to lie between the two.
 */
export function placeCaret(input: TextInput, caret: number): () => void {
  const frame = requestAnimationFrame(() => input.setSelection(caret, caret));
  return () => cancelAnimationFrame(frame);
}
