import { defineMessages } from '#/source-texts/translate';

/** How fingers drive the browser of an agent. */
export const messages = defineMessages('mobile.browser.help', {
  'mobile.browser.help.title': 'Browser help',

  'mobile.browser.help.movingAround': 'Moving around',
  'mobile.browser.help.scroll.title': 'Scroll',
  'mobile.browser.help.scroll.body': 'Move two fingers up or down, side by side.',
  'mobile.browser.help.click.title': 'Click',
  'mobile.browser.help.click.body':
    'Slide one finger until the pointer is where you want it, then tap anywhere.',
  'mobile.browser.help.rightClick.title': 'Right-click',
  'mobile.browser.help.rightClick.body': 'Tap with two fingers, or hold one still.',
  'mobile.browser.help.zoom.title': 'Zoom',
  'mobile.browser.help.zoom.body':
    'Spread two fingers. While you are zoomed in, sliding both moves the view instead of scrolling the page.',
  'mobile.browser.help.pages': 'Pages',
  'mobile.browser.help.navigate.title': 'Go back and forward',
  'mobile.browser.help.navigate.body':
    'Take over, then use the arrows below the page. The address is above it.',
  'mobile.browser.help.tabs.title': 'Tabs',
  'mobile.browser.help.tabs.body':
    'They are above the page. A dot marks a tab that opened while you were looking at another.',
  'mobile.browser.help.typing': 'Typing',
  'mobile.browser.help.type.title': 'Type',
  'mobile.browser.help.type.body': 'Click a field on the page, then open the keyboard.',
  'mobile.browser.help.clipboard.title': 'Copy and paste',
  'mobile.browser.help.clipboard.body':
    'The clipboard button takes text from your phone to the page, and back.',

  'mobile.browser.help.pointer': 'Pointer',
  'mobile.browser.help.trackpad.title': 'Trackpad mode',
  'mobile.browser.help.trackpad.body':
    'Slide one finger anywhere to move the pointer. Turn this off in the options to tap directly on the page.',
  'mobile.browser.help.handingBack': 'Handing back',
  'mobile.browser.help.handBack.title': 'When you are done',
  'mobile.browser.help.handBack.body':
    'If the agent asked for your help, tap “Done” and it continues. Otherwise tap “Hand back”.',
});
