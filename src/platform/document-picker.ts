import { getDocumentAsync } from 'expo-document-picker';
import type { PickedFile } from './picked-file';

export type DocumentPicker = {
  /** Files of any type; none after a change of mind. */
  pick(options: { multiple: boolean }): Promise<PickedFile[]>;
};

export const documentPicker: DocumentPicker = {
  async pick({ multiple }) {
    const { assets } = await getDocumentAsync({ multiple, copyToCacheDirectory: true });
    return (assets ?? []).map(({ uri, name }) => ({ uri, name }));
  },
};
