/*
 * Runs the client's own modules in a real browser page against a sample host, without the app
 * around them. A Vite server hands out the sources, while the test signs in through the account
 * service and lends the page a function for the bootstrap. Inside the page, a peer connects, sends
 * a message, gathers the pieces of the reply and asks for the stored message. The results travel
 * back to the test, which compares the two.
 */
import { fileURLToPath } from 'node:url';
import { createViteServer } from 'vitest/node';
import type * as PeerPlatform from '#/team-client/peer/device/peer-platform';
import type * as RemoteTeamPeer from '#/team-client/peer/remote-team-peer';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { bootstrap, call, signIn } from '../dev/test-phone';
import { expect, test } from './app';

const CLIENT = '/src/team-client/peer';
/** A bundle would have the settings of its build written into it. */
const PAGE = '<!doctype html><script>var process = { env: {} }</script>';

/** Hands the page the client's own modules, as the app has them before they are bundled. */
async function serveClient() {
  // The "#" alias has to be given here, since no config file is read. Port 0 lets the system
  // choose a free port, so runs side by side do not collide.
  const server = await createViteServer({
    configFile: false,
    appType: 'custom',
    logLevel: 'error',
    resolve: { alias: { '#': fileURLToPath(new URL('../src', import.meta.url)) } },
    server: { host: '127.0.0.1', port: 0, hmr: false },
    // Bundling the packages on first sight would change their addresses under the page.
    optimizeDeps: { noDiscovery: true },
  });
  // Added after Vite's own handlers, this answers what they leave over. Requests for modules get
  // their source, and the plain address gets the page.
  server.middlewares.use((_, response) => {
    response.setHeader('Content-Type', 'text/html').end(PAGE);
  });
  await server.listen();
  // The addresses are known only once the server listens.
  const [url = ''] = server.resolvedUrls?.local ?? [];
  return { url, close: () => server.close() };
}

test('a page connects to a host, sends a message and gets the reply as it is written', async ({
  page,
  app: { platform },
}) => {
  const { accountOrigin } = platform;
  const { hostId } = HOSTS.studio;
  const token = await signIn(accountOrigin, MAIN_EMAIL);
  const { body } = await call(accountOrigin, 'GET', '/v2/remote/hosts/', { token });
  // The list of hosts supplies the public key that the page needs in order to connect.
  const host = body.hosts.find((one: { hostId: string }) => one.hostId === hostId);
  // The function runs in the test's process, so the token stays out of the page. The host id that
  // the page passes is ignored, as the test has just one host.
  await page.exposeFunction('getBootstrap', (_: string, clientPublicKey: string) =>
    bootstrap(accountOrigin, token, hostId, { clientPublicKey }),
  );
  const client = await serveClient();
  await page.goto(client.url);

  const seen = await page.evaluate(
    async ({ modules, hostId, hostPublicKey }) => {
      // The function is sent to the page as text and cannot see the constants of this module, so
      // the paths come in as arguments. The imports at the top are for types and load nothing.
      const { createRemoteTeamPeer }: typeof RemoteTeamPeer = await import(modules.peer);
      const { browserPeerPlatform }: typeof PeerPlatform = await import(modules.platform);
      const pieces: string[] = [];
      let completed = () => {};
      // The promise exists before the message is sent, so a turn that ends before the POST has
      // been answered is not missed. Its executor runs at once and replaces the empty function
      // above.
      const isCompleted = new Promise<void>((resolve) => {
        completed = resolve;
      });
      const peer = createRemoteTeamPeer(
        {
          current: {
            getBootstrap: Reflect.get(window, 'getBootstrap'),
            endSession: async () => {},
            onConnectionUpdate: () => {},
            onTeamEvent: (_, event) => {
              if (event.type === 'conversation-delta') pieces.push(event.delta);
              if (event.type === 'turn-completed') completed();
            },
          },
        },
        { platform: browserPeerPlatform },
      );
      const connected = await peer.execute({ id: 'c', type: 'connect', hostId, hostPublicKey });
      if (!connected.ok) throw new Error(connected.error);
      const support = await peer.request({ method: 'GET', path: '/v1/compatibility', body: {} });
      const path = '/v1/agents/mira/messages';
      const sent = await peer.request({ method: 'POST', path, body: { text: 'Are we ready?' } });
      // Before the turn has completed, the pieces would make up just a part of the reply.
      await isCompleted;
      const latest = await peer.request({
        method: 'GET',
        path: '/v1/agents/mira/conversation-page?limit=1',
        body: {},
      });
      await peer.dispose();
      return { support, sent, reply: pieces.join(''), pieces: pieces.length, latest };
    },
    {
      modules: {
        peer: `${CLIENT}/remote-team-peer.ts`,
        platform: `${CLIENT}/device/peer-platform.ts`,
      },
      hostId,
      hostPublicKey: host.devicePublicKey,
    },
  );
  await client.close();

  expect(seen.support).toMatchObject({ body: { protocol: { minimum: 1, maximum: 9 } } });
  expect(seen.sent).toMatchObject({ status: 200 });
  // More than one piece shows that the reply came while it was written, not whole at the end.
  expect(seen.pieces).toBeGreaterThan(1);
  // The pieces joined in their order must equal the text that the host has stored for its latest
  // message.
  expect(seen.latest).toMatchObject({ body: { messages: [{ text: seen.reply }] } });
});
