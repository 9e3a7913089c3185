import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';

/** Expo's commands work without a network, and leave the project's settings alone. */
export const EXPO_ENVIRONMENT = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};

/** A flow waits for a third of its time, and then another one can use its processor. */
export const FLOWS_AT_A_TIME = Math.ceil(availableParallelism() * 1.5);

const PLAIN_OUTPUT = process.stdout.isTTY ? {} : { NO_COLOR: '1' };

const running = new Set();
// Whatever still runs beside a step that fails ends with it.
process.on('exit', () => {
  for (const child of running) child.kill();
});

/** Runs one command to its end and shows its output; rejects when it fails. */
export function run(command, args, environment = {}, output = 'inherit') {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      stdio: ['ignore', output, 'inherit'],
      env: { ...process.env, ...PLAIN_OUTPUT, ...environment },
    });
    running.add(child);
    child.on('error', reject);
    child.on('exit', (code) => {
      running.delete(child);
      if (code === 0) resolve();
      else reject(new Error(`${command} ${args.join(' ')} failed (${code}).`));
    });
  });
}

/** Runs the steps of a script one after another and ends the process non-zero on the first failure. */
export async function runSteps(steps) {
  for (const [name, step] of steps) {
    const startedAt = Date.now();
    console.log(`\n── ${name}`);
    try {
      await step();
    } catch (error) {
      console.error(`\n${name}: ${error.message}`);
      process.exit(1);
    }
    console.log(`── ${name}: ${((Date.now() - startedAt) / 1000).toFixed(1)} s`);
  }
}
