import { fork } from 'node:child_process';
import { NO_COMPILER } from './phone-work';

/** What a file here sends once it has run on an engine that interprets it, as a phone's does. */
export async function interpreted<Result>(file: string, ...args: string[]): Promise<Result> {
  const worker = fork(new URL(file, import.meta.url), args, {
    execArgv: [...process.execArgv, ...NO_COMPILER],
  });
  return new Promise((resolve, reject) => {
    worker.on('message', (result) => resolve(result as Result));
    worker.on('exit', () => reject(new Error('The engine has ended.')));
  });
}
