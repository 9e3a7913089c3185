/*
 * Spanish texts for ZIP and export files that can't be imported.
 */
import type { Catalog } from '../catalog';

/**
 * Both size errors spell out 100 MB and send the user to a different machine.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Elige un archivo ZIP que no esté vacío.',
  'error.import.remoteZipTooLarge':
    'Este archivo ZIP ocupa más de 100 MB. Impórtalo en el equipo donde trabajan los agentes.',
  'error.import.transferRemoteTooLarge':
    'Esta exportación ocupa más de 100 MB. Impórtala en el equipo donde funciona el servidor.',
};
