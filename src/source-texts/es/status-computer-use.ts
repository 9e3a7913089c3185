/*
 * Spanish status lines about computer use: driver start, stop and silence, platform support, and
 * the progress shown while an agent works in an application.
 */
import type { Catalog } from '../catalog';

/**
 * Entries with {reason} end their own sentence first, so the reason has to read as a separate
 * sentence after the full stop. The two progress texts end in an ellipsis because they describe
 * work still going on, while the others report a settled state.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'El controlador de uso del equipo no se inició. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'El controlador de uso del equipo se detuvo antes de poder responder.',
  'status.computerUse.driverNoAnswer': 'El controlador de uso del equipo no respondió. {reason}',
  'status.computerUse.driverStopped': 'El controlador de uso del equipo se detuvo.',
  'status.computerUse.unsupported': 'El uso del equipo está disponible en macOS, Windows y Linux.',
  'status.computerUse.driverMissing':
    'Esta versión de Dovik no incluye un controlador de uso del equipo.',
  'status.computerUse.progressActing': 'Usando una aplicación de este equipo…',
  'status.computerUse.progressDeciding': 'Decidiendo el siguiente paso en la aplicación…',
};
