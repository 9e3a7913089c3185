/*
 * Portuguese texts for storage failures, held as plain key-to-text data.
 */
import type { Catalog } from '../catalog';

/**
 * {path} must survive translation unchanged, since it names the damaged file.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Este servidor não oferece suporte a armazenamento.',
  'error.storage.agentMissing': 'O agente não existe.',
  'error.storage.unreadableFile': 'O Dovik não consegue ler {path}. O arquivo está danificado.',
};
