import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { haptics } from '#/shared/lib/haptics';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { pasteInput, typedTextInputs } from '#/team-client/browser-view/live-view-keys';
import type { BrowserNotice } from './use-browser-notice';

/** Typed letter by letter, a longer text would take too long. */
const MOST_TYPED = 2000;

type Needs = {
  /** The server's browser takes and gives texts as a whole. */
  hasClipboard: boolean;
  send: (inputs: readonly LiveViewInput[]) => void;
  /** Resolves to null when the text is too long. */
  requestSelection: () => Promise<string | null>;
  notice: BrowserNotice;
};

export type BrowserClipboard = ReturnType<typeof useBrowserClipboard>;

/** Carries texts between the phone's clipboard and the page. */
export function useBrowserClipboard({ hasClipboard, send, requestSelection, notice }: Needs) {
  const { t } = useText();

  async function copyText(text: string): Promise<boolean> {
    try {
      await clipboard.write(text);
    } catch {
      notice.fail(t('mobile.browser.notice.copyFailed'));
      return false;
    }
    haptics.notification('success');
    notice.show(t('mobile.browser.notice.copied'));
    return true;
  }

  /** Gives what was copied, or null. */
  async function copy(): Promise<string | null> {
    let text: string | null;
    try {
      text = await requestSelection();
    } catch {
      notice.fail(t('mobile.browser.notice.copyFailed'));
      return null;
    }
    if (text === null) notice.fail(t('mobile.browser.notice.copyTooLarge'));
    else if (text === '') notice.show(t('mobile.browser.notice.nothingSelected'));
    return text && (await copyText(text)) ? text : null;
  }

  return {
    copyText,
    copy,
    async cut(): Promise<void> {
      const text = await copy();
      if (text !== null) send([{ type: 'cut', text }]);
    },
    async paste(): Promise<void> {
      let text: string;
      try {
        text = await clipboard.read();
      } catch {
        notice.fail(t('mobile.browser.notice.pasteFailed'));
        return;
      }
      if (text === '') {
        notice.show(t('mobile.browser.notice.clipboardEmpty'));
        return;
      }
      send(hasClipboard ? [pasteInput(text)] : typedTextInputs(text.slice(0, MOST_TYPED)));
      haptics.notification('success');
    },
  };
}
