import { EXPO_ENVIRONMENT, run } from './run.mjs';

/**
 * Stands in the bundle that the browser flows use where the account service's origin belongs: each
 * flow has its own development platform, and the server that hands out the bundle fills in its origin.
 */
export const FLOW_ACCOUNT_ORIGIN = 'https://account.flow.invalid';

/** Bundles the app for one platform into a folder. A quiet run only tells what goes wrong. */
export function bundle(platform, folder, environment = {}, { quiet = false } = {}) {
  return run(
    'expo',
    ['export', '--platform', platform, '--output-dir', folder],
    { ...EXPO_ENVIRONMENT, CI: '1', ...environment },
    quiet ? 'ignore' : 'inherit',
  );
}

/** Where the headless phone finds what it runs. */
export const phoneBundle = (system, isGallery = false) =>
  `${process.env.PHONE_BUNDLES ?? 'dist/phone'}/${system}${isGallery ? '-gallery' : ''}`;

/** Bundles the app, or the gallery, as plain code for the headless phone. */
export function bundleForPhone(system, { isGallery = false, quiet = true } = {}) {
  return run(
    'expo',
    [
      'export',
      ...['--platform', system, '--output-dir', phoneBundle(system, isGallery)],
      ...['--no-bytecode', '--no-minify'],
    ],
    {
      ...EXPO_ENVIRONMENT,
      CI: '1',
      EXPO_PUBLIC_ACCOUNT_ORIGIN: FLOW_ACCOUNT_ORIGIN,
      EXPO_OVERRIDE_METRO_CONFIG: 'dev/phone/metro.config.cjs',
      ...(isGallery && { GALLERY: '1' }),
    },
    quiet ? 'ignore' : 'inherit',
  );
}
