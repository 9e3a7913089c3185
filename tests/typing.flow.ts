import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button } from './elements';
import { openChat } from './sign-in';

/** A part of the page as React keeps it. */
type Fiber = {
  tag: number;
  flags: number;
  stateNode: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
};

/** Counts what is drawn within the list of messages, and all that is drawn, as tools for developers do. */
function countDrawing(): void {
  const FUNCTIONS = [0, 11, 14, 15];
  const HAS_WORKED = 1;
  const drawn = { messages: 0, all: 0 };
  const look = (fiber: Fiber, isInList: boolean) => {
    const { stateNode, child, alternate, tag, flags } = fiber;
    const isWithin =
      isInList ||
      (stateNode instanceof Element && stateNode.matches('.legend-list-content-container'));
    if (FUNCTIONS.includes(tag) && flags & HAS_WORKED) {
      drawn.all += 1;
      if (isWithin) drawn.messages += 1;
    }
    // Nothing below has been touched.
    if (child === alternate?.child) return;
    for (let next = child; next; next = next.sibling) look(next, isWithin);
  };
  Object.assign(window, {
    drawn,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      checkDCE: () => {},
      onCommitFiberUnmount: () => {},
      onPostCommitFiberRoot: () => {},
      onCommitFiberRoot: (_id: number, root: { current: Fiber }) => look(root.current, false),
    },
  });
}

async function drawnBy(page: Page, act: () => Promise<unknown>) {
  const read = () =>
    page.evaluate((): { messages: number; all: number } => ({ ...Reflect.get(window, 'drawn') }));
  const before = await read();
  await act();
  const after = await read();
  return { messages: after.messages - before.messages, all: after.all - before.all };
}

test('what the user types draws the composer, and no message', async ({ page, app }) => {
  await page.addInitScript(countDrawing);
  await openChat(page, app);
  const input = page.getByRole('textbox', { name: 'Message to Mira' });
  const latest = page.getByText('P.S. The seagull worked out after all.').last();
  await expect(latest).toBeInViewport({ ratio: 1 });
  await input.pressSequentially('Are ');
  const typing = await drawnBy(page, () => input.pressSequentially('we ready?'));
  expect(typing.messages).toBe(0);
  expect(typing.all).toBeGreaterThan(0);
  const sending = await drawnBy(page, async () => {
    await button(page, 'Send').click();
    await expect(page.getByText('Are we ready?').last()).toBeVisible();
  });
  expect(sending.messages).toBeGreaterThan(0);
});
