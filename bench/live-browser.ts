/*
 * Compares how many pictures a second the app shows of an agent's browser with what a bare canvas
 * manages for the same tab. The bare page is served here and gets its frames from a view stream of
 * its own over a WebSocket. Both pages carry the same counters, read before and after a fixed
 * wait, and they take turns so that only one is measured at a time. Here the compared values are
 * rates, so a higher ratio is better.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from '@playwright/test';
import { WebSocketServer } from 'ws';
import { Browser } from '../dev/host/browser/browser';
import type { BrowserTab } from '../dev/host/browser/tab';
import { ViewStream } from '../dev/host/browser/view-stream';
import { HOSTS } from '../dev/sample/hosts';
import { sendToApp } from '../tests/elements';
import { comparedInTurns, type Measure } from './measure';
import { inSignedInApp } from './signed-in-app';

const { hostId } = HOSTS.studio;
/** Something always moves there. */
const tabId = 'tab-camera';
const ROUNDS = 3;
const SETTLING_MS = 1500;
const MEASURED_MS = 4000;

type Counted = typeof globalThis & { pictures: number; redraws: number };

/** Counts the pictures that a page draws, and how often React draws anything anew. */
function countDrawing(): void {
  // Has to run before the page's own scripts, as React looks for its hook while it loads. It runs
  // inside the page and so can use nothing from this module except types.
  const counted = globalThis as Counted;
  counted.pictures = 0;
  counted.redraws = 0;
  const { drawImage } = CanvasRenderingContext2D.prototype;
  CanvasRenderingContext2D.prototype.drawImage = function (...options: unknown[]) {
    counted.pictures += 1;
    // Passes on to the real method with the same context, so that the picture is still drawn.
    Reflect.apply(drawImage, this, options);
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      // React calls this after each commit, however many components it changed.
      onCommitFiberRoot() {
        counted.redraws += 1;
      },
    },
  });
}

/**
 * A frame has 12 bytes in front of its JPEG, with the sequence number as a big-endian integer at
 * byte 4. The page sends that number back only after drawing, so an acknowledgement stands for a
 * picture that was shown.
 */
const BARE_CANVAS = `<!doctype html><canvas width="1280" height="800"></canvas><script>
  const context = document.querySelector('canvas').getContext('2d');
  const stream = new WebSocket('ws://' + location.host);
  stream.binaryType = 'arraybuffer';
  stream.onmessage = async ({ data }) => {
    const { image, sequence } = { image: data.slice(12), sequence: new DataView(data).getUint32(4) };
    const picture = await createImageBitmap(new Blob([image], { type: 'image/jpeg' }));
    context.drawImage(picture, 0, 0);
    picture.close();
    stream.send(sequence);
  };
</script>`;

/** Shows the pictures of a tab, without anything of the app in between. */
async function serveBareCanvas(tab: BrowserTab) {
  const server = createServer((_, response) => {
    response.setHeader('Content-Type', 'text/html');
    response.end(BARE_CANVAS);
  });
  new WebSocketServer({ server }).on('connection', (socket) => {
    // The viewport has the size of the canvas in the page, 1280 by 800.
    const view = new ViewStream(tab, new URL('http://host/view?frameAck=1&viewport=1280x800'), {
      sendFrame: async (frame) => {
        socket.send(frame);
        return true;
      },
      sendMessage() {},
      findFile: () => null,
      end: (reason) => socket.close(1011, reason),
    });
    // The page sends a bare number, while the stream takes JSON: 7 becomes an acknowledgement with
    // sequence 7.
    socket.on('message', (sequence) =>
      view.receive(JSON.stringify({ type: 'ack', sequence: Number(sequence) })),
    );
    socket.on('close', () => view.close());
  });
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

async function drawnIn(page: Page): Promise<{ rate: number; redraws: number }> {
  await page.waitForTimeout(SETTLING_MS);
  const read = () =>
    page.evaluate(() => {
      const { pictures, redraws } = globalThis as Counted;
      return { pictures, redraws, time: performance.now() };
    });
  const before = await read();
  await page.waitForTimeout(MEASURED_MS);
  const after = await read();
  // Uses the page's own clock, as the wait may last longer than asked: 120 pictures in 4.1 seconds
  // are 29.3 a second, not 30.
  const seconds = (after.time - before.time) / 1000;
  return {
    rate: (after.pictures - before.pictures) / seconds,
    redraws: after.redraws - before.redraws,
  };
}

const measure = () =>
  inSignedInApp(
    () => {},
    async (page, url, platform) => {
      const tab = platform.hosts.get(hostId)?.state.of(Browser).tab(tabId);
      if (!tab) throw new Error('The host is not running.');
      const bare = await page.context().newPage();
      // Comes before either page is opened, because an init script only takes effect with the next
      // navigation.
      for (const each of [page, bare]) await each.addInitScript(countDrawing);
      await page.goto(`${url}/browser/mira?serverId=${hostId}&tabId=${tabId}`);
      const bareUrl = await serveBareCanvas(tab);
      let redraws = 0;

      const { reference, time, ratio } = await comparedInTurns(
        ROUNDS,
        async () => {
          // The app is told that it is in the background while the bare canvas has its turn.
          await sendToApp(page, 'appstate', 'background');
          await bare.goto(bareUrl);
          const { rate } = await drawnIn(bare);
          // Leaving the page closes its socket and with it the view, so the bare stream does not
          // run on during the app's turn.
          await bare.goto('about:blank');
          return rate;
        },
        async () => {
          await sendToApp(page, 'appstate', 'active');
          const drawn = await drawnIn(page);
          // Keeps the highest count of a single round, not the sum.
          redraws = Math.max(redraws, drawn.redraws);
          return drawn.rate;
        },
      );
      return `${ratio.toFixed(2)} × a bare canvas (${time.toFixed(0)} and ${reference.toFixed(0)} pictures a second), with ${redraws} redraws of the app`;
    },
  );

export const liveBrowserMeasures: Measure[] = [
  { name: 'live picture of an agent’s browser', run: measure },
];
