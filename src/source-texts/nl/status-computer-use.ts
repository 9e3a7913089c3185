/*
 * Dutch status texts for computer control, covering a driver that fails to start, stops or stays
 * silent, a platform or build without one, and the two progress lines shown during work.
 */
import type { Catalog } from '../catalog';

/**
 * {reason} follows a full stop, so it has to be a complete sentence of its own; an empty reason
 * leaves a trailing space. The two progress texts start with a verb and name no subject, so they
 * read as a description of what is going on at that moment, and their ellipsis marks work that is
 * still running.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted':
    'De driver voor computerbediening is niet gestart. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'De driver voor computerbediening stopte voordat hij kon antwoorden.',
  'status.computerUse.driverNoAnswer': 'De driver voor computerbediening antwoordde niet. {reason}',
  'status.computerUse.driverStopped': 'De driver voor computerbediening is gestopt.',
  'status.computerUse.unsupported': 'Computerbediening is beschikbaar op macOS, Windows en Linux.',
  'status.computerUse.driverMissing':
    'In deze versie van Dovik zit geen driver voor computerbediening.',
  'status.computerUse.progressActing': 'Gebruikt een app op deze computer…',
  'status.computerUse.progressDeciding': 'Bepaalt de volgende stap in de app…',
};
