/*
 * Wraps the sending and closing of WebRTC in the page, so that a test can later ask what went out.
 */
import type { Page } from '@playwright/test';

export type Traffic = { kinds: string[]; ended: number };

/** Notes which messages the app sends to hosts, and how many connections it has given up. */
export async function watchTraffic(page: Page): Promise<() => Promise<Traffic>> {
  // Has to be set up before the page loads; each load starts the counts from zero.
  await page.addInitScript(() => {
    const kinds = new Set<string>();
    let ended = 0;
    const { send } = RTCDataChannel.prototype;
    const { close } = RTCPeerConnection.prototype;
    RTCDataChannel.prototype.send = function (this: RTCDataChannel, data: never) {
      // Text is taken to be JSON with a type; anything else counts as bytes.
      kinds.add(typeof data === 'string' ? JSON.parse(data).type : 'bytes');
      send.call(this, data);
    };
    RTCPeerConnection.prototype.close = function (this: RTCPeerConnection) {
      ended += 1;
      close.call(this);
    };
    Reflect.set(window, 'traffic', () => ({ kinds: [...kinds], ended }));
  });
  return () => page.evaluate(() => Reflect.get(window, 'traffic')());
}
