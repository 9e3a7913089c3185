/*
 * Gives one general Italian sentence per kind of error, such as network, timeout or storage, with
 * advice that fits without knowing which operation failed. No entry takes a value.
 */
import type { Catalog } from '../catalog';

/**
 * Some kinds are narrower than their key: `notFound` speaks of a file and `conflict` of a name
 * already taken, so either would mislead if used for something else.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Il tuo accesso non è più valido. Accedi di nuovo per continuare.',
  'error.kind.conflict': 'Qui c’è già qualcosa con questo nome. Scegli un altro nome.',
  'error.kind.filePermission':
    'L’app non può usare questo file. Controlla i permessi del file e riprova.',
  'error.kind.network':
    'Connessione non riuscita. Controlla la tua connessione a Internet e riprova.',
  'error.kind.notFound': 'Questo file non c’è più. Scegline un altro.',
  'error.kind.permission':
    'Non hai il permesso per farlo. Chiedi l’accesso al proprietario del server.',
  'error.kind.rateLimit': 'Troppe richieste in una volta. Attendi un minuto e riprova.',
  'error.kind.readOnly': 'In questa posizione non si può salvare nulla. Scegline un’altra.',
  'error.kind.service': 'Al momento il servizio ha un problema. Riprova tra qualche minuto.',
  'error.kind.storage': 'Lo spazio è finito. Elimina qualcosa e riprova.',
  'error.kind.timeout':
    'Ci è voluto troppo tempo. Controlla la tua connessione a Internet e riprova.',
};
