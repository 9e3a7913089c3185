import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { build } from 'esbuild';

// Whatever bundles the app runs this first, by way of Metro's configuration.

/** The pages that work out of sight, inside web views. The app takes each along as one file. */
const PAGES = ['diagrams', 'waveforms'];
const FOLDER = 'assets/pages';

async function buildPage(name) {
  const { outputFiles } = await build({
    entryPoints: [`src/hidden-pages/${name}.ts`],
    bundle: true,
    minify: true,
    write: false,
    target: ['chrome100', 'safari16'],
    legalComments: 'none',
    logLevel: 'warning',
  });
  const script = outputFiles[0].text.trim().replaceAll(/<(?=\/script|!--)/gi, '\\x3c');
  const digest = createHash('sha256').update(script).digest('base64');
  // Nothing but this script runs, and it reaches no network.
  const policy = [
    "default-src 'none'",
    `script-src 'sha256-${digest}'`,
    "style-src 'unsafe-inline'",
    'img-src data:',
  ].join('; ');
  const page = [
    '<!doctype html><html><head><meta charset="utf-8">',
    `<meta http-equiv="Content-Security-Policy" content="${policy}">`,
    `</head><body><script>${script}</script></body></html>`,
  ].join('');
  const path = `${FOLDER}/${name}.html`;
  if (existsSync(path) && readFileSync(path, 'utf8') === page) return;
  // In one step: somebody else may be bundling the app.
  const unfinished = `${path}.${process.pid}`;
  writeFileSync(unfinished, page);
  renameSync(unfinished, path);
}

mkdirSync(FOLDER, { recursive: true });
await Promise.all(PAGES.map(buildPage));
