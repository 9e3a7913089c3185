/*
 * Italian texts for what a page shows in place of its content or changes: server away, role
 * refused, loading failed, item gone.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * partFailed speaks of one element, failed of the whole page, so keep them distinct.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Questo server non è connesso. Connettiti per vedere questa pagina.',
  'mobile.page.refused':
    'Il tuo ruolo su questo server non lo consente, oppure lì Dovik va aggiornato.',
  'mobile.page.adminsOnly':
    'Solo il proprietario e gli amministratori di questo server possono fare modifiche qui.',
  'mobile.page.failed': 'Impossibile caricare questa pagina. Riprova.',
  'mobile.page.partFailed': 'Impossibile mostrare questo elemento.',
  'mobile.page.gone': 'Non esiste più.',
};
