/*
 * Holds the Italian status lines for a Dovik host as it registers, starts, becomes ready for
 * WebRTC connections and turns private again. The texts are complete as they stand and take no
 * values.
 */
import type { Catalog } from '../catalog';

/**
 * An ending … marks a change under way and a full stop a settled state: `starting` leads to
 * `ready`, and `stopping` to `private`. Keep that difference when rewording, as it tells the
 * reader whether to wait. `keyRotated` promises that paired devices stay paired, so it fits only a
 * key change that keeps the pairings.
 */
export const messages: Catalog = {
  'status.host.registered': 'Questo Dovik è registrato per l’accesso WebRTC.',
  'status.host.keyRotated':
    'La chiave del server è cambiata. I dispositivi abbinati restano abbinati.',
  'status.host.identityUpdated': 'Identità del server aggiornata.',
  'status.host.starting': 'Avvio dell’host WebRTC…',
  'status.host.ready': 'Questo Dovik è pronto per le connessioni WebRTC.',
  'status.host.stopping': 'Questo Dovik sta diventando privato…',
  'status.host.private': 'Questo Dovik è privato.',
};
