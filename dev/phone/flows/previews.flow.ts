/*
 * A flow opens a diagram and a web page from the chat with Momo, and checks which links of the
 * page reach the phone. `handedOut` is read before and after the one request that may pass, so it
 * tells which of them got through.
 */
import { expect } from 'vitest';
import { flow } from './flow';

flow('diagrams are drawn, and pages open links only after a touch', async ({ start, platform }) => {
  const phone = await start({ link: platform.pairingLink() });
  const { handedOut } = phone.memory;
  await phone.press('Connect');
  await phone.press(/^Open the chat with Momo/);
  await phone.scrollBackTo('Diagram');
  await phone.press('Diagram');
  // The title, and the page with the drawing.
  await phone.see('Diagram', 2);
  await phone.press('Options');
  await phone.press('Source');
  await phone.see('Source of the diagram');
  await phone.see(/^(flowchart|sequenceDiagram|This is)/);
  await phone.back();

  await phone.press('Web page');
  await phone.see('Web page', 2);
  await phone.askForPage('Web page', 'https://ahoy.example/', { isTouched: false });
  // This request lacks `isTouched: false`, just like the one below that does open. It is the
  // telephone address that holds it back here, not a missing touch.
  await phone.askForPage('Web page', 'tel:112');
  expect(handedOut).toEqual([]);
  await phone.askForPage('Web page', 'https://ahoy.example/');
  await phone.until('The link never opened', () => handedOut.length === 1);
  expect(await phone.goWithPage('Web page', 'about:blank#plan')).toBe(false);
  expect(await phone.goWithPage('Web page', 'https://ahoy.example/')).toBe(true);
});
