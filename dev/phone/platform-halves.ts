import { existsSync, readFileSync } from 'node:fs';
import { relative } from 'node:path';
import type { Plugin } from 'vite';

const PREFIX = '\0phone:';

/** What a test gets in place of a module: what the running app itself has made of it. */
export type PhoneModule = (path: string) => Record<string, unknown>;

/**
 * Gives the tests of `src/platform` the phone's half of each facility, where they otherwise get the
 * browser's. It comes out of the app that runs on the headless phone.
 */
export function phoneHalves(): Plugin {
  return {
    name: 'phone-halves',
    enforce: 'pre',
    async resolveId(name, importer, options) {
      const found = await this.resolve(name, importer, { ...options, skipSelf: true });
      const path = found?.id.replace(/\.web(\.tsx?)$/, '$1') ?? '';
      const isHalf = path !== found?.id && /\/src\/platform\/[^/]+$/.test(path);
      return isHalf && existsSync(path) ? `${PREFIX}${path}` : found;
    },
    load(id) {
      if (!id.startsWith(PREFIX)) return null;
      const path = id.slice(PREFIX.length);
      const names = readFileSync(path, 'utf8').matchAll(
        /^export (?:async )?(?:const|function) (\w+)/gm,
      );
      const exports = Array.from(names, ([, name]) => `export const ${name} = half.${name};`);
      const from = JSON.stringify(relative(process.cwd(), path));
      return [`const half = globalThis.phoneModule(${from});`, ...exports].join('\n');
    },
  };
}
