/*
 * Maps `error.remote.*` keys to the French sentences a user reads when remote access to a server
 * goes wrong: account sign-in, connection setup, invitations, sessions, and file transfers in both
 * directions. It holds data only; the type import is erased on compilation, so loading the module
 * runs nothing but the object literal. Each entry is one plain string that states the problem, and
 * nearly all go on to tell the user what to do next. The key therefore decides the advice as well
 * as the diagnosis, and choosing a neighbouring key can send someone to the wrong remedy.
 */
import type { Catalog } from '../catalog';

/**
 * Keys are the contract and values are free to be reworded. Only three entries take a value:
 * `{status}` in `hostRefused` and `requestFailedStatus`, and `{seconds}` in `signalRateLimited`.
 * With status 503, `hostRefused` reads "Le serveur a refusé la connexion (code 503). Réessayez
 * plus tard." Several keys differ by little: `accountSession*` is about the user's account while
 * `session*` is about one server, and `ticketInvalid` says "n’est pas valide" where
 * `ticketInvalidOrExpired` says "n’est plus valide". Apostrophes are the curly ’, because a
 * straight one would end the single-quoted literal.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Connectez-vous à votre compte pour voir vos serveurs.',
  'error.remote.accountSessionEnded': 'Votre session a expiré. Reconnectez-vous.',
  'error.remote.accountSessionInactive':
    'Votre session n’est plus ouverte sur ce téléphone. Reconnectez-vous pour continuer.',
  'error.remote.appInBackground':
    'La connexion se met en pause quand l’application est en arrière-plan. Ouvrez l’application pour continuer.',
  'error.remote.attachmentBusy':
    'Un autre fichier est encore en route. Attendez qu’il arrive, puis réessayez.',
  'error.remote.attachmentConnectionChanged': 'La connexion a changé avant l’envoi. Réessayez.',
  'error.remote.attachmentConnectionClosed':
    'La connexion s’est fermée avant la fin du transfert. Réessayez.',
  'error.remote.attachmentRejected':
    'Le serveur n’a pas accepté le fichier. Réessayez, ou choisissez-en un autre.',
  'error.remote.attachmentTooLarge':
    'Ce fichier est trop volumineux pour être envoyé. Choisissez-en un plus petit.',
  'error.remote.browserViewChanged':
    'Un autre onglet du navigateur a été ouvert entre-temps. Rouvrez celui-ci.',
  'error.remote.browserViewNotConnected':
    'Le navigateur n’est pas encore connecté. Patientez un instant, puis réessayez.',
  'error.remote.channelBackpressure':
    'La connexion est trop lente pour l’instant. Réessayez sur un réseau plus rapide.',
  'error.remote.channelDeleteUnsupported':
    'Ce serveur ne peut pas encore supprimer de canaux. Mettez à jour le serveur, puis réessayez.',
  'error.remote.channelNotOpen':
    'La connexion au serveur n’est pas encore prête. Réessayez dans un instant.',
  'error.remote.channelsUnsupported':
    'Ce serveur n’a pas encore de canaux. Mettez à jour le serveur pour les utiliser.',
  'error.remote.connectionDropped':
    'L’autre bout de la connexion a changé : par sécurité, l’application l’a fermée. Reconnectez-vous.',
  'error.remote.connectionReplaced': 'Une connexion plus récente a remplacé celle-ci. Réessayez.',
  'error.remote.connectionStepFailed': 'Un problème est survenu pendant la connexion.',
  'error.remote.dataBeforeAuth':
    'Le serveur a envoyé des données avant de prouver son identité : l’application a fermé la connexion. Reconnectez-vous.',
  'error.remote.dataChannelFailed':
    'Une partie de la connexion au serveur a échoué. Reconnectez-vous.',
  'error.remote.desktopDidNotConnect':
    'Le serveur ne s’est pas connecté à temps. Vérifiez qu’il fonctionne, puis réessayez.',
  'error.remote.desktopIdentityNotVerified':
    'Le serveur n’a pas pu prouver son identité : l’application ne s’est pas connectée. Demandez à son propriétaire de vérifier.',
  'error.remote.desktopOffline':
    'Le serveur est hors ligne. Vérifiez qu’il est allumé et connecté à Internet.',
  'error.remote.desktopRequestTimeout': 'Le serveur a mis trop de temps à répondre. Réessayez.',
  'error.remote.desktopRestoreNeeded':
    'La connexion s’est arrêtée pendant que l’application était en arrière-plan. Reconnectez-vous.',
  'error.remote.directoryTimeout':
    'La connexion à votre compte a pris trop de temps. Vérifiez votre connexion Internet, puis réessayez.',
  'error.remote.directoryUnreachable':
    'Votre compte est injoignable. Vérifiez votre connexion Internet, puis réessayez.',
  'error.remote.downloadDamaged': 'Le fichier est arrivé endommagé. Téléchargez-le à nouveau.',
  'error.remote.downloadIncomplete': 'Il manque une partie du fichier. Téléchargez-le à nouveau.',
  'error.remote.downloadIncompleteRetry': 'Le téléchargement s’est arrêté avant la fin. Réessayez.',
  'error.remote.downloadTimeout':
    'Le téléchargement a pris trop de temps. Réessayez sur un réseau plus rapide.',
  'error.remote.downloadTooLarge':
    'Ce fichier est trop volumineux pour être téléchargé. Demandez-en un plus petit.',
  'error.remote.eventStreamGap':
    'Une partie des données du serveur s’est perdue. Reconnectez-vous pour tout voir.',
  'error.remote.formUnavailable': 'Cette question est close et n’attend plus de réponse.',
  'error.remote.historyRefreshFailed':
    'Impossible de charger les derniers messages. Rouvrez le canal pour les voir.',
  'error.remote.hostBusy':
    'Le serveur est occupé par d’autres connexions. Réessayez dans une minute.',
  'error.remote.hostConnectionOffline':
    'Aucune connexion n’est ouverte avec le serveur. Attendez son retour, puis réessayez.',
  'error.remote.hostNotRegistered':
    'Ce serveur n’est pas configuré pour l’accès à distance. Activez-y l’accès à distance, puis réessayez.',
  'error.remote.hostOffline': 'Le serveur est injoignable. Vérifiez qu’il fonctionne.',
  'error.remote.hostOtherAccount':
    'Ce serveur appartient à un autre compte. Connectez-vous avec ce compte pour l’utiliser.',
  'error.remote.hostRefused':
    'Le serveur a refusé la connexion (code {status}). Réessayez plus tard.',
  'error.remote.hostSessionActive':
    'Une autre session est encore ouverte sur le serveur. Fermez-la sur place, puis réessayez.',
  'error.remote.iceDisconnected':
    'La connexion au serveur a été interrompue. Vérifiez votre connexion Internet.',
  'error.remote.iceFailed':
    'Votre réseau ne laisse pas l’application joindre le serveur. Essayez un autre Wi-Fi ou les données mobiles.',
  'error.remote.inviteAlreadyUsed':
    'Cette invitation a déjà été utilisée. Demandez-en une nouvelle.',
  'error.remote.inviteFingerprintMismatch':
    'Cette invitation ne correspond pas à l’identité de son serveur. Demandez-en une nouvelle.',
  'error.remote.inviteHostKeyMissing': 'Cette invitation est incomplète. Demandez-en une nouvelle.',
  'error.remote.inviteKeyConflict':
    'L’identité de ce serveur a changé depuis votre dernière utilisation. Renseignez-vous auprès de son propriétaire avant de le rejoindre.',
  'error.remote.inviteNotFound':
    'Cette invitation n’existe pas ou n’est plus valable. Demandez-en une nouvelle.',
  'error.remote.inviteOtherService':
    'Cette invitation vient d’un autre service de comptes. Connectez-vous-y pour l’accepter.',
  'error.remote.malformedEvent':
    'Le serveur a envoyé des données que cette application ne sait pas lire. Mettez à jour l’application, puis reconnectez-vous.',
  'error.remote.memberLimitReached':
    'Ce serveur est complet. Demandez à son propriétaire de vous faire une place.',
  'error.remote.membershipEnded':
    'Vous n’êtes plus membre de ce serveur. Demandez une nouvelle invitation à son propriétaire.',
  'error.remote.mobileUpdateRequired':
    'Cette application et ce serveur ne sont pas compatibles. Mettez les deux à jour, puis reconnectez-vous.',
  'error.remote.operationFailed': 'Un problème est survenu. Réessayez.',
  'error.remote.pairedIdentityChanged':
    'L’identité du serveur associé a changé. Associez à nouveau ce téléphone.',
  'error.remote.permanentInviteNoEmail':
    'Une invitation permanente ne peut pas être envoyée par e-mail. Partagez plutôt son lien.',
  'error.remote.preferencesUnreadable':
    'Les réglages que ce téléphone garde pour le serveur sont illisibles. Redémarrez l’application, puis réessayez.',
  'error.remote.relayUnavailable':
    'Le serveur est injoignable pour l’instant. Réessayez dans quelques minutes.',
  'error.remote.remoteNotConfigured':
    'L’accès à distance n’est pas configuré sur ce service de comptes. Adressez-vous à la personne qui le gère.',
  'error.remote.requestFailedStatus': 'La demande n’a pas abouti (code {status}). Réessayez.',
  'error.remote.requestNotSent': 'Impossible d’envoyer la demande. Réessayez.',
  'error.remote.selectedServerOffline':
    'Ce serveur n’est pas connecté. Attendez son retour, puis réessayez.',
  'error.remote.selfHostedInviteNoEmail':
    'Ce service de comptes n’envoie pas d’e-mails. Partagez plutôt le lien de l’invitation.',
  'error.remote.serverConnectionReplaced':
    'L’application est passée à une connexion plus récente avec le serveur. Réessayez.',
  'error.remote.serverDisconnected': 'La connexion au serveur a été fermée. Réessayez.',
  'error.remote.serverRequestFailed': 'Le serveur n’a pas pu effectuer cette action. Réessayez.',
  'error.remote.serviceRequestFailed':
    'Le service de comptes n’a pas pu effectuer cette action. Réessayez.',
  'error.remote.sessionEnded': 'Votre session sur ce serveur est terminée. Reconnectez-vous.',
  'error.remote.sessionInvalid': 'Votre session sur ce serveur n’est pas valide. Reconnectez-vous.',
  'error.remote.sessionNotActive':
    'Votre session sur ce serveur n’est plus active. Reconnectez-vous.',
  'error.remote.signalClosed':
    'Le service de connexion a coupé la connexion avant la réponse du serveur. Réessayez dans un instant.',
  'error.remote.signalInvalidMessage':
    'Le service de connexion n’a pas compris cette application. Mettez à jour l’application, puis réessayez.',
  'error.remote.signalOffline':
    'Le service de connexion est injoignable pour l’instant. Réessayez dans une minute.',
  'error.remote.signalPermissionDenied':
    'Vous n’avez pas accès à ce serveur. Demandez une invitation à son propriétaire.',
  'error.remote.signalProtocolError':
    'Cette application et le service de connexion ne sont pas compatibles. Mettez à jour l’application, puis réessayez.',
  'error.remote.signalRateLimited':
    'Trop de tentatives de connexion. La prochaine commence dans {seconds} secondes.',
  'error.remote.signalRefused':
    'Le service de connexion a refusé la connexion. Réessayez plus tard.',
  'error.remote.taskHistoryRefreshFailed':
    'La tâche a été modifiée, mais ses messages n’ont pas pu être chargés. Rouvrez le canal pour les voir.',
  'error.remote.ticketInvalid':
    'L’autorisation de cette connexion n’est pas valide. Reconnectez-vous.',
  'error.remote.ticketInvalidOrExpired':
    'L’autorisation de cette connexion n’est plus valide. Reconnectez-vous.',
  'error.remote.tooManyConnections':
    'Trop d’appareils utilisent ce serveur en même temps. Déconnectez-en un, puis réessayez.',
  'error.remote.tooManyDownloads':
    'Trop de téléchargements sont en cours. Attendez la fin de l’un d’eux, puis réessayez.',
  'error.remote.uploadCancelled':
    'Vous avez arrêté l’envoi. Renvoyez le fichier quand vous voulez.',
  'error.remote.uploadTimeout':
    'L’envoi du fichier a pris trop de temps. Réessayez sur un réseau plus rapide.',
  'error.remote.webRtcConnectionFailed': 'La connexion au serveur a échoué. Réessayez.',
};
