import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'status.computerUse.driverNotStarted': 'Bilgisayar Kullanımı sürücüsü başlamadı. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer':
    'Bilgisayar Kullanımı sürücüsü yanıt veremeden durdu.',
  'status.computerUse.driverNoAnswer': 'Bilgisayar Kullanımı sürücüsü yanıt vermedi. {reason}',
  'status.computerUse.driverStopped': 'Bilgisayar Kullanımı sürücüsü durdu.',
  'status.computerUse.unsupported':
    'Bilgisayar Kullanımı macOS, Windows ve Linux üzerinde kullanılabilir.',
  'status.computerUse.driverMissing': 'Dovik’in bu sürümünde Bilgisayar Kullanımı sürücüsü yok.',
  'status.computerUse.progressActing': 'Bu bilgisayardaki bir uygulama kullanılıyor…',
  'status.computerUse.progressDeciding': 'Uygulamadaki sonraki adıma karar veriliyor…',
};
