import { useLayoutEffect } from 'react';
import { useText } from '#/i18n/text-bundle';
import type * as phone from './browser-page';
import { watchFocus } from './returning-focus';
import { FONT_FAMILY } from './tokens';

if (typeof document !== 'undefined') {
  const sheet = document.createElement('style');
  sheet.textContent = `
    html { overscroll-behavior: none; font-family: ${FONT_FAMILY}, system-ui, sans-serif; }
    /* The app's own font lacks Cyrillic letters: an alert with a name would be written in two fonts. */
    html:lang(ru) { font-family: system-ui, sans-serif; }
    /* Korean has blanks between its words, and is else broken within them. */
    :where(:lang(ko)) { word-break: keep-all; }
    /* Japanese has none. Finding its phrases takes three times as long, too much for long messages. */
    :where(:lang(ja)):is(h1, h2, [role='heading'], [role='button'], [role='switch']) { word-break: auto-phrase; }
    /* Else a name in Arabic that begins a line turns all of it around, although it is marked as a part of its own. */
    :where([dir='auto']) { unicode-bidi: plaintext; }
    * { scrollbar-width: thin; scrollbar-color: var(--scroll-bar) transparent; }
    :where(:focus-visible) { outline: 2px solid var(--focus-ring); outline-offset: 2px; border-radius: 8px; }
    [data-pressed] :focus-visible:not(input, textarea) { outline: none; }
    /* Each row of a long list else cuts off what stands out of it, such as the ring around a message. */
    .legend-list-content-container * > :has(:focus-visible) { contain: layout style !important; }
    :where(input, textarea):where(:focus-visible) { outline-offset: -1px; }
    :where(textarea) { field-sizing: content; }
    :where([role='button'], [role='tab'], [role='switch']) { user-select: none; }
  `;
  document.head.append(sheet);
  watchFocus();

  // A browser takes a long press for no press at all, and would frame what gets the focus afterwards.
  const { dataset } = document.documentElement;
  document.addEventListener('pointerdown', () => Object.assign(dataset, { pressed: '' }), true);
  document.addEventListener('keydown', () => delete dataset.pressed, true);

  // The browser leaves a control alone that is in view by a hair.
  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof Element && target.matches(':focus-visible:not(input, textarea)')) {
      target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    }
  });
  dropStrayClicks();
}

/**
 * The second click of a double one may meet what the first has brought into its place, such as a row of the next
 * page, which nobody has chosen, or a button that has become another one: "Cancel" in place of "Download". Nor
 * does it undo what the first has switched. Twice "Back" takes the user two pages back.
 */
function dropStrayClicks(): void {
  // The buttons of several rows may be called the same, and that of an alert like the one that has asked.
  const nameOf = (control: Element | null) =>
    [
      control?.ariaLabel ?? control?.textContent,
      control?.ariaDescription,
      control?.closest('dialog')?.tagName,
    ].join();
  let last: { control: Element | null; name: string } | null = null;
  const drop = (event: MouseEvent) => {
    const { target, detail } = event;
    const control =
      target instanceof Element ? target.closest('[role], [tabindex], input, a') : null;
    const name = nameOf(control);
    const switchesBack = control === last?.control && control?.role === 'switch';
    if (detail > 1 && last && (name !== last.name || switchesBack)) {
      event.stopImmediatePropagation();
      event.preventDefault();
      if (control !== last.control) return;
    }
    last = { control, name };
  };
  document.addEventListener('click', drop, true);
}

/**
 * Brings the theme to what the browser draws itself: the page behind the app, focus and scroll bars.
 * The page also names its language, by which screen readers choose their voice.
 */
export const useBrowserPage: typeof phone.useBrowserPage = (colors) => {
  const { locale } = useText();
  useLayoutEffect(() => {
    document.documentElement.lang = locale;
  }, [locale]);
  useLayoutEffect(() => {
    const { style } = document.documentElement;
    style.backgroundColor = colors.canvas;
    style.setProperty('--focus-ring', colors.accentText);
    style.setProperty('--scroll-bar', colors.border);
  }, [colors]);
};
