import { Hono } from 'hono';

/** Each switch takes one object of options. A test in the same process calls them directly. */
export type Switches = Record<string, (options: never) => void>;

/** `POST /moveHost` with `{"hostId": "…"}` does what `moveHost` does; `GET /` lists the switches. */
export function controlServer(switches: Switches): Hono {
  const app = new Hono();
  app.onError((error, context) => context.text(`${error.message}\n`, 400));
  app.get('/', (context) => context.text(`${Object.keys(switches).join('\n')}\n`));
  app.post('/:name', async (context) => {
    const name = context.req.param('name');
    const turn = Object.hasOwn(switches, name) ? switches[name] : undefined;
    if (!turn) return context.notFound();
    const body = await context.req.text();
    turn(JSON.parse(body || '{}') as never);
    return context.body(null, 204);
  });
  return app;
}
