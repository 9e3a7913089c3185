import { defineMessages } from '#/source-texts/translate';

/** The live browser of an agent. */
export const messages = defineMessages('mobile.browser', {
  'mobile.browser.open': 'Open the browser',
  'mobile.browser.liveView': '{title}, live view',
  'mobile.browser.reconnect': 'Reconnect',
  'mobile.browser.status.off': 'This version of the app can’t show browsers.',
  'mobile.browser.status.offline': 'The server is offline.',
  'mobile.browser.status.unsupported': 'This server can’t show its browser.',
  'mobile.browser.status.noTab': '{name} has no open tabs.',
  'mobile.browser.status.connecting': 'Connecting',
  'mobile.browser.status.ended': 'The live view has ended.',
  'mobile.browser.previousPage': 'Previous page',
  'mobile.browser.nextPage': 'Next page',
  'mobile.browser.reload': 'Reload',
  'mobile.browser.address.field': 'Address',
  'mobile.browser.address.placeholder': 'Search or enter an address',
  'mobile.browser.address.clear': 'Clear',

  // Both the name of the list and the button that opens it.
  'mobile.browser.tabs.button': { one: '{count} tab', other: '{count} tabs' },
  'mobile.browser.tabs.new': 'New tab',
  'mobile.browser.tabs.close': 'Close tab',
  'mobile.browser.tabs.closeNamed': 'Close {title}',
  'mobile.browser.tabs.untitled': 'Untitled',
  'mobile.browser.tabs.openedInBackground': 'opened in the background',
  'mobile.browser.share': 'Share',

  'mobile.browser.keyboard.field': 'Type into the page',
  'mobile.browser.keyboard.show': 'Show keyboard',
  'mobile.browser.keyboard.hide': 'Hide keyboard',
  'mobile.browser.clipboard': 'Clipboard',
  'mobile.browser.pasteFromPhone': 'Paste from phone',
  'mobile.browser.copyToPhone': 'Copy to phone',

  'mobile.browser.options': 'Browser options',
  'mobile.browser.trackpadMode': 'Trackpad mode',
  'mobile.browser.recenterPointer': 'Centre pointer',
  'mobile.browser.help': 'Help',

  'mobile.browser.menu.openLink': 'Open link in new tab',
  'mobile.browser.menu.copyLink': 'Copy link',
  'mobile.browser.menu.copyImageAddress': 'Copy image address',
  'mobile.browser.menu.cut': 'Cut',
  'mobile.browser.menu.copy': 'Copy',
  'mobile.browser.menu.paste': 'Paste',
  'mobile.browser.menu.selectAll': 'Select all',

  // One short line each, over the picture.
  'mobile.browser.notice.copied': 'Copied',
  'mobile.browser.notice.copyFailed': 'Could not copy. Try again.',
  'mobile.browser.notice.copyTooLarge': 'That is too long to copy.',
  'mobile.browser.notice.nothingSelected': 'Nothing is selected.',
  'mobile.browser.notice.clipboardEmpty': 'There is no text to paste.',
  'mobile.browser.notice.pasteFailed': 'Could not paste. Try again.',
  'mobile.browser.notice.navigateFailed': 'Could not load the page. Try again.',
  'mobile.browser.notice.openTabFailed': 'Could not open a tab. Try again.',
  'mobile.browser.notice.closeTabFailed': 'Could not close the tab. Try again.',
  'mobile.browser.notice.handBackFailed': 'Could not hand back. Try again.',
});
