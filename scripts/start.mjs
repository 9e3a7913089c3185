/*
 * Starts the development platform, waits for it to print the account service's origin, then starts
 * Expo with that origin in its environment. The two live and die together: when one exits or a
 * signal comes, both are stopped.
 */
import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { EXPO_ENVIRONMENT } from './run.mjs';

const children = [];
function stop(code) {
  for (const child of children) child.kill();
  process.exit(code);
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

/**
 * With the default, the account service gets 8082; an ACCOUNT_PORT from outside wins, as it is
 * spread later.
 */
const appPort = process.env.APP_PORT ?? '8081';
const platform = spawn('tsx', ['dev/start.ts'], {
  stdio: ['ignore', 'pipe', 'inherit'],
  // The same port each time: the address is part of the bundle, and a new one would build it anew.
  env: { ACCOUNT_PORT: String(Number(appPort) + 1), ...process.env },
});
children.push(platform);
platform.on('exit', (code) => stop(code ?? 1));

/**
 * Expo starts once, but the loop keeps printing the platform's output.
 */
let started = false;
for await (const line of createInterface({ input: platform.stdout })) {
  console.log(line);
  const accountOrigin = /^Account service: (\S+)/.exec(line)?.[1];
  if (!accountOrigin || started) continue;
  started = true;
  const app = spawn('expo', ['start', '--web', '--localhost', '--port', appPort], {
    stdio: 'inherit',
    env: {
      ...process.env,
      ...EXPO_ENVIRONMENT,
      EXPO_PUBLIC_ACCOUNT_ORIGIN: accountOrigin,
    },
  });
  children.push(app);
  app.on('exit', (code) => stop(code ?? 1));
}
