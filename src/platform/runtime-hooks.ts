export type UncaughtErrorListener = (error: unknown, isFatal: boolean) => void;

type ErrorHandlers = {
  getGlobalHandler(): UncaughtErrorListener | undefined;
  setGlobalHandler(handler: UncaughtErrorListener): void;
};

/** Tells of errors that nobody has caught, before the app ends of a fatal one. */
export function onUncaughtError(listener: UncaughtErrorListener): void {
  const { ErrorUtils: handlers } = globalThis as { ErrorUtils?: ErrorHandlers };
  const previous = handlers?.getGlobalHandler();
  handlers?.setGlobalHandler((error, isFatal) => {
    try {
      listener(error, isFatal === true);
    } finally {
      previous?.(error, isFatal);
    }
  });
}
