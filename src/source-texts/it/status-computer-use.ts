/*
 * Provides the Italian texts on computer use, covering both failures of its driver and the
 * progress lines shown while it works. The table is constant, and two of the failure texts leave
 * room for a reason given from outside.
 */
import type { Catalog } from '../catalog';

/**
 * `{reason}` follows a full stop in `driverNotStarted` and `driverNoAnswer`, so its value has to
 * read as a sentence of its own, with a capital and its own final stop. An empty value would leave
 * a trailing space. `driverStoppedBeforeAnswer` is for a driver that quit while an answer was due,
 * `driverNoAnswer` for one that stayed silent, and `driverStopped` says nothing about a pending
 * answer. The two progress texts end in … because the work they describe is still going on.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted':
    'Il driver per l’uso del computer non si è avviato. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Il driver per l’uso del computer si è interrotto prima di rispondere.',
  'status.computerUse.driverNoAnswer': 'Il driver per l’uso del computer non ha risposto. {reason}',
  'status.computerUse.driverStopped': 'Il driver per l’uso del computer si è interrotto.',
  'status.computerUse.unsupported': 'L’uso del computer è disponibile su macOS, Windows e Linux.',
  'status.computerUse.driverMissing':
    'Questa versione di Dovik non include il driver per l’uso del computer.',
  'status.computerUse.progressActing': 'Uso di un’app su questo computer…',
  'status.computerUse.progressDeciding': 'Scelta del prossimo passaggio nell’app…',
};
