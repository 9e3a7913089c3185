/*
 * Dutch messages for a page that cannot be shown or changed, each naming the cause and, where
 * there is one, the next step.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The refused text names two possible causes, the reader's role or an outdated Dovik on the
 * server, so neither may be stated as certain. The failed text concerns the whole page and offers
 * a retry; partFailed concerns one piece and offers none.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Deze server is niet verbonden. Maak verbinding om dit te zien.',
  'mobile.page.refused':
    'Je rol op deze server staat dit niet toe, of Dovik moet daar worden bijgewerkt.',
  'mobile.page.adminsOnly': 'Alleen eigenaars en beheerders van deze server kunnen dit wijzigen.',
  'mobile.page.failed': 'Kan deze pagina niet laden. Probeer het opnieuw.',
  'mobile.page.partFailed': 'Dit kan niet worden getoond.',
  'mobile.page.gone': 'Dit bestaat niet meer.',
};
