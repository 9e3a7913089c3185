/*
 * Supplies the French wording for signing in and for account and device errors. One path is an
 * e-mailed code, with texts for sending, checking delivery, entering the code, resending and
 * failing. The other scans a QR code shown on a computer or belonging to an invitation, with
 * camera permission and scanner texts. Account-wide errors, covering profile, photo, sessions and
 * sign-out, sit under mobile.auth.error, apart from the e-mail errors under
 * mobile.auth.email.error. The slots {time}, {email} and {code} must keep their spelling.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Some keys end alike but give different advice: email.error.codeExpired tells the user to request
 * another code, while error.codeExpired tells them to display a new one on the computer.
 * deliveryUnconfirmed quotes the label of checkDelivery, « Vérifier à nouveau », so both must
 * change together. {time} follows "dans", so it needs a duration: "30 s" gives "Renvoyer dans 30
 * s". The 80-character name limit, the photo formats and the step numbers 1 to 3 are written into
 * the text and won't follow a change elsewhere. Typographic apostrophes keep the single-quoted
 * literals intact; a straight one would need escaping.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Connexion par e-mail',
  'mobile.auth.email.description':
    'Vous recevrez un code de connexion : pas besoin de mot de passe. Si vous n’avez pas encore de compte, il sera créé.',
  'mobile.auth.email.label': 'Votre adresse e-mail',
  'mobile.auth.email.placeholder': 'nom@exemple.com',
  'mobile.auth.email.send': 'Envoyer le code',
  'mobile.auth.email.sending': 'Envoi du code…',
  'mobile.auth.email.checkDelivery': 'Vérifier à nouveau',
  'mobile.auth.email.checkAgainIn': 'Nouvelle vérification dans {time}',
  'mobile.auth.email.tryAgainIn': 'Réessayer dans {time}',
  'mobile.auth.email.useQrCode': 'Scanner plutôt un code',
  'mobile.auth.email.codeTitle': 'Consultez votre messagerie',
  'mobile.auth.email.codeSent':
    'Un code a été envoyé à {email}. Il peut mettre une minute à arriver.',
  'mobile.auth.email.codeLabel': 'Code reçu par e-mail',
  'mobile.auth.email.codeResent': 'Un nouveau code est en route.',
  'mobile.auth.email.developmentCode': 'Code de développement : {code}',
  'mobile.auth.email.verifying': 'Connexion à votre compte…',
  'mobile.auth.email.verified': 'Connexion réussie',
  'mobile.auth.email.resend': 'Envoyer un nouveau code',
  'mobile.auth.email.resendIn': 'Renvoyer dans {time}',
  'mobile.auth.email.resending': 'Envoi d’un nouveau code…',
  'mobile.auth.email.sendNewCode': 'Envoyer un nouveau code',
  'mobile.auth.email.changeEmail': 'Utiliser une autre adresse',
  'mobile.auth.email.error.codeExpired': 'Ce code a expiré. Demandez-en un nouveau.',
  'mobile.auth.email.error.codeIncorrect':
    'Ce code est incorrect. Vérifiez l’e-mail, puis réessayez.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Nous ne savons pas si le code a bien été envoyé. Touchez « Vérifier à nouveau » pour continuer.',
  'mobile.auth.email.error.invalidEmail': 'Saisissez une adresse e-mail valide.',
  'mobile.auth.email.error.sendFailed': 'Impossible d’envoyer le code. Réessayez.',
  'mobile.auth.email.error.tooManyAttempts': 'Trop de codes incorrects. Demandez-en un nouveau.',
  'mobile.auth.email.error.verifyFailed': 'Impossible de vérifier le code. Réessayez.',
  'mobile.auth.email.error.wait':
    'Vous venez de demander un code. Patientez un peu, puis réessayez.',
  'mobile.auth.error.accountServiceUnreachable':
    'Dovik est injoignable. Vérifiez votre connexion Internet, puis réessayez.',
  'mobile.auth.error.alreadySignedIn':
    'Ce téléphone est déjà connecté à un compte. Fermez l’application et rouvrez-la pour continuer.',
  'mobile.auth.error.codeExpired':
    'Ce code a expiré ou a déjà servi. Affichez-en un nouveau sur votre ordinateur.',
  'mobile.auth.error.codeOutdated':
    'Ce code vient d’une ancienne version de Dovik. Mettez à jour Dovik sur votre ordinateur, puis affichez un nouveau code.',
  'mobile.auth.error.connectionInProgress':
    'Une connexion est déjà en cours. Patientez un instant.',
  'mobile.auth.error.desktopSession':
    'Déconnectez cet ordinateur depuis Dovik, sur l’ordinateur lui-même.',
  'mobile.auth.error.desktopUnreachable':
    'Votre ordinateur est injoignable. Connectez ce téléphone au même réseau et réessayez.',
  'mobile.auth.error.disconnectFailed': 'Impossible de déconnecter cet appareil. Réessayez.',
  'mobile.auth.error.invalidCode':
    'Cela ne permet pas de connecter un téléphone. Utilisez le code ou le lien que Dovik affiche sur votre ordinateur.',
  'mobile.auth.error.nameLength': 'Saisissez un nom de 80 caractères visibles au maximum.',
  'mobile.auth.error.photoConflict':
    'Votre profil a été modifié ailleurs au même moment. Réessayez.',
  'mobile.auth.error.photoInvalid':
    'Cette photo n’est pas utilisable. Choisissez une image JPEG, PNG ou WebP.',
  'mobile.auth.error.photoTooLarge':
    'Cette photo est trop volumineuse. Choisissez-en une plus petite.',
  'mobile.auth.error.profileSaveFailed': 'Impossible d’enregistrer votre profil. Réessayez.',
  'mobile.auth.error.revokePreviousFailed':
    'Impossible de déconnecter le compte utilisé ici auparavant. Vérifiez votre connexion Internet, puis réessayez.',
  'mobile.auth.error.sessionEnded': 'Votre session a été fermée. Reconnectez-vous pour continuer.',
  'mobile.auth.error.sessionsLoadFailed': 'Impossible de charger vos appareils. Réessayez.',
  'mobile.auth.error.signOutUnconfirmed': 'Impossible de confirmer la déconnexion. Réessayez.',
  'mobile.auth.error.tooManyChanges':
    'Vous avez modifié votre profil plusieurs fois de suite. Patientez un instant, puis réessayez.',
  'mobile.auth.error.useSignOut':
    'C’est le téléphone que vous utilisez. Touchez « Se déconnecter » pour quitter le compte.',
  'mobile.auth.error.verifyFailed': 'Impossible de vérifier votre compte. Réessayez.',
  'mobile.auth.scanQrCode': 'Scanner un code QR',
  'mobile.auth.signIn.subtitle': 'Choisissez comment vous connecter.',
  'mobile.auth.signIn.emailButton': 'Recevoir un code par e-mail',
  'mobile.auth.signIn.helpTitle': 'Où se trouve le code QR ?',
  'mobile.auth.signIn.helpStep1': '1. Ouvrez Dovik sur votre ordinateur.',
  'mobile.auth.signIn.helpStep2': '2. Choisissez de connecter un téléphone.',
  'mobile.auth.signIn.helpStep3': '3. Scannez le code qui s’affiche.',
  'mobile.auth.camera.title': 'Dovik a besoin de l’appareil photo',
  'mobile.auth.camera.pairingReason':
    'L’appareil photo lit le code QR de votre ordinateur. Rien n’est enregistré.',
  'mobile.auth.camera.invitationReason':
    'L’appareil photo lit le code QR de votre invitation. Rien n’est enregistré.',
  'mobile.auth.camera.blocked':
    'L’appareil photo est désactivé pour Dovik. Autorisez-le dans les réglages, puis revenez.',
  'mobile.auth.camera.allow': 'Autoriser l’accès',
  'mobile.auth.camera.openSettings': 'Ouvrir les réglages',
  'mobile.auth.scanner.scanAgain': 'Scanner à nouveau',
  'mobile.auth.scanner.connecting': 'Code trouvé. Connexion…',
  'mobile.auth.scanner.connectFailed': 'Connexion impossible',
  'mobile.auth.scanner.connectFallback':
    'Affichez un nouveau code sur votre ordinateur, puis scannez à nouveau.',
  'mobile.auth.scanner.cameraFailed':
    'Impossible de démarrer l’appareil photo. Fermez les autres applications qui l’utilisent, puis scannez à nouveau.',
  'mobile.auth.scanner.scanInvitation':
    'Pointez l’appareil photo vers le code QR de votre invitation.',
  'mobile.auth.scanner.keepCentered': 'Gardez le code dans le cadre',
  'mobile.auth.scanner.readingInvitation': 'Lecture de l’invitation…',
};
