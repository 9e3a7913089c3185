/**
 * Makes a promise that code elsewhere settles: the executor runs at once, so both functions are
 * filled in before `deferred` returns.
 */
export type Deferred<Value> = {
  promise: Promise<Value>;
  resolve(value: Value): void;
  reject(error: Error): void;
};

export function deferred<Value = void>(): Deferred<Value> {
  const settle = {} as Omit<Deferred<Value>, 'promise'>;
  const promise = new Promise<Value>((resolve, reject) => {
    Object.assign(settle, { resolve, reject });
  });
  // Nobody may be waiting when it fails.
  promise.catch(() => {});
  return { promise, ...settle };
}
