/*
 * English texts for failures of the Computer Use driver and for progress while it works in an app.
 * Where a `{reason}` is given, it follows a finished sentence.
 */
import { defineMessages } from '../translate';

/**
 * `driverStopped` and `driverStoppedBeforeAnswer` begin with the same words, so only the ending
 * tells them apart.
 */
export const messages = defineMessages('status.computerUse', {
  'status.computerUse.driverNotStarted': 'The Computer Use driver did not start. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'The Computer Use driver stopped before it could answer.',
  'status.computerUse.driverNoAnswer': 'The Computer Use driver did not answer. {reason}',
  'status.computerUse.driverStopped': 'The Computer Use driver stopped.',
  'status.computerUse.unsupported': 'Computer Use is available on macOS, Windows and Linux.',
  'status.computerUse.driverMissing': 'This build of Dovik carries no Computer Use driver.',
  'status.computerUse.progressActing': 'Using an app on this computer…',
  'status.computerUse.progressDeciding': 'Deciding the next step in the app…',
});
