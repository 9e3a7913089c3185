/*
 * Portuguese texts for the computer-use driver, covering both its failures to start, answer or
 * keep running and the progress lines shown while it works.
 */
import type { Catalog } from '../catalog';

/**
 * {reason} follows a full stop, so its value has to read as a sentence of its own. The progress
 * texts end in an ellipsis because the work is still going on.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'O driver de uso do computador não iniciou. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'O driver de uso do computador parou antes de responder.',
  'status.computerUse.driverNoAnswer': 'O driver de uso do computador não respondeu. {reason}',
  'status.computerUse.driverStopped': 'O driver de uso do computador parou.',
  'status.computerUse.unsupported':
    'O uso do computador está disponível no macOS, Windows e Linux.',
  'status.computerUse.driverMissing':
    'Esta versão do Dovik não inclui um driver de uso do computador.',
  'status.computerUse.progressActing': 'Usando um aplicativo neste computador…',
  'status.computerUse.progressDeciding': 'Decidindo a próxima etapa no aplicativo…',
};
