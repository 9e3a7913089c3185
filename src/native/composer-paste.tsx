import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import type { PickedFile } from '#/platform/picked-file';

export type PastedFiles = {
  /** Copies of their own, which the app deletes. */
  files: PickedFile[];
  /** So many could not be taken. */
  failed: number;
};

export type ComposerPasteProps = ViewProps & {
  /** The files to take, in lower case and without the dot. */
  extensions: readonly string[];
  maxBytes: number;
  onPaste: (event: { nativeEvent: PastedFiles }) => void;
};

const NAME = 'VoselBotComposerPaste';

/** Takes the files that are pasted into the text input within it. Null in a build of the app without it. */
export const ComposerPasteView: ComponentType<ComposerPasteProps> | null =
  requireOptionalNativeModule(NAME) && requireNativeView<ComposerPasteProps>(NAME);
