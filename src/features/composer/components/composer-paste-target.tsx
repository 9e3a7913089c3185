import type { ReactNode } from 'react';
import { ATTACHMENT_FILE_EXTENSIONS } from '#/contracts/conversation/attachment-file-types';
import { ComposerPasteView, type PastedFiles } from '#/native/composer-paste';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';

type Props = {
  /** The text input. */
  children: ReactNode;
  /** The input's, which the phone's own view does not follow by itself. */
  height?: number;
  onPasteFiles: (pasted: PastedFiles) => void;
};

/** Lets files be pasted into the input, where the phone's build of the app can do that. */
export function ComposerPasteTarget({ children, height, onPasteFiles }: Props) {
  if (!ComposerPasteView) return children;
  return (
    <ComposerPasteView
      extensions={ATTACHMENT_FILE_EXTENSIONS}
      maxBytes={MOBILE_ATTACHMENT_BYTES}
      onPaste={({ nativeEvent }) => onPasteFiles(nativeEvent)}
      style={{ flex: 1, flexDirection: 'row', minWidth: 0, height }}
    >
      {children}
    </ComposerPasteView>
  );
}
