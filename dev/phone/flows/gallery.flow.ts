/*
 * Opens each page of the gallery on both systems and presses the controls found on it, to learn
 * whether one of them brings the app down. Each test has a phone of its own, so the pages can run
 * side by side, and stopping that phone reports what went wrong.
 */
import { readdirSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { describe, expect, test } from 'vitest';
import { phoneBundle } from '../../../scripts/bundle.mjs';
import type { Item } from '../front';
import { Phone } from '../phone';

/**
 * The pages are read from the directory, so a new one is tested without being listed here.
 */
const PAGES = readdirSync('src/gallery/routes')
  .map((file) => file.replace('.tsx', ''))
  .filter((page) => page !== '_layout' && page !== 'index');

/** Long enough for what a press brings about, in an app that does nothing else. */
const SETTLE_MS = 15;

const isControl = ({ role, isDisabled }: Item) =>
  /^(button|checkbox|combobox|link|menuitem|radio|switch|tab)$/.test(role) && !isDisabled;

/** Takes away what a press has opened, and comes back when it has led to another page. */
async function returnTo(phone: Phone, page: string, title: string): Promise<void> {
  // Up to five steps: what covers the page is closed first, and only then is the page opened by
  // its link.
  for (let step = 0; step < 5 && !phone.find(title).some(({ role }) => role === 'header'); step++) {
    if (phone.isCovered) await phone.back();
    else await phone.link(`vosel-bot:///${page}`);
    await wait(300);
  }
}

describe.each(['android', 'ios'] as const)('%s', (system) => {
  test.concurrent.each(PAGES)('%s opens, and each of its controls can be pressed', async (page) => {
    const phone = new Phone(system, { bundle: phoneBundle(system, true) });
    try {
      await phone.see('Gallery');
      await phone.link(`vosel-bot:///${page}`);
      // The header of the gallery's list may still be there while the page opens, so it does not
      // count as the title.
      const { name: title } = await phone.until(`${page} never opened`, () =>
        phone.front.items.find(({ role, name }) => role === 'header' && name !== 'Gallery'),
      );
      // Tags are kept instead of items, because the items are looked up afresh after each press.
      const controls = phone.front.items.filter(isControl).map(({ node }) => node.tag);
      expect(controls.length).toBeGreaterThan(0);
      for (const tag of controls) {
        const control = phone.front.items.find(({ node }) => node.tag === tag);
        // An earlier press may have removed or disabled the control, and 'Back' would leave the
        // page.
        if (!control || !isControl(control) || control.name === 'Back') continue;
        await phone.touch(control.node);
        await wait(SETTLE_MS);
        await returnTo(phone, page, title);
      }
    } finally {
      await phone.stop();
    }
  });
});
