import { registerHooks } from 'node:module';

/** Loads modules of the app that need a phone: what a browser has stands in for it. */
export async function asInBrowser<Modules>(load: () => Promise<Modules>): Promise<Modules> {
  const hooks = registerHooks({
    resolve(specifier, context, next) {
      if (specifier === 'react-native') return next('react-native-web', context);
      if (specifier.startsWith('#/') || specifier.startsWith('.')) {
        try {
          return next(`${specifier}.web`, context);
        } catch {
          // Most files have no such half.
        }
      }
      return next(specifier, context);
    },
  });
  try {
    return await load();
  } finally {
    hooks.deregister();
  }
}
