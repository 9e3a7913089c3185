import { getDocumentAsync } from 'expo-document-picker';
import type { PickedFile } from './picked-file';

export type DocumentPicker = {
  /** Files of any type, or of these media types alone; none after a change of mind. */
  pick(options: { multiple: boolean; types?: readonly string[] }): Promise<PickedFile[]>;
};

export const documentPicker: DocumentPicker = {
  async pick({ multiple, types = ['*/*'] }) {
    const { assets } = await getDocumentAsync({
      type: [...types],
      multiple,
      copyToCacheDirectory: true,
    });
    return (assets ?? []).map(({ uri, name }) => ({ uri, name }));
  },
};
