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

/** Counts what is drawn within the list of messages, as tools for developers do. */
function countDrawing(): void {
  const FUNCTIONS = [0, 11, 14, 15];
  const HAS_WORKED = 1;
  const drawn = { messages: 0 };
  const look = (fiber: Fiber, isInList: boolean) => {
    const { stateNode, child, alternate, tag, flags } = fiber;
    const isWithin =
      isInList ||
      (stateNode instanceof Element && stateNode.matches('.legend-list-content-container'));
    if (isWithin && FUNCTIONS.includes(tag) && flags & HAS_WORKED) drawn.messages += 1;
    // Nothing below has been touched.
    if (child === alternate?.child) return;
    for (let next = child; next; next = next.sibling) look(next, isWithin);
  };
  // React looks for this hook when it starts, so it must be in place before the app's scripts run.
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

/**
 * Takes the difference, so that whatever was drawn earlier does not count.
 */
async function messagesDrawnBy(page: Page, act: () => Promise<unknown>): Promise<number> {
  const read = () => page.evaluate((): number => Reflect.get(window, 'drawn').messages);
  const before = await read();
  await act();
  return (await read()) - before;
}

test('what the user types draws no message, and what is sent draws some', async ({ page, app }) => {
  // Registered before the first page load, for the hook to be found.
  await page.addInitScript(countDrawing);
  await openChat(page, app);
  const input = page.getByRole('textbox', { name: 'Message Mira' });
  const latest = page.getByText('P.S. The seagull worked out after all.').last();
  await expect(latest).toBeInViewport({ ratio: 1 });
  await input.pressSequentially('Are ');
  // What is out of sight may still be drawn for the first time.
  await expect(async () => {
    // Tried again until 300 milliseconds pass without any drawing; only then can a later draw be
    // put down to typing.
    expect(await messagesDrawnBy(page, () => page.waitForTimeout(300))).toBe(0);
  }).toPass();
  const typing = await messagesDrawnBy(page, () => input.pressSequentially('we ready?'));
  expect(typing).toBe(0);
  const sending = await messagesDrawnBy(page, async () => {
    await button(page, 'Send').click();
    await expect(page.getByText('Are we ready?').last()).toBeVisible();
  });
  // Shows that the counter does notice messages, without which the zero for typing would mean
  // little.
  expect(sending).toBeGreaterThan(0);
});
