/*
 * Polish status texts for computer control: driver failures, systems where it is available, and
 * short progress lines while it is at work.
 */
import type { Catalog } from '../catalog';

/**
 * {reason} comes after a finished sentence and a space, so it has to be a whole sentence itself.
 * The two texts that use it still end in that space if the reason is empty. The progress texts
 * have a third-person verb and no subject, and end in an ellipsis because the work is still going
 * on.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted':
    'Sterownik Sterowania komputerem się nie uruchomił. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Sterownik Sterowania komputerem zatrzymał się, zanim zdążył odpowiedzieć.',
  'status.computerUse.driverNoAnswer': 'Sterownik Sterowania komputerem nie odpowiedział. {reason}',
  'status.computerUse.driverStopped': 'Sterownik Sterowania komputerem się zatrzymał.',
  'status.computerUse.unsupported':
    'Sterowanie komputerem jest dostępne w systemach macOS, Windows i Linux.',
  'status.computerUse.driverMissing':
    'Ta wersja Dovik nie zawiera sterownika Sterowania komputerem.',
  'status.computerUse.progressActing': 'Korzysta z aplikacji na tym komputerze…',
  'status.computerUse.progressDeciding': 'Wybiera następny krok w aplikacji…',
};
