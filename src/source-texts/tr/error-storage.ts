/*
 * Turkish texts for storage failures: an unsupported server, a missing agent and a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * `{path}` follows a colon, so a path of any spelling fits without a Turkish case ending.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Bu sunucu depolama özelliğini desteklemiyor.',
  'error.storage.agentMissing': 'Ajan bulunamadı.',
  'error.storage.unreadableFile': 'Dovik şu dosyayı okuyamıyor: {path}. Dosya bozuk.',
};
