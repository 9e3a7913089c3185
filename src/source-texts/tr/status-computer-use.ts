/*
 * Turkish status texts for the driver that operates apps on the computer, covering its start, its
 * failures and its progress. The two progress texts end in an ellipsis because the work is still
 * going on.
 */
import type { Catalog } from '../catalog';

/**
 * `{reason}` comes after a finished sentence, so the value should be a complete sentence itself.
 * If it is left out while other values are passed, `{reason}` stays in the text.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'Bilgisayar kullanımı sürücüsü başlamadı. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Bilgisayar kullanımı sürücüsü yanıt veremeden durdu.',
  'status.computerUse.driverNoAnswer': 'Bilgisayar kullanımı sürücüsü yanıt vermedi. {reason}',
  'status.computerUse.driverStopped': 'Bilgisayar kullanımı sürücüsü durdu.',
  'status.computerUse.unsupported':
    'Bilgisayar kullanımı macOS, Windows ve Linux üzerinde kullanılabilir.',
  'status.computerUse.driverMissing': 'Dovik’in bu sürümünde bilgisayar kullanımı sürücüsü yok.',
  'status.computerUse.progressActing': 'Bu bilgisayardaki bir uygulama kullanılıyor…',
  'status.computerUse.progressDeciding': 'Uygulamadaki sonraki adıma karar veriliyor…',
};
