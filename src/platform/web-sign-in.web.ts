/*
 * Opens the sign-in page in a popup and waits for it to post an object with a returnLink. That
 * message and the closing of the popup end in the same function, which stops the timer and the
 * listener before it gives the result.
 */
import type { WebSignIn } from './web-sign-in';

const LOOK_MS = 500;

const linkIn = (data: unknown): string | null =>
  typeof data === 'object' && data !== null && 'returnLink' in data
    ? String(data.returnLink)
    : null;

/** No browser can follow a link of the app: the page hands it to the one that has opened it. */
export const webSignIn: WebSignIn = {
  isSureToReturn: false,
  async open(address, returnLink) {
    const page = window.open(address, '_blank', 'popup,width=500,height=650');
    if (!page) throw new Error('The browser opened no page.');
    return new Promise((resolve) => {
      const end = (link: string | null) => {
        clearInterval(timer);
        window.removeEventListener('message', listen);
        page.close();
        resolve(link);
      };
      const listen = ({ source, origin, data }: MessageEvent) => {
        // The message must come from this very popup while it is at the origin of the address.
        // Others are ignored, and the wait goes on.
        const link = source === page && origin === new URL(address).origin ? linkIn(data) : null;
        if (link?.startsWith(returnLink)) end(link);
      };
      // A closed popup sends no message of its own, so its state is looked at twice a second.
      const timer = setInterval(() => page.closed && end(null), LOOK_MS);
      window.addEventListener('message', listen);
    });
  },
};
