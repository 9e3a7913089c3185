/*
 * Starts an app on an HTTP server that also takes WebSockets, and gives its origin and a way to
 * close it.
 */
import type { Server } from 'node:http';
import { serve } from '@hono/node-server';
import type { Hono } from 'hono';
import { WebSocketServer } from 'ws';

export type Listener = { origin: string; close(): Promise<void> };

/** Serves on loopback only; port 0 takes a free one. */
export function listen(app: Hono, port: number): Promise<Listener> {
  const sockets = new WebSocketServer({ noServer: true });
  const options = { fetch: app.fetch, port, hostname: '127.0.0.1', websocket: { server: sockets } };
  return new Promise((resolve, reject) => {
    const server = serve(options, (address) =>
      resolve({
        origin: `http://127.0.0.1:${address.port}`,
        close: () =>
          new Promise((done) => {
            server.close(() => done());
            // close waits for open connections, so they are cut; upgraded sockets don't count
            // among these and are ended by themselves below.
            server.closeAllConnections();
            for (const socket of sockets.clients) socket.terminate();
          }),
      }),
    ) as Server;
    server.on('error', reject);
  });
}
