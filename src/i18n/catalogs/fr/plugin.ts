/*
 * Supplies the French wording for the plugin screens as one flat map from dotted message keys to
 * display text. For each of the twelve services there is a short tagline, a longer description and
 * at least one sample request a user could give an agent, while Firecrawl and Apify add labels for
 * the address or token they take. Nothing here runs: the import is type-only and is erased, so the
 * module amounts to a constant that other code looks up by key. One template takes a value at
 * display time, the general sign-in line with {name}; the other strings are complete as written.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Two voices share this map. Taglines, descriptions and field hints speak to the user as "vous",
 * while the sample requests are the user talking to an agent and use "tu", as in "Résume ce qui a
 * changé" or "le bug que je vais te décrire". Keep that split when adding a service. The Outlook
 * mail, Outlook calendar and OneDrive descriptions end with the same sentence about a Microsoft
 * code, so a change to that sign-in needs three edits. Notion has its own sign-in line because its
 * users also pick a workspace, which the {name} template doesn't mention. Apostrophes are
 * typographic because a straight one would end the single-quoted literal.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Connectez-vous à {name} et autorisez l’accès',
  'mobile.plugin.notion.tagline': 'Chercher, lire et écrire vos pages Notion',
  'mobile.plugin.notion.description':
    'Les agents retrouvent ce que votre équipe a noté, tiennent les pages à jour et en créent de nouvelles. Ils voient ce que vous voyez dans Notion.',
  'mobile.plugin.notion.signIn': 'Connectez-vous à Notion et choisissez un espace de travail',
  'mobile.plugin.notion.summary': 'Résume ce qui a changé cette semaine dans notre espace Notion.',
  'mobile.plugin.notion.notes':
    'Fais de mes notes d’aujourd’hui une page Notion avec la liste des prochaines étapes.',
  'mobile.plugin.outlookMail.tagline': 'Lire, trier et écrire des e-mails dans Outlook',
  'mobile.plugin.outlookMail.description':
    'Les agents parcourent vos e-mails Outlook, préparent des réponses et rangent les dossiers. À la première tâche, l’agent vous donne un code pour vous connecter à Microsoft.',
  'mobile.plugin.outlookMail.unread':
    'Quels e-mails non lus dans Outlook attendent une réponse aujourd’hui ?',
  'mobile.plugin.outlookMail.draft':
    'Prépare une relance aimable pour les e-mails restés sans réponse.',
  'mobile.plugin.outlookCalendar.tagline': 'Voir et planifier les rendez-vous dans Outlook',
  'mobile.plugin.outlookCalendar.description':
    'Les agents savent quand vous êtes disponible, planifient des réunions et signalent les chevauchements. À la première tâche, l’agent vous donne un code pour vous connecter à Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    'À quoi ressemble ma semaine, et quand aurai-je le temps de me concentrer ?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Trouve les rendez-vous Outlook qui se chevauchent et propose de nouveaux horaires.',
  'mobile.plugin.onedrive.tagline': 'Trouver et lire vos fichiers dans OneDrive',
  'mobile.plugin.onedrive.description':
    'Les agents cherchent des documents dans votre OneDrive et travaillent avec leur contenu. À la première tâche, l’agent vous donne un code pour vous connecter à Microsoft.',
  'mobile.plugin.onedrive.find': 'Trouve la dernière version de notre liste de prix dans OneDrive.',
  'mobile.plugin.linear.tagline': 'Trouver, écrire et mettre à jour des tickets dans Linear',
  'mobile.plugin.linear.description':
    'Les agents savent sur quoi travaille votre équipe, créent des tickets depuis une discussion et les tiennent à jour.',
  'mobile.plugin.linear.mine': 'Lesquels de mes tickets Linear arrivent à échéance cette semaine ?',
  'mobile.plugin.linear.file': 'Crée un ticket dans Linear pour le bug que je vais te décrire.',
  'mobile.plugin.sentry.tagline': 'Examiner les erreurs de vos applications',
  'mobile.plugin.sentry.description':
    'Les agents lisent les erreurs que Sentry a relevées, trouvent leurs points communs et proposent un correctif.',
  'mobile.plugin.sentry.new': 'Quelles erreurs sont apparues dans Sentry depuis hier ?',
  'mobile.plugin.context7.tagline': 'La documentation à jour de n’importe quelle bibliothèque',
  'mobile.plugin.context7.description':
    'Les agents qui programment vérifient comment une bibliothèque fonctionne dans la version que vous utilisez, au lieu de se fier à leur mémoire.',
  'mobile.plugin.context7.lookUp':
    'Comment lire un fichier ligne par ligne avec la dernière version de Node.js ?',
  'mobile.plugin.braveSearch.tagline':
    'Chercher des pages web, des actualités, des images et des lieux',
  'mobile.plugin.braveSearch.description':
    'Les agents cherchent sur le web avec l’index indépendant de Brave. Il vous faut une clé API de Brave.',
  'mobile.plugin.braveSearch.news': 'Qu’a écrit la presse sur notre entreprise ce mois-ci ?',
  'mobile.plugin.firecrawl.tagline': 'Transformer des sites web en textes et en tableaux',
  'mobile.plugin.firecrawl.description':
    'Les agents lisent des sites web entiers et en rassemblent le contenu. Avec votre propre adresse Firecrawl, ils peuvent en faire plus, et plus souvent.',
  'mobile.plugin.firecrawl.address': 'Votre adresse MCP',
  'mobile.plugin.firecrawl.addressHint':
    'Elle contient votre clé API. Laissez ce champ vide pour essayer Firecrawl sans clé.',
  'mobile.plugin.firecrawl.docs': 'Trouver votre adresse',
  'mobile.plugin.firecrawl.prices': 'Compare dans un tableau les prix de ces trois sites web.',
  'mobile.plugin.apify.tagline':
    'Des outils prêts à l’emploi pour collecter des données sur le web',
  'mobile.plugin.apify.description':
    'Les agents choisissent parmi des milliers d’outils qui lisent les réseaux sociaux, les cartes, les boutiques et d’autres sites web. Il vous faut un jeton API d’Apify.',
  'mobile.plugin.apify.token': 'Jeton API',
  'mobile.plugin.apify.reviews': 'Rassemble les derniers avis sur notre café et résume-les.',
  'mobile.plugin.googleCloud.tagline': 'S’occuper de vos projets dans Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Les agents utilisent le programme gcloud sur l’ordinateur de votre serveur, avec les droits du compte qui y est connecté.',
  'mobile.plugin.googleCloud.cost':
    'Lequel de nos projets Google Cloud n’a eu aucun trafic ces derniers temps ?',
  'mobile.plugin.figma.tagline': 'Créer à partir de la maquette ouverte dans Figma',
  'mobile.plugin.figma.description':
    'Les agents lisent la maquette que vous avez ouverte dans l’application Figma, sur l’ordinateur où ils travaillent.',
  'mobile.plugin.figma.build': 'Crée la page que j’ai sélectionnée dans Figma.',
};
