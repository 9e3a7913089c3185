import { useEffect, useState } from 'react';
import type { BrowserViewContextMenu } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import type { ActionSheetProps } from '#/ui/blocks/sheet';
import {
  type BrowserMenuNeeds,
  browserOptions,
  clipboardEntries,
  type Entry,
  pageEntries,
} from './browser-menu-entries';

/** The last one is what a right click can do in the page. */
export type BrowserMenu = 'options' | 'clipboard' | BrowserViewContextMenu;

export type OpenBrowserMenu = ReturnType<typeof useOpenBrowserMenu>;

/** Which menu is open. That of the page belongs to whoever drives it. */
export function useOpenBrowserMenu(isDriving: boolean, tabId: string | null) {
  /** An object of its own for each time that one is opened. */
  const [opening, setOpening] = useState<{ menu: BrowserMenu }>({ menu: 'options' });
  const [isOpen, setOpen] = useState(false);
  const leavePage = useLatestCallback(() => {
    if (typeof opening.menu !== 'string') setOpen(false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab has another page.
  useEffect(() => leavePage, [leavePage, isDriving, tabId]);
  return {
    opening,
    isOpen,
    close: () => setOpen(false),
    open(menu: BrowserMenu) {
      if (typeof menu !== 'string' && !isDriving) return;
      setOpening({ menu });
      setOpen(true);
    },
  };
}

type Menu = { title?: string; entries: readonly Entry[] };

/** What the menus of the browser offer, ready for their sheet. */
export function useBrowserMenus(
  { opening, isOpen, close }: OpenBrowserMenu,
  needs: BrowserMenuNeeds,
): ActionSheetProps {
  const { t } = useText();

  const menus = {
    options: () => ({ title: t('mobile.browser.options'), entries: browserOptions(t, needs) }),
    clipboard: () => ({
      title: t('mobile.browser.clipboard'),
      entries: clipboardEntries(t, needs),
    }),
  };
  const menuOf = ({ menu }: typeof opening): Menu =>
    typeof menu === 'string' ? menus[menu]() : { entries: pageEntries(t, menu, needs) };

  // It stays as it was when it opened: nothing may move away beneath a finger.
  const [shown, setShown] = useState(() => ({ opening, ...menuOf(opening) }));
  if (shown.opening !== opening) setShown({ opening, ...menuOf(opening) });
  return {
    visible: isOpen,
    onClose: close,
    title: shown.title,
    label: t('mobile.browser.options'),
    actions: shown.entries.map(({ label, selected }, index) => ({
      key: `menu-${index}`,
      label,
      selected,
    })),
    onSelect: (key) => void shown.entries[Number(key.slice('menu-'.length))]?.run(),
  };
}
