import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import type {
  BrowserViewContextMenu,
  BrowserViewContextMenuItem,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { parseHttpAddress } from '#/contracts/values/web-address';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { selectAllInputs } from '#/team-client/browser-view/live-view-keys';
import type { ActionSheetProps } from '#/ui/blocks/sheet';
import type { LiveViewPointerMode } from './live-view-gesture-target';
import type { BrowserClipboard } from './use-browser-clipboard';
import type { BrowserControl } from './use-browser-control';
import type { BrowserTabCommands } from './use-browser-tab-commands';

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

type Entry = { label: string; selected?: boolean; run: () => unknown };

type Menu = { title?: string; entries: readonly Entry[] };

type Needs = {
  isLive: boolean;
  hasTab: boolean;
  mode: LiveViewPointerMode;
  onChangeMode: (mode: LiveViewPointerMode) => void;
  recenterPointer: () => void;
  /** The agents whose browsers the user may look at from here. */
  choices: readonly WorkspaceAgent[];
  agent: WorkspaceAgent;
  onChooseAgent: (agentId: string) => void;
  control: BrowserControl;
  stop: () => unknown;
  commands: BrowserTabCommands;
  clipboard: BrowserClipboard;
  hasClipboard: boolean;
  send: (inputs: readonly LiveViewInput[]) => void;
};

/** What the menus of the browser offer, ready for their sheet. */
export function useBrowserMenus(
  { opening, isOpen, close }: OpenBrowserMenu,
  needs: Needs,
): ActionSheetProps {
  const { t } = useText();
  const { commands, clipboard, control, mode } = needs;

  const options = (): Entry[] => {
    const isDriving = control.role === 'driving';
    const others = needs.choices.filter(({ id }) => id !== needs.agent.id);
    return [
      {
        label: t('mobile.browser.trackpadMode'),
        selected: mode === 'trackpad',
        run() {
          haptics.selection();
          needs.onChangeMode(mode === 'trackpad' ? 'direct' : 'trackpad');
        },
      },
      ...when(isDriving && needs.isLive, {
        label: t('mobile.browser.recenterPointer'),
        run: needs.recenterPointer,
      }),
      ...when(needs.hasTab, { label: t('mobile.browser.reload'), run: commands.reload }),
      ...when(control.takeover, {
        label: t('mobile.chat.browserSecret.done'),
        run: control.handBack,
      }),
      ...when(control.takeover && isDriving, {
        label: t('mobile.more.browser.stop'),
        run: needs.stop,
      }),
      ...others.map(({ id, name }) => ({
        label: t('mobile.more.browser.switchTo', { name }),
        run() {
          haptics.selection();
          needs.onChooseAgent(id);
        },
      })),
      { label: t('mobile.browser.help'), run: () => router.push('/browser-help') },
    ];
  };

  const texts = (): Entry[] => [
    { label: t('mobile.browser.pasteFromPhone'), run: clipboard.paste },
    ...when(needs.hasClipboard, {
      label: t('mobile.browser.copyToPhone'),
      run: clipboard.copy,
    }),
  ];

  const page = ({ items, link = '', image = '' }: BrowserViewContextMenu): Entry[] => {
    const entries: Record<BrowserViewContextMenuItem, Entry> = {
      'copy-link': {
        label: t('mobile.browser.menu.copyLink'),
        run: () => clipboard.copyText(link),
      },
      'copy-image-address': {
        label: t('mobile.browser.menu.copyImageAddress'),
        run: () => clipboard.copyText(image),
      },
      cut: { label: t('mobile.browser.menu.cut'), run: clipboard.cut },
      copy: { label: t('mobile.browser.menu.copy'), run: clipboard.copy },
      paste: { label: t('mobile.browser.menu.paste'), run: clipboard.paste },
      'select-all': {
        label: t('mobile.browser.menu.selectAll'),
        run: () => needs.send(selectAllInputs()),
      },
    };
    const offered = [
      // A page may name any address, also one that runs a program or reads a file.
      ...when(parseHttpAddress(link), {
        label: t('mobile.browser.menu.openLink'),
        run: () => commands.openTab(link),
      }),
      ...items.map((item) => entries[item]),
    ];
    if (offered.length > 0) return offered;
    return [
      { label: t('mobile.browser.previousPage'), run: () => commands.navigate('back') },
      { label: t('mobile.browser.nextPage'), run: () => commands.navigate('forward') },
      { label: t('mobile.browser.reload'), run: commands.reload },
    ];
  };

  const menus = {
    options: () => ({ title: t('mobile.browser.options'), entries: options() }),
    clipboard: () => ({ title: t('mobile.browser.clipboard'), entries: texts() }),
  };
  const menuOf = ({ menu }: typeof opening): Menu =>
    typeof menu === 'string' ? menus[menu]() : { entries: page(menu) };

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

const when = (isOffered: unknown, entry: Entry): Entry[] => (isOffered ? [entry] : []);
