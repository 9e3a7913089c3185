/*
 * Holds the Spanish wording for linking a server to outside services and for the vault whose
 * contents its agents may use. The texts follow a connector from its summary through connecting,
 * choosing what agents may reach, and trouble, to the question asked before disconnecting; those
 * for the vault cover logins, cards, contacts, API keys and the import of a CSV file. It is
 * constant data without logic, looked up by key. A value is either one string or a pair of forms,
 * `one` and `other`, for texts that change with a count. Names in braces mark the values to be
 * filled in.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * In a pair, both forms need {count}: for `discord.attention`, 1 gives "1 servidor de Discord
 * necesita tu atención" and 3 gives "3 servidores de Discord necesitan tu atención".
 * `discord.many` and `slack.many` have only a plural wording, so they suit counts other than 1;
 * `connected` names a single workspace instead. `importResult` puts its numbers after a colon, so
 * "Importadas: 1. Omitidas: 0." needs no forms. The endings of the `countryName` keys are country
 * codes and stay untranslated, as in `countryName.DE` for "Alemania". The sample in
 * `variableNamePlaceholder` must itself obey `variableNameHint`: capitals, digits and “_”,
 * starting with a letter.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Conéctalo en Dovik, en el equipo del servidor',
  'mobile.server.connectors.bitwarden.hostSummary':
    'Deja que los agentes usen credenciales de Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Los agentes de {host} pueden iniciar sesión en sitios con credenciales de Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Escribe la clave de API y la contraseña maestra de tu cuenta de Bitwarden. {host} inicia sesión por sus agentes.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Dirección del servidor',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Cámbiala solo si inicias sesión en Bitwarden en otra dirección. {host} tiene que poder conectarse a ella.',
  'mobile.server.connectors.bitwarden.clientId': 'ID de cliente',
  'mobile.server.connectors.bitwarden.clientSecret': 'Secreto de cliente',
  'mobile.server.connectors.bitwarden.masterPassword': 'Contraseña maestra',
  'mobile.server.connectors.bitwarden.keptHint':
    '{host} guarda esta contraseña. No se guarda en tu teléfono.',
  'mobile.server.connectors.bitwarden.connect': 'Conectar',
  'mobile.server.connectors.bitwarden.connecting': 'Conectando…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} se está conectando a Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Carpeta',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Carpeta de tu bóveda de Bitwarden',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Los agentes solo pueden usar las credenciales de esta carpeta.',
  'mobile.server.connectors.bitwarden.disconnect': 'Desconectar Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': '¿Desconectar Bitwarden?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Los agentes de {host} ya no podrán usar credenciales de Bitwarden.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Deja que los agentes respondan en Discord',
  'mobile.server.connectors.discord.description':
    'Los agentes responden mensajes en tus servidores de Discord.',
  'mobile.server.connectors.discord.connected': 'Conectado a {workspace}',
  'mobile.server.connectors.discord.many': '{count} servidores de Discord',
  'mobile.server.connectors.discord.attention': {
    one: '{count} servidor de Discord necesita tu atención',
    other: '{count} servidores de Discord necesitan tu atención',
  },
  'mobile.server.connectors.discord.connect': 'Conectar Discord',
  'mobile.server.connectors.discord.connectFooter':
    'Discord se abre en tu navegador. Elige allí un servidor de Discord y volverás a Dovik.',
  'mobile.server.connectors.discord.add': 'Conectar otro servidor de Discord',
  'mobile.server.connectors.discord.limit':
    'Puedes conectar hasta {count} servidores de Discord. Desconecta uno para añadir otro.',
  'mobile.server.connectors.discord.note': 'En cada servidor de Discord responde un agente propio.',
  'mobile.server.connectors.discord.workspaceTitle': 'Servidor de Discord',
  'mobile.server.connectors.discord.workspaceDescription':
    'Los agentes responden mensajes en este servidor de Discord.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord no permite todo lo que Dovik necesita: {scopes}. Conecta de nuevo este servidor de Discord.',
  'mobile.server.connectors.discord.retryAt':
    'Discord le pidió a Dovik que esperara. Próximo intento: {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord ya no acepta esta conexión. Conéctalo de nuevo.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} no puede abrir el lugar donde guarda sus contraseñas. Reinicia Dovik allí y conecta de nuevo.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} no recibe mensajes de Discord en este momento. Conecta de nuevo o inténtalo más tarde.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Agentes que responden',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Estos agentes leen los mensajes de Discord y los responden.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Nadie responderá los mensajes de Discord hasta que añadas un agente.',
  'mobile.server.connectors.discord.addAgent': 'Añadir un agente que responda',
  'mobile.server.connectors.discord.agentPromptTitle': '¿Añadir un agente que responda?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} ya tiene conexión, pero allí aún no responde ningún agente.',
  'mobile.server.connectors.discord.disconnectTitle': '¿Desconectar {workspace}?',
  'mobile.server.connectors.discord.disconnectBody':
    'Los agentes de {host} dejarán de responder mensajes en {workspace}.',
  'mobile.server.connectors.discord.disconnectKept': 'Tus agentes seguirán en el servidor.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'También se eliminará el agente que respondía allí.',
  'mobile.server.connectors.discord.installFailed':
    'No se pudo conectar Discord. Inténtalo de nuevo.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Deja que los agentes trabajen con tus repositorios',
  'mobile.server.connectors.github.description':
    'Los agentes de {host} pueden trabajar con tus repositorios de GitHub.',
  'mobile.server.connectors.github.unavailable':
    'Este servidor no puede iniciar sesión en GitHub. Actualiza Dovik en él e inténtalo de nuevo.',
  'mobile.server.connectors.github.connect': 'Conectar GitHub',
  'mobile.server.connectors.github.codeTitle': 'Código',
  'mobile.server.connectors.github.codeFooter': 'Escribe este código en GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Copiar el código y abrir GitHub',
  'mobile.server.connectors.github.accountTitle': 'Cuenta',
  'mobile.server.connectors.github.connectedAs': 'Conectado como {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repositorios',
  'mobile.server.connectors.github.repositoriesFooter':
    'Los agentes solo pueden usar los repositorios que elijas en GitHub.',
  'mobile.server.connectors.github.repositoriesLoading': 'Cargando…',
  'mobile.server.connectors.github.repositoriesFailed': 'No se pudieron cargar los repositorios',
  'mobile.server.connectors.github.chooseRepositories': 'Elegir repositorios en GitHub',
  'mobile.server.connectors.github.filterLabel': 'Buscar repositorios',
  'mobile.server.connectors.github.moreRepositories': {
    one: 'Hay {count} repositorio más que no aparece aquí.',
    other: 'Hay {count} repositorios más que no aparecen aquí.',
  },
  'mobile.server.connectors.github.noRepositories': 'Aún no hay repositorios',
  'mobile.server.connectors.github.noMatch': 'Ningún repositorio coincide con “{query}”',
  'mobile.server.connectors.github.notConnected': 'Conecta GitHub para ver los repositorios.',
  'mobile.server.connectors.github.private': 'Privado',
  'mobile.server.connectors.github.expired': 'Sesión caducada',
  'mobile.server.connectors.github.expiredBody':
    'GitHub ya no acepta el inicio de sesión de {login}. Conecta de nuevo para seguir.',
  'mobile.server.connectors.github.disconnect': 'Desconectar GitHub',
  'mobile.server.connectors.github.disconnectTitle': '¿Desconectar GitHub?',
  'mobile.server.connectors.github.disconnectBody':
    'Los agentes de {host} ya no podrán usar los repositorios de {login}.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'Deja que los agentes usen credenciales de 1Password',
  'mobile.server.connectors.onePassword.description':
    'Los agentes de {host} pueden iniciar sesión en sitios con credenciales de 1Password.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Pega el token',
  'mobile.server.connectors.onePassword.howItWorks':
    'Crea en 1Password una cuenta de servicio para las bóvedas que pueden usar los agentes y pega aquí su token. {host} lo guarda.',
  'mobile.server.connectors.onePassword.connect': 'Conectar',
  'mobile.server.connectors.onePassword.connecting': 'Conectando…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} se está conectando a 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Bóvedas',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Los agentes solo pueden usar credenciales de estas bóvedas.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} credencial',
    other: '{count} credenciales',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Desconectar 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': '¿Desconectar 1Password?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Los agentes de {host} ya no podrán usar credenciales de 1Password.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Deja que los agentes respondan en Slack',
  'mobile.server.connectors.slack.description':
    'Los agentes responden mensajes en tus espacios de trabajo de Slack.',
  'mobile.server.connectors.slack.connected': 'Conectado a {workspace}',
  'mobile.server.connectors.slack.many': '{count} espacios de trabajo',
  'mobile.server.connectors.slack.attention': {
    one: '{count} espacio de trabajo necesita tu atención',
    other: '{count} espacios de trabajo necesitan tu atención',
  },
  'mobile.server.connectors.slack.connect': 'Conectar Slack',
  'mobile.server.connectors.slack.connectFooter':
    'Slack se abre en tu navegador. Elige allí un espacio de trabajo y volverás a Dovik.',
  'mobile.server.connectors.slack.add': 'Conectar otro espacio de trabajo',
  'mobile.server.connectors.slack.limit':
    'Un servidor puede tener hasta {count} espacios de trabajo. Desconecta uno para añadir otro.',
  'mobile.server.connectors.slack.note': 'En cada espacio de trabajo responde un agente propio.',
  'mobile.server.connectors.slack.workspaceTitle': 'Espacio de trabajo de Slack',
  'mobile.server.connectors.slack.workspaceDescription':
    'Los agentes responden mensajes en este espacio de trabajo.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack no permite todo lo que Dovik necesita: {scopes}. Conecta de nuevo este espacio de trabajo.',
  'mobile.server.connectors.slack.retryAt':
    'Slack le pidió a Dovik que esperara. Próximo intento: {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack ya no acepta esta conexión. Conéctalo de nuevo.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} no puede abrir el lugar donde guarda sus contraseñas. Reinicia Dovik allí y conecta de nuevo.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} no recibe mensajes de Slack en este momento. Conecta de nuevo o inténtalo más tarde.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Agentes que responden',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Estos agentes leen los mensajes de Slack y los responden.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Nadie responderá los mensajes de Slack hasta que añadas un agente.',
  'mobile.server.connectors.slack.addAgent': 'Añadir un agente que responda',
  'mobile.server.connectors.slack.agentPromptTitle': '¿Añadir un agente que responda?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} ya tiene conexión, pero allí aún no responde ningún agente.',
  'mobile.server.connectors.slack.disconnectTitle': '¿Desconectar {workspace}?',
  'mobile.server.connectors.slack.disconnectBody':
    'Los agentes de {host} dejarán de responder mensajes en {workspace}.',
  'mobile.server.connectors.slack.disconnectKept': 'Tus agentes seguirán en el servidor.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'También se eliminará el agente que respondía allí.',
  'mobile.server.connectors.slack.installFailed': 'No se pudo conectar Slack. Inténtalo de nuevo.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Deja que los agentes respondan en Telegram',
  'mobile.server.connectors.telegram.description':
    'Un agente responde mensajes en tus chats de Telegram.',
  'mobile.server.connectors.telegram.connected': { one: '{count} chat', other: '{count} chats' },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} chat necesita tu atención',
    other: '{count} chats necesitan tu atención',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Vincular un chat',
  'mobile.server.connectors.telegram.linkAnother': 'Vincular otro chat',
  'mobile.server.connectors.telegram.linkFooter':
    'Se abre Telegram. Termina allí y el chat aparecerá aquí.',
  'mobile.server.connectors.telegram.limit':
    'Puedes vincular hasta {count} chats. Desconecta uno para añadir otro.',
  'mobile.server.connectors.telegram.addToGroup': 'Añadir a un grupo',
  'mobile.server.connectors.telegram.openDirectChat': 'Abrir un chat directo',
  'mobile.server.connectors.telegram.groupTitle': 'Grupo de Telegram',
  'mobile.server.connectors.telegram.groupDescription':
    'El agente responde mensajes en este grupo.',
  'mobile.server.connectors.telegram.directTitle': 'Chat directo',
  'mobile.server.connectors.telegram.directDescription':
    'El agente responde mensajes en este chat.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram le pidió a Dovik que esperara. Próximo intento: {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} no recibe mensajes de Telegram en este momento. Conecta de nuevo o inténtalo más tarde.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Quitaron a Dovik de este chat. Desconecta el chat aquí o vincúlalo de nuevo.',
  'mobile.server.connectors.telegram.helpError':
    'Este chat no funciona en este momento. Conéctalo de nuevo.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Agente que responde',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Un solo agente responde en todos los chats de Telegram.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Nadie responderá los mensajes de Telegram hasta que añadas un agente.',
  'mobile.server.connectors.telegram.addAgent': 'Añadir un agente que responda',
  'mobile.server.connectors.telegram.disconnectTitle': '¿Desconectar {chat}?',
  'mobile.server.connectors.telegram.disconnectBody':
    'El agente dejará de responder mensajes en {chat}.',
  'mobile.server.connectors.telegram.disconnectKept': 'Tus agentes seguirán en el servidor.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'También se eliminará el agente.',
  'mobile.server.connectors.onServer': 'En {name}',
  'mobile.server.connectors.notSetUp': 'Sin configurar',
  'mobile.server.connectors.available': 'Conectores disponibles',
  'mobile.server.connectors.statusConnected': 'Conectado',
  'mobile.server.connectors.statusAttention': 'Atención',
  'mobile.server.connectors.statusConnecting': 'Conectando',
  'mobile.server.connectors.statusPaused': 'En pausa',
  'mobile.server.connectors.statusExpired': 'Sesión caducada',
  'mobile.server.connectors.statusNotSetUp': 'Sin configurar',
  'mobile.server.connectors.statusUnknown': 'Estado desconocido',
  'mobile.server.connectors.localOnly': 'Solo en el equipo',
  'mobile.server.connectors.readFailed': 'No se pudo cargar este conector',
  'mobile.server.connectors.unavailable':
    'Solo los propietarios y administradores de este servidor pueden configurar sus conectores.',
  'mobile.server.connectors.unsupported':
    'Actualiza Dovik en este servidor para usar este conector.',
  'mobile.server.connectors.actionFailed': '{name} no pudo hacerlo. Inténtalo de nuevo.',
  'mobile.server.connectors.openFailed': 'No se pudo abrir esta página. Inténtalo de nuevo.',
  'mobile.server.connectors.notInBrowser':
    'Conecta {name} en la aplicación Dovik de tu teléfono. En un navegador puede que no funcione.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Responder mensajes',
  'mobile.server.connectors.reconnect': 'Reconectar',
  'mobile.server.connectors.disconnect': 'Desconectar',
  'mobile.server.connectors.noAgent': 'Sin agente',
  'mobile.server.connectors.broken': 'Los agentes no pueden responder aquí en este momento.',
  'mobile.server.connectors.unanswered': 'Aquí todavía no responde ningún agente.',
  'mobile.server.connectors.addAgent': 'Añadir agente',
  'mobile.server.connectors.later': 'Más tarde',
  'mobile.server.vault.description':
    'Los agentes de {host} pueden usar lo que guardes aquí, por ejemplo, para iniciar sesión o pagar.',
  'mobile.server.vault.loadFailed': 'No se pudo cargar la bóveda',
  'mobile.server.vault.statusUnavailable':
    'La bóveda de {host} no está disponible. Reinicia Dovik allí e inténtalo de nuevo.',
  'mobile.server.vault.statusUnreadable':
    '{host} no puede leer su bóveda. Abre la bóveda en Dovik, en el equipo del servidor.',
  'mobile.server.vault.unavailable':
    'Solo los propietarios y administradores de este servidor pueden usar su bóveda.',
  'mobile.server.vault.unsupported': 'Actualiza Dovik en este servidor para usar su bóveda.',
  'mobile.server.vault.empty': 'Aún no hay nada aquí',
  'mobile.server.vault.gone': 'Esto ya no está en la bóveda.',
  'mobile.server.vault.addedBy': 'Lo añadió {name}',
  'mobile.server.vault.logins': 'Credenciales',
  'mobile.server.vault.addLogin': 'Añadir credenciales',
  'mobile.server.vault.newLogin': 'Nuevas credenciales',
  'mobile.server.vault.cards': 'Tarjetas',
  'mobile.server.vault.addCard': 'Añadir una tarjeta',
  'mobile.server.vault.newCard': 'Nueva tarjeta',
  'mobile.server.vault.cardEnding': 'Tarjeta terminada en {last4}',
  'mobile.server.vault.cardSummary': 'Termina en {last4} · Caduca {date}',
  'mobile.server.vault.contacts': 'Contactos',
  'mobile.server.vault.addContact': 'Añadir un contacto',
  'mobile.server.vault.newContact': 'Nuevo contacto',
  'mobile.server.vault.contactUntitled': 'Contacto sin nombre',
  'mobile.server.vault.apiKeys': 'Claves de API',
  'mobile.server.vault.addApiKey': 'Añadir una clave de API',
  'mobile.server.vault.newApiKey': 'Nueva clave de API',
  'mobile.server.vault.apiKeysFooter':
    'Los agentes de {host} pueden usar estas claves en sus comandos.',
  'mobile.server.vault.import': 'Importar desde un archivo CSV',
  'mobile.server.vault.importing': 'Importando…',
  'mobile.server.vault.importFooter':
    'Elige un archivo CSV con tus credenciales. {host} lo lee y añade lo que puede.',
  'mobile.server.vault.importResult': 'Importadas: {imported}. Omitidas: {skipped}.',
  'mobile.server.vault.importReadFailed': 'No se pudo leer este archivo. Elige otro.',
  'mobile.server.vault.importNotUtf8':
    'Algunas letras de este archivo no se pueden leer. Guárdalo como “CSV UTF-8” y elígelo de nuevo.',
  'mobile.server.vault.importTooLarge':
    'Este archivo es demasiado grande para {host}. Divídelo en archivos más pequeños.',
  'mobile.server.vault.importFailed': 'No se pudo importar el archivo. Inténtalo de nuevo.',
  'mobile.server.vault.importCut':
    'La conexión se cortó durante la importación. Comprueba qué credenciales ya están antes de volver a intentarlo.',
  'mobile.server.vault.website': 'Sitio web',
  'mobile.server.vault.websiteHint': 'Los agentes solo usan las credenciales en este sitio.',
  'mobile.server.vault.username': 'Usuario',
  'mobile.server.vault.password': 'Contraseña',
  'mobile.server.vault.notes': 'Notas',
  'mobile.server.vault.label': 'Etiqueta',
  'mobile.server.vault.nameOnCard': 'Nombre en la tarjeta',
  'mobile.server.vault.cardNumber': 'Número de tarjeta',
  'mobile.server.vault.expMonth': 'Mes',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Año',
  'mobile.server.vault.expYearPlaceholder': 'AAAA',
  'mobile.server.vault.securityCode': 'Código de seguridad',
  'mobile.server.vault.secretSaved': 'Guardado. Escribe otro para reemplazarlo.',
  'mobile.server.vault.secretSavedShort': 'Guardado',
  'mobile.server.vault.secretHint':
    '{host} guarda este dato secreto. Puedes reemplazarlo, pero no verlo de nuevo.',
  'mobile.server.vault.billingContact': 'Contacto de facturación',
  'mobile.server.vault.billingNone': 'Ninguno',
  'mobile.server.vault.fillSites': 'Sitios para esta tarjeta',
  'mobile.server.vault.fillSitesFooter':
    'Los agentes pueden usar la tarjeta en estos sitios. Toca un sitio para quitarlo.',
  'mobile.server.vault.removeSite': 'Quitar {site}',
  'mobile.server.vault.fullName': 'Nombre completo',
  'mobile.server.vault.address': 'Dirección',
  'mobile.server.vault.address2': 'Dirección, línea 2',
  'mobile.server.vault.postalCode': 'Código postal',
  'mobile.server.vault.city': 'Ciudad',
  'mobile.server.vault.region': 'Estado o provincia',
  'mobile.server.vault.country': 'País',
  'mobile.server.vault.countryNone': 'Sin país',
  'mobile.server.vault.countryName.AT': 'Austria',
  'mobile.server.vault.countryName.AU': 'Australia',
  'mobile.server.vault.countryName.BE': 'Bélgica',
  'mobile.server.vault.countryName.CA': 'Canadá',
  'mobile.server.vault.countryName.CH': 'Suiza',
  'mobile.server.vault.countryName.DE': 'Alemania',
  'mobile.server.vault.countryName.DK': 'Dinamarca',
  'mobile.server.vault.countryName.ES': 'España',
  'mobile.server.vault.countryName.FR': 'Francia',
  'mobile.server.vault.countryName.GB': 'Reino Unido',
  'mobile.server.vault.countryName.IE': 'Irlanda',
  'mobile.server.vault.countryName.IT': 'Italia',
  'mobile.server.vault.countryName.JP': 'Japón',
  'mobile.server.vault.countryName.NL': 'Países Bajos',
  'mobile.server.vault.countryName.PL': 'Polonia',
  'mobile.server.vault.countryName.SE': 'Suecia',
  'mobile.server.vault.countryName.US': 'Estados Unidos',
  'mobile.server.vault.phone': 'Teléfono',
  'mobile.server.vault.email': 'Correo',
  'mobile.server.vault.variableName': 'Nombre',
  'mobile.server.vault.variableNamePlaceholder': 'MI_CLAVE_API',
  'mobile.server.vault.variableNameHint':
    'Usa letras mayúsculas, cifras y “_”. Empieza con una letra.',
  'mobile.server.vault.apiKey': 'Clave',
  'mobile.server.vault.addConfirm': 'Añadir',
  'mobile.server.vault.addFailed': 'No se pudo añadir a la bóveda. Inténtalo de nuevo.',
  'mobile.server.vault.saveFailed': 'No se pudieron guardar tus cambios. Inténtalo de nuevo.',
  'mobile.server.vault.delete': 'Eliminar',
  'mobile.server.vault.deleteTitle': '¿Eliminar esto de la bóveda?',
  'mobile.server.vault.deleteBody':
    'Los agentes de {host} ya no podrán usarlo. Esta acción no se puede deshacer.',
  'mobile.server.vault.deleteConfirm': 'Eliminar',
};
