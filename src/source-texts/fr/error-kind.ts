/*
 * French fallback wording for broad kinds of failure, such as expired sessions, name conflicts,
 * network trouble, rate limits and full disks. Each entry pairs a short statement of what happened
 * with a next step, and none takes a value, so it can be shown when nothing more specific than the
 * kind is known.
 */
import type { Catalog } from '../catalog';

/**
 * Some kinds lie close together and differ in the remedy. The filePermission text is about the
 * application's rights on a file and sends the user to check them, while permission is about the
 * user's own rights and sends them to the server owner. An expired session under auth asks for a
 * new sign-in instead. Keep these remedies distinct when rewording.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Votre session a expiré. Reconnectez-vous pour continuer.',
  'error.kind.conflict': 'Un élément porte déjà ce nom. Choisissez un autre nom.',
  'error.kind.filePermission':
    'L’application n’a pas le droit d’utiliser ce fichier. Vérifiez ses autorisations, puis réessayez.',
  'error.kind.network': 'La connexion a échoué. Vérifiez votre connexion Internet, puis réessayez.',
  'error.kind.notFound': 'Ce fichier n’est plus là. Choisissez-en un autre.',
  'error.kind.permission':
    'Vous n’avez pas le droit d’effectuer cette action. Demandez l’accès au propriétaire du serveur.',
  'error.kind.rateLimit': 'Cela fait beaucoup d’un coup. Patientez une minute, puis réessayez.',
  'error.kind.readOnly': 'Rien ne peut être enregistré à cet endroit. Choisissez-en un autre.',
  'error.kind.service': 'Le service rencontre un problème. Réessayez dans quelques minutes.',
  'error.kind.storage': 'Il n’y a plus d’espace libre. Supprimez quelque chose, puis réessayez.',
  'error.kind.timeout':
    'Cela a pris trop de temps. Vérifiez votre connexion Internet, puis réessayez.',
};
