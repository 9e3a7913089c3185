/*
 * Supplies the Russian text for storage errors: a server without storage, an unknown agent and a
 * damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * In unreadableFile a full stop directly follows {path}, so a path such as "a/b.json" is shown as
 * "a/b.json." with the stop belonging to the sentence.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Этот сервер не поддерживает хранилище.',
  'error.storage.agentMissing': 'Такого агента нет.',
  'error.storage.unreadableFile': 'Dovik не может прочитать {path}. Файл повреждён.',
};
