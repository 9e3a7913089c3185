/** What was asked for, if it is still there. */
export function existing<Value>(value: Value | null | undefined, message: string): Value {
  if (value === null || value === undefined) throw new Refusal(404, message);
  return value;
}

/** An answer with an error status; the phone reads the message. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}
