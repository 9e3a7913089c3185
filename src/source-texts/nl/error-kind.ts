/*
 * Gives one broad Dutch sentence per category of failure, such as network, timeout or storage,
 * instead of naming a specific operation.
 */
import type { Catalog } from '../catalog';

/**
 * With no placeholders, these texts work when nothing but the category is known. Each names the
 * problem and then a next step, and notFound and filePermission speak specifically of a file.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Je bent niet meer ingelogd. Log opnieuw in om door te gaan.',
  'error.kind.conflict': 'Er is al iets met deze naam. Kies een andere naam.',
  'error.kind.filePermission':
    'De app mag dit bestand niet gebruiken. Controleer de rechten van het bestand en probeer het opnieuw.',
  'error.kind.network':
    'De verbinding is mislukt. Controleer je internetverbinding en probeer het opnieuw.',
  'error.kind.notFound': 'Dit bestand is er niet meer. Kies een ander.',
  'error.kind.permission': 'Je mag dit niet doen. Vraag de eigenaar van de server om toegang.',
  'error.kind.rateLimit': 'Dat was veel tegelijk. Wacht een minuut en probeer het opnieuw.',
  'error.kind.readOnly': 'Op deze plek kun je niets opslaan. Kies een andere.',
  'error.kind.service':
    'De dienst heeft nu een storing. Probeer het over een paar minuten nog eens.',
  'error.kind.storage': 'Er is geen ruimte meer. Verwijder iets en probeer het opnieuw.',
  'error.kind.timeout':
    'Dit duurde te lang. Controleer je internetverbinding en probeer het opnieuw.',
};
