/*
 * Holds the Turkish wording for general kinds of failure, such as no connection, no permission, no
 * space or a name already taken, that are not tied to one feature.
 */
import type { Catalog } from '../catalog';

/**
 * Each text first says what happened and then what the user can do, and new ones should keep that
 * order. None has a placeholder, so none can name the file or server concerned. `filePermission`
 * and `permission` are different cases: the first is about the app's access to a file, the second
 * about what the owner of the server allows the user.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Oturumunuz artık kabul edilmiyor. Devam etmek için yeniden oturum açın.',
  'error.kind.conflict': 'Bu adda bir öğe zaten var. Başka bir ad seçin.',
  'error.kind.filePermission':
    'Uygulamanın bu dosyayı kullanma izni yok. İzinleri kontrol edip tekrar deneyin.',
  'error.kind.network': 'Bağlantı kurulamadı. İnternet bağlantınızı kontrol edip tekrar deneyin.',
  'error.kind.notFound': 'Bu dosya artık yerinde değil. Başka bir dosya seçin.',
  'error.kind.permission': 'Bunu yapma izniniz yok. Sunucunun sahibinden erişim isteyin.',
  'error.kind.rateLimit': 'Kısa sürede çok fazla istek geldi. Bir dakika bekleyip tekrar deneyin.',
  'error.kind.readOnly': 'Buraya hiçbir şey kaydedilemiyor. Başka bir yer seçin.',
  'error.kind.service': 'Hizmette şu anda bir sorun var. Birkaç dakika sonra tekrar deneyin.',
  'error.kind.storage': 'Yer kalmadı. Bir şeyler silip tekrar deneyin.',
  'error.kind.timeout':
    'Bu işlem çok uzun sürdü. İnternet bağlantınızı kontrol edip tekrar deneyin.',
};
