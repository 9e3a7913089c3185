import type { Clipboard } from './clipboard';

export const clipboard: Clipboard = {
  write: async (text) => navigator.clipboard.writeText(text),
  read: async () => navigator.clipboard.readText(),
};
