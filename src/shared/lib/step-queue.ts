/** Runs each step once all earlier ones are over, whether or not they have failed. */
export type StepQueue = <Result>(step: () => Promise<Result> | Result) => Promise<Result>;

export function createStepQueue(): StepQueue {
  let last: Promise<unknown> = Promise.resolve();
  return (step) => {
    const result = last.then(step);
    last = result.catch(() => {});
    return result;
  };
}
