import { run, runSteps } from './run.mjs';

// Without anything, both. "links 100 24" and "user 100 8" begin with the seed 100; each file says more.

const WHO = {
  links: ['Connections and messages', 'dev/fault-run/start.ts'],
  user: ['A user in the running app', 'dev/fault-run/start-user.ts'],
};

const [who, ...numbers] = process.argv.slice(2);
const chosen = Object.hasOwn(WHO, who ?? '') ? [WHO[who]] : Object.values(WHO);
if (who !== undefined && chosen.length > 1) {
  throw new Error(`Begin with one of these: ${Object.keys(WHO).join(', ')}.`);
}
await runSteps(chosen.map(([name, file]) => [name, () => run('tsx', [file, ...numbers])]));
