/*
 * Serves the catalogue of agents and skills, with shared templates and pictures, to anyone without
 * a login. Lists go through `found`, which searches, sorts and cuts out a page; single things go
 * through `existing`, which turns a failed lookup into a 404. The catalogue is fixed, while
 * templates are read from `registry` at each request.
 */
import { readFileSync } from 'node:fs';
import { type Context, Hono } from 'hono';
import type { MarketplaceAgentDetail } from '#/contracts/marketplace/marketplace-agents';
import type { MarketplaceSkillDetail } from '#/contracts/marketplace/marketplace-skills';
import { MOBILE_PLUGINS } from '#/features/providers/model/mobile-plugins';
import { SAMPLE_FILES, sampleFile } from '../host/sample/files';
import { CATALOG, catalogEntry } from '../sample/marketplace/catalog';
import type { AccountService } from './account-service';
import { Refusal } from './refusal';

type Entry = MarketplaceAgentDetail | MarketplaceSkillDetail;

/**
 * The texts a search looks through; an entry without `title` is found by the other three.
 */
const textsOf = (entry: Entry) => [
  entry.name,
  entry.description,
  entry.creatorName,
  'title' in entry ? entry.title : '',
];

/** The most installed first, as many as are asked for. */
function found<Kind extends Entry>(entries: readonly Kind[], { req }: Context) {
  const { query = '', category, featured, cursor = '0', limit = '20' } = req.query();
  const wanted = query.toLowerCase();
  // Without a search, entries that nobody installed are left out; a search finds them, too.
  // `filter` makes a new array, so sorting leaves the order in `CATALOG` alone.
  const matching = entries
    .filter(
      (entry) =>
        (wanted
          ? textsOf(entry).some((text) => text.toLowerCase().includes(wanted))
          : entry.installs) &&
        (!category || entry.category === category) &&
        (!featured || entry.featured),
    )
    .sort((one, other) => other.installs - one.installs);
  // The cursor is an offset sent as text, hence `Number`: adding '20' and '20' would give '2020'.
  // With 45 matches, cursor 20 and limit 20 end at 40, which is the next cursor; from there the
  // end is 60, five entries are left and the cursor is null.
  const end = Number(cursor) + Number(limit);
  return {
    page: matching.slice(Number(cursor), end),
    nextCursor: end < matching.length ? String(end) : null,
  };
}

/**
 * Only undefined counts as missing; the value is passed on unchanged, so a lookup can be wrapped
 * in place.
 */
function existing<Value>(value: Value | undefined): Value {
  if (value === undefined) throw new Refusal(404, 'not_found', 'This is no longer there.');
  return value;
}

/** What creators offer, and the pictures of it. */
export function marketplaceRoutes({ registry }: AccountService): Hono {
  const { agents, skills } = CATALOG;
  const routes = new Hono();

  routes.get('/v1/marketplace/agents/', (context) => {
    const { page, nextCursor } = found(agents, context);
    return context.json({ agents: page, nextCursor });
  });
  routes.get('/v1/skills/', (context) => {
    const { page, nextCursor } = found(skills, context);
    return context.json({ skills: page, nextCursor });
  });

  routes.get('/v1/skills/slug/:slug', ({ req, json }) =>
    json(existing(skills.find(({ slug }) => slug === req.param('slug')))),
  );
  // Agents and skills get the same two routes, one for the entry and one for a version of it.
  for (const [path, entries] of [
    ['/v1/marketplace/agents/:id', agents],
    ['/v1/skills/:id', skills],
  ] as const) {
    routes.get(path, ({ req, json }) =>
      json(existing(catalogEntry<Entry>(entries, req.param('id')))),
    );
    routes.get(`${path}/versions/:versionId`, ({ req, json }) => {
      const { id = '', versionId } = req.param();
      return json(existing(catalogEntry<Entry>(entries, id, versionId)));
    });
  }
  // The same answer as the agent's own route gives.
  routes.get('/v1/marketplace/agents/:id/listing', ({ req, json }) =>
    json(existing(catalogEntry(agents, req.param('id')))),
  );

  routes.get('/v1/agent-templates/:id', ({ req, json }) =>
    json(existing(registry.sharedTemplates.find(({ id }) => id === req.param('id')))),
  );

  routes.get('/v1/marketplace/pictures/:name', (context) => {
    // The name has to be in `SAMPLE_FILES` before a path is made from it, so no other file can be
    // asked for.
    const name = existing(SAMPLE_FILES.find((file) => file === context.req.param('name')));
    const { path, mimeType } = sampleFile(name);
    return context.body(new Uint8Array(readFileSync(path)), 200, { 'Content-Type': mimeType });
  });
  routes.get('/plugins/icon/:slug', (context) => {
    const { slug } = context.req.param();
    // The slug only finds the plugin. The picture is drawn from the first letter of its listed
    // name: 'Notes' would show an N.
    const { name } = existing(MOBILE_PLUGINS.find((plugin) => plugin.slug === slug));
    return context.body(appIcon(name), 200, { 'Content-Type': 'image/svg+xml' });
  });

  return routes;
}

/** The makers' own icons are not at hand. */
const appIcon = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" fill="#27415e"/><text x="48" y="66" text-anchor="middle" font-family="sans-serif" font-size="52" fill="#fff">${name.charAt(0)}</text></svg>`;
