/*
 * Starts the platform on ports taken from the environment, prints where to reach it and how to
 * sign in, and closes it on a signal to stop.
 */
import { startPlatform } from './platform';
import { MAIN_EMAIL } from './sample/accounts';

/**
 * An unset variable gives 0, which takes a free port.
 */
const port = (name: string) => Number(process.env[name] ?? 0);

const platform = await startPlatform({
  accountPort: port('ACCOUNT_PORT'),
  signalPort: port('SIGNAL_PORT'),
  secondSignalPort: port('SECOND_SIGNAL_PORT'),
  controlPort: port('CONTROL_PORT'),
  onMail: ({ to, text }) => console.log(`Mail to ${to}: ${text}`),
}).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(
    `Port ${error.port} is in use. Choose others, for example: APP_PORT=8090 npm start`,
  );
  process.exit(1);
});

console.log(`Account service: ${platform.accountOrigin}`);
console.log(`Switches to try things: ${platform.controlOrigin}`);
console.log(`Sign in as ${MAIN_EMAIL}; the code appears here.`);
console.log(`Or sign in once with this pairing link: ${platform.pairingLink()}`);

for (const signal of ['SIGINT', 'SIGTERM']) {
  // `once` removes the handler as it runs, so the same signal sent again while the platform is
  // closing ends the process at once.
  process.once(signal, async () => {
    await platform.close();
    process.exit();
  });
}
