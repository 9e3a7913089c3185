/*
 * Bundles the app for one phone system, Android by default, then opens the console on it and
 * passes on its exit code.
 */
import { spawnSync } from 'node:child_process';
import { bundleForPhone } from './bundle.mjs';

const [system = 'android'] = process.argv.slice(2);
if (!['android', 'ios'].includes(system)) {
  console.error('Say which phone: npm run phone -- android, or npm run phone -- ios.');
  process.exit(1);
}
console.log('Bundling the app…');
await bundleForPhone(system);
const { status } = spawnSync('tsx', ['dev/phone/console.ts', system], { stdio: 'inherit' });
// The status is null when a signal ended the console or it never started.
process.exit(status ?? 1);
