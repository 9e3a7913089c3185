import { defineMessages } from '#/source-texts/translate';

/** Who drives an agent's browser. */
export const messages = defineMessages('mobile.more.browser', {
  'mobile.more.browser.title': '{name}’s browser',
  'mobile.more.browser.live': 'Live',
  'mobile.more.browser.paused': 'Paused',
  'mobile.more.browser.working': 'Working',
  'mobile.more.browser.watching': 'You are only watching.',
  'mobile.more.browser.pointerHint': 'Slide to move the pointer, tap to click.',
  'mobile.more.browser.pause': 'Pause',
  'mobile.more.browser.resume': 'Resume',
  'mobile.more.browser.handBack': 'Hand back',
  'mobile.more.browser.moreTabs': { one: '{count} more tab', other: '{count} more tabs' },
  'mobile.more.browser.switchTo': 'Switch to {name}',
  'mobile.more.browser.takeoverNote': '{name} needs your help. When you have finished, tap “Done”.',
  'mobile.more.browser.otherTabNote': '{name} needs your help in another tab.',
  'mobile.more.browser.showTab': 'Show tab',
  'mobile.more.browser.secretNote': '{name} needs a password or code for {origin}.',

  // Closes a tab, or leaves the agent without the help that it asked for.
  'mobile.more.browser.stop': 'Stop',
  'mobile.more.browser.stopTitle': 'Stop here?',
  'mobile.more.browser.stopBody':
    'The tab will close, and {name} will not be able to continue in it.',
});
