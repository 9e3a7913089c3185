/** A mutex: runs each step once all earlier ones are over, whether or not they have failed. */
export type StepQueue = <Result>(step: () => Promise<Result> | Result) => Promise<Result>;

export function createStepQueue(): StepQueue {
  let last = Promise.resolve();
  return (step) => {
    const result = last.then(step);
    // Without the result, which may be a secret that nobody else holds any more.
    last = result.then(
      () => {},
      () => {},
    );
    return result;
  };
}
