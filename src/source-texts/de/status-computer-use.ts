/*
 * Gives the German status lines for computer use, from a driver that is absent or has died to the
 * progress of a running step. The driver texts separate failures by the moment they occur: before
 * the start, before an answer, without an answer, or at a later stop. The two progress lines
 * describe work still going on and end in an ellipsis, unlike the finished states.
 */
import type { Catalog } from '../catalog';

/**
 * In driverNotStarted and driverNoAnswer, {reason} follows a full stop, so its value has to be a
 * sentence of its own, with a capital letter and closing punctuation. An empty reason leaves only
 * a trailing space. Two entries explain why there is no driver at all: unsupported concerns the
 * operating system, while driverMissing concerns this edition of Dovik, so swapping them would
 * send the user after the wrong cause. The progress lines leave out the subject and start with the
 * verb, which lets them stand alone as a short activity label.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted':
    'Der Treiber für die Computersteuerung ist nicht gestartet. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Der Treiber für die Computersteuerung wurde beendet, bevor er antworten konnte.',
  'status.computerUse.driverNoAnswer':
    'Der Treiber für die Computersteuerung hat nicht geantwortet. {reason}',
  'status.computerUse.driverStopped': 'Der Treiber für die Computersteuerung wurde beendet.',
  'status.computerUse.unsupported': 'Die Computersteuerung gibt es für macOS, Windows und Linux.',
  'status.computerUse.driverMissing':
    'Diese Ausgabe von Dovik enthält keinen Treiber für die Computersteuerung.',
  'status.computerUse.progressActing': 'Nutzt eine App auf diesem Computer…',
  'status.computerUse.progressDeciding': 'Überlegt den nächsten Schritt in der App…',
};
