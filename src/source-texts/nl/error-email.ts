/*
 * Holds the Dutch texts for failed or refused email sends.
 */
import type { Catalog } from '../catalog';

/**
 * Keep ask_ui, blockId and confirmBlockId untranslated in notConfirmed: they are identifiers the
 * reader must use literally. {remaining} is a count, so 3 gives “nog 3 over”.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Dit account heeft de e-maillimiet van vandaag bereikt (nog {remaining} over). Om 00:00 UTC begint een nieuwe dag.',
  'error.email.limitAll':
    'Dovik heeft de e-maillimiet van vandaag voor alle gebruikers bereikt. Om 00:00 UTC begint een nieuwe dag.',
  'error.email.inProgress':
    'Er loopt al een verzending met deze idempotency key. Wacht op het resultaat.',
  'error.email.unavailable': 'De e-maildienst is nu niet beschikbaar. Probeer het later nog eens.',
  'error.email.notConfirmed':
    'De gebruiker heeft deze verzending niet goedgekeurd. Toon een ask_ui-bevestigingsblok met de gegevens van de verzending, en geef na goedkeuring de blockId ervan door als confirmBlockId.',
};
