/*
 * Spanish wording for storage errors, looked up by message key: no storage support, a missing
 * agent, or a damaged file.
 */
import type { Catalog } from '../catalog';

/**
 * The braces in {path} mark a value to fill in, so the token has to stay spelled exactly like this
 * while the Spanish around it may change.
 */
export const messages: Catalog = {
  'error.storage.unsupported': 'Este servidor no admite almacenamiento.',
  'error.storage.agentMissing': 'El agente no existe.',
  'error.storage.unreadableFile': 'Dovik no puede leer {path}. El archivo está dañado.',
};
