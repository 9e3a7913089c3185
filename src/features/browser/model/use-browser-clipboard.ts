import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { pasteInput, typedTextInputs } from '#/team-client/browser-view/live-view-keys';
import type { BrowserNotice } from './use-browser-notice';

/** Typed letter by letter, a longer text would take too long. */
const MOST_TYPED = 2000;

type Needs = {
  /** The server's browser takes and gives texts as a whole. */
  hasClipboard: boolean;
  tabId: string | null;
  /** False when nobody takes it at the moment. */
  send: (inputs: readonly LiveViewInput[]) => boolean;
  /** Resolves to null when the text is too long. */
  requestSelection: () => Promise<string | null>;
  notice: BrowserNotice;
};

export type BrowserClipboard = ReturnType<typeof useBrowserClipboard>;

/** Carries texts between the phone's clipboard and the page. */
export function useBrowserClipboard(needs: Needs) {
  const { hasClipboard, tabId, send, requestSelection, notice } = needs;
  const { t } = useText();
  const shownTab = useLatestCallback(() => tabId);

  /** The phone may ask the user first. Meanwhile another page can have taken this one's place. */
  function toThisPage(): typeof send {
    const begunIn = shownTab();
    return (inputs) => shownTab() === begunIn && send(inputs);
  }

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
      const sendThere = toThisPage();
      const text = await copy();
      if (text !== null) sendThere([{ type: 'cut', text }]);
    },
    async paste(): Promise<void> {
      const sendThere = toThisPage();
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
      const inputs = hasClipboard ? [pasteInput(text)] : typedTextInputs(text.slice(0, MOST_TYPED));
      if (sendThere(inputs)) haptics.notification('success');
      else notice.fail(t('mobile.browser.notice.pasteFailed'));
    },
  };
}
