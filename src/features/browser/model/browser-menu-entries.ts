/*
 * Builds the entries of the browser's menus as plain lists of a label and an action, and draws
 * nothing. Each builder takes the present state and the callbacks from its caller and leaves out
 * what doesn't apply at that moment, so a list holds only for the state that it was built from.
 * The menu for a place on the page falls back to moving through the history and reloading when
 * nothing in particular is left to offer.
 */
import { router } from 'expo-router';
import type {
  BrowserViewContextMenu,
  BrowserViewContextMenuItem,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { parseHttpAddress } from '#/contracts/values/web-address';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { TextBundle } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { selectAllInputs } from '#/team-client/browser-view/live-view-keys';
import type { LiveViewPointerMode } from './live-view-gesture-target';
import type { BrowserClipboard } from './use-browser-clipboard';
import { type BrowserControl, handBackLabel } from './use-browser-control';
import type { BrowserTabCommands } from './use-browser-tab-commands';

// What the menus of an agent's browser offer.

export type Entry = { label: string; selected?: boolean; run: () => unknown };

export type BrowserMenuNeeds = {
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

/**
 * Gives a list of one entry or none, to be spread into a menu, so that an entry that isn't offered
 * leaves no gap. Anything truthy offers it, such as a takeover or a parsed address. The entry is
 * built in either case: `handBackLabel` runs even without a takeover.
 */
const when = (isOffered: unknown, entry: Entry): Entry[] => (isOffered ? [entry] : []);

export function browserOptions(t: TextBundle['t'], needs: BrowserMenuNeeds): Entry[] {
  const { control, commands, mode } = needs;
  const isDriving = control.role === 'driving';
  // The agent that is shown needs no entry to switch to itself: with the choices a, b and c while
  // b is shown, a and c remain.
  const others = needs.choices.filter(({ id }) => id !== needs.agent.id);
  return [
    {
      label: t('mobile.browser.trackpadMode'),
      selected: mode === 'trackpad',
      run() {
        haptics.selection();
        // `mode` is the one from when the list was built, so running the same entry twice asks for
        // the same mode twice instead of switching back.
        needs.onChangeMode(mode === 'trackpad' ? 'direct' : 'trackpad');
      },
    },
    ...when(isDriving && needs.isLive, {
      label: t('mobile.browser.recenterPointer'),
      run: needs.recenterPointer,
    }),
    ...when(needs.hasTab, { label: t('mobile.browser.reload'), run: commands.reload }),
    ...when(control.takeover, {
      label: t(handBackLabel(control)),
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
}

/**
 * Pasting is offered whatever `hasClipboard` says. Copying needs a server that hands over texts.
 */
export const clipboardEntries = (
  t: TextBundle['t'],
  { clipboard, hasClipboard }: Pick<BrowserMenuNeeds, 'clipboard' | 'hasClipboard'>,
): Entry[] => [
  { label: t('mobile.browser.pasteFromPhone'), run: clipboard.paste },
  ...when(hasClipboard, {
    label: t('mobile.browser.copyToPhone'),
    run: clipboard.copy,
  }),
];

/** What a right click can do where it was. */
export function pageEntries(
  t: TextBundle['t'],
  { items, link = '', image = '' }: BrowserViewContextMenu,
  needs: Pick<BrowserMenuNeeds, 'clipboard' | 'hasClipboard' | 'commands' | 'send'>,
): Entry[] {
  const { clipboard, hasClipboard, commands, send } = needs;
  // The record type demands an entry for each item of the contract, so a new item there doesn't
  // compile until it has one here. All are built, but only those that `items` names can be
  // offered.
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
      // Goes out among the live view's inputs, not through the clipboard, so it doesn't depend on
      // `hasClipboard`.
      run: () => send(selectAllInputs()),
    },
  };
  // Opening the link comes first, then the server's items in their own order. With a web address
  // as the link, the items copy-link and copy, and no clipboard, this gives "open link" and "copy
  // link".
  const offered = [
    // A page may name any address, also one that runs a program or reads a file.
    ...when(parseHttpAddress(link), {
      label: t('mobile.browser.menu.openLink'),
      run: () => commands.openTab(link),
    }),
    // A server that gives no texts would leave the user waiting for one.
    ...items
      .filter((item) => hasClipboard || (item !== 'copy' && item !== 'cut'))
      .map((item) => entries[item]),
  ];
  // The list may be empty although `items` wasn't: cut and copy fall away without a clipboard.
  if (offered.length > 0) return offered;
  return [
    { label: t('mobile.browser.previousPage'), run: () => commands.navigate('back') },
    { label: t('mobile.browser.nextPage'), run: () => commands.navigate('forward') },
    { label: t('mobile.browser.reload'), run: commands.reload },
  ];
}
