import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { pickedFile } from '#/platform/file-input.web';
import { useLatestCallback } from '#/platform/use-latest-callback';
import type { ComposerPasteProps } from './composer-paste';

/** Office programs put a picture of a text beside it, and file managers the name of a file. */
const isText = (data: DataTransfer) => {
  const text = data.getData('text/plain').trim();
  return text !== '' && !Array.from(data.files).some(({ name }) => text.includes(name));
};

/** Whoever gets the files says which of them can't be sent, and why. */
export function ComposerPasteView({ onPaste, children, style }: ComposerPasteProps) {
  const view = useRef<View>(null);
  const take = useLatestCallback((event: ClipboardEvent) => {
    const data = event.clipboardData;
    if (!data || data.files.length === 0 || isText(data)) return;
    event.preventDefault();
    onPaste({ nativeEvent: { files: Array.from(data.files, pickedFile), failed: 0 } });
  });
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const listen = (event: ClipboardEvent) => take(event);
    element.addEventListener('paste', listen);
    return () => element.removeEventListener('paste', listen);
  }, []);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
