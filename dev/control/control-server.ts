import { Hono } from 'hono';
import { GUIDE, type GuideLinks, guideText, type Switches } from './guide';

/**
 * `POST /moveHost` with `{"hostId": "…"}` does what `moveHost` does; `GET /` tells about all switches.
 * A test in the same process calls them directly.
 */
export function controlServer(switches: Switches, links: () => GuideLinks): Hono {
  const app = new Hono();
  app.onError((error, context) => context.text(`${error.message}\n`, 400));
  app.get('/', (context) => context.text(guideText(new URL(context.req.url).origin, links())));
  app.post('/:name', async (context) => {
    const name = context.req.param('name');
    if (!isSwitch(name)) return context.notFound();
    const options = JSON.parse((await context.req.text()) || '{}');
    checkOptions(name, options);
    await switches[name](options as never);
    return context.body(null, 204);
  });
  return app;
}

const isSwitch = (name: string): name is keyof Switches => Object.hasOwn(GUIDE, name);

/** A switch that is given less than it needs would seem to have worked. */
function checkOptions(name: keyof Switches, options: Record<string, unknown>): void {
  const { example } = GUIDE[name];
  const isComplete = Object.entries(example).every(
    ([key, value]) => typeof options[key] === typeof value,
  );
  if (!isComplete) throw new Error(`${name} takes, for example, ${JSON.stringify(example)}`);
}
