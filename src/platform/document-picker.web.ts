/*
 * Leaves the choice to a file input, which gets the media types joined by commas.
 */
import type { DocumentPicker } from './document-picker';
import { pickFiles } from './file-input.web';

export const documentPicker: DocumentPicker = {
  pick: ({ multiple, types = [] }) => pickFiles({ multiple, accept: types.join() }),
};
