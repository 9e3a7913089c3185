/*
 * Polish texts for a page that cannot show its content, from a lost connection to a thing that is
 * gone.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * "refused" names two causes, the role and an outdated Dovik, so it stays true for either; naming
 * one alone would mislead.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Brak połączenia z tym serwerem. Połącz się z nim, aby to zobaczyć.',
  'mobile.page.refused':
    'Twoja rola na tym serwerze na to nie pozwala albo Dovik wymaga tam aktualizacji.',
  'mobile.page.adminsOnly': 'Decydują o tym tylko właściciele i administratorzy tego serwera.',
  'mobile.page.failed': 'Nie udało się wczytać tej strony. Spróbuj ponownie.',
  'mobile.page.partFailed': 'Nie można tego wyświetlić.',
  'mobile.page.gone': 'To już nie istnieje.',
};
