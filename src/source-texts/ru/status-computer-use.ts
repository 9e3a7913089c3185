/*
 * Supplies the Russian text for the state of the computer-use driver: failures to start or answer,
 * an unsupported system or a build without the driver, and progress while it works in an
 * application.
 */
import type { Catalog } from '../catalog';

/**
 * {reason} comes after a full stop, so its value has to be a complete sentence with its own
 * capital and closing stop. Two keys describe a driver that stopped: driverStoppedBeforeAnswer
 * fits when a reply was still due, driverStopped when nothing more is known. The progress entries
 * end in an ellipsis because the work is still going on.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'Драйвер управления компьютером не запустился. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Драйвер управления компьютером остановился, не успев ответить.',
  'status.computerUse.driverNoAnswer': 'Драйвер управления компьютером не ответил. {reason}',
  'status.computerUse.driverStopped': 'Драйвер управления компьютером остановился.',
  'status.computerUse.unsupported': 'Управление компьютером доступно в macOS, Windows и Linux.',
  'status.computerUse.driverMissing': 'В этой сборке Dovik нет драйвера управления компьютером.',
  'status.computerUse.progressActing': 'Работает с приложением на этом компьютере…',
  'status.computerUse.progressDeciding': 'Выбирает следующий шаг в приложении…',
};
