/*
 * French wording for import errors, about an empty or wrong ZIP choice and files too large to
 * import remotely.
 */
import type { Catalog } from '../catalog';

/**
 * The 100 Mo limit is fixed text in both size messages, so a new limit means editing both. They
 * point to importing on the host computer as the way round the remote size limit.
 */
export const messages: Catalog = {
  'error.import.chooseZip': 'Choisissez un fichier ZIP qui n’est pas vide.',
  'error.import.remoteZipTooLarge':
    'Ce fichier ZIP dépasse 100 Mo. Importez-le sur l’ordinateur où travaillent les agents.',
  'error.import.transferRemoteTooLarge':
    'Cet export dépasse 100 Mo. Importez-le sur l’ordinateur qui héberge le serveur.',
};
