import { serve } from '@hono/node-server';
import { Hono } from 'hono';

export type PlatformSettings = {
  /** Port of the account service; 0 takes a free one. */
  accountPort: number;
};

export type DevelopmentPlatform = {
  accountOrigin: string;
  close(): Promise<void>;
};

export async function startPlatform(settings: PlatformSettings): Promise<DevelopmentPlatform> {
  const account = new Hono();
  account.get('/health', (context) => context.json({ ok: true }));
  const { origin, close } = await listen(account, settings.accountPort);
  return { accountOrigin: origin, close };
}

function listen(app: Hono, port: number): Promise<{ origin: string; close(): Promise<void> }> {
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port, hostname: '127.0.0.1' }, (address) =>
      resolve({
        origin: `http://127.0.0.1:${address.port}`,
        close: () => new Promise((done) => server.close(() => done())),
      }),
    );
    server.on('error', reject);
  });
}
