import type { Clipboard } from './clipboard';

/** Whether reading would neither ask the user nor show a button for it. */
const mayRead = () =>
  navigator.permissions.query({ name: 'clipboard-read' as PermissionName }).then(
    ({ state }) => state === 'granted',
    () => false,
  );

export const clipboard: Clipboard = {
  write: async (text) => navigator.clipboard.writeText(text),
  read: async () => navigator.clipboard.readText(),
  readUrl: async () => '',
  // There may be something, as long as nobody can look.
  hasText: async () => !(await mayRead()) || (await navigator.clipboard.readText()) !== '',
  hasUrl: async () => false,
  onReturn(listener) {
    window.addEventListener('focus', listener);
    return () => window.removeEventListener('focus', listener);
  },
};
