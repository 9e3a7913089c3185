/*
 * Maps `error.provider.` keys to Spanish texts for what can go wrong with AI providers:
 * downloading and verifying their programs, starting them, signing in, setting up custom endpoints
 * and running a turn. It is plain data with no logic, so a caller picks the key and a formatter
 * elsewhere has to fill the names in braces. Near-identical entries exist because the user's next
 * step differs: a damaged download is fetched again, a busy CLI is waited for, and a rejected key
 * is typed again. Merging such entries would lose that advice.
 */
import type { Catalog } from '../catalog';

/**
 * Minimum versions are literal text while `{version}` is filled in: with 2.1.200, `claudeOutdated`
 * reads "Claude Code 2.1.200 es demasiado antiguo. Actualízalo a la versión 2.1.232 o posterior."
 * Raising a required version means editing the sentence too. `{name}` is a program in
 * `releaseNoDownload` but a header in `headerValueMissing`. `{reason}` follows a full stop in
 * `requestFailed`, so it should be a complete sentence. Four OpenCode texts end in `\n{detail}`,
 * which puts the detail on its own line. Backticks are ordinary characters here, marking commands
 * that must stay untranslated.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik no pudo añadir sus herramientas a Codex. Comprueba que el config.toml de Codex sea válido y se pueda modificar, y reinicia Dovik.',
  'error.provider.computerUseConfig':
    'Dovik no pudo añadir el uso del equipo a Codex. Comprueba que el config.toml de Codex sea válido y se pueda modificar, y reinicia Dovik. Para seguir sin él, desactiva el uso del equipo en los ajustes del agente.',
  'error.provider.codexUnresponsive':
    'Codex dejó de responder, así que Dovik lo cerró. Inténtalo de nuevo.',
  'error.provider.acpUnresponsive':
    'Dovik cerró {provider} porque no respondió a tiempo. Inténtalo de nuevo.',
  'error.provider.acpMcpNotLoaded':
    'Las herramientas de Dovik no se cargaron en {provider}, así que este agente no puede usarlas ni hablar con otros agentes. Puede que tu organización bloquee allí los servidores MCP locales. Pide a un administrador que los permita e inténtalo de nuevo.',
  'error.provider.endpointsReadOnly':
    'Los proveedores personalizados guardados no se pueden leer o los guardó una versión más reciente de Dovik. Actualiza Dovik para cambiarlos.',
  'error.provider.endpointNoSecureStorage':
    'Este equipo no tiene un lugar seguro para una clave de API o un encabezado. Quítalos o usa un proveedor personalizado que no los necesite.',
  'error.provider.endpointDuplicate':
    'Ya hay un proveedor personalizado guardado con este ID. Quítalo primero o usa otro ID.',
  'error.provider.endpointNotSaved':
    'Este proveedor personalizado ya no está guardado. Recarga la lista e inténtalo de nuevo.',
  'error.provider.endpointKeyForNewAddress':
    'La dirección tiene otro host u otro puerto. Escribe de nuevo la clave de API y los encabezados, para que los guardados no se envíen a la nueva dirección.',
  'error.provider.endpointSecretUnreadable':
    'Este equipo no puede leer la clave de API y los encabezados guardados. Escríbelos de nuevo.',
  'error.provider.discoveryTimeout':
    '{host} no respondió a tiempo. Comprueba que el servidor esté en marcha e inténtalo de nuevo.',
  'error.provider.discoveryUnreachable':
    'Dovik no pudo conectarse a {host}. Comprueba la dirección y que el servidor esté en marcha.',
  'error.provider.discoveryRedirect':
    'El servidor de {host} remite a otra dirección. Escribe su dirección final.',
  'error.provider.discoveryRefused':
    'El servidor de {host} rechazó la solicitud. Revisa la clave de API y los encabezados.',
  'error.provider.discoveryHttp':
    'El servidor de {host} respondió con HTTP {status}. Revisa la dirección e inténtalo de nuevo.',
  'error.provider.discoveryTooLarge':
    'La lista de modelos de {host} es demasiado grande. Escribe los modelos a mano.',
  'error.provider.discoveryInvalid':
    'El servidor de {host} no envió una lista de modelos como la de OpenAI. Revisa la dirección.',
  'error.provider.detectionSettingsReadOnly':
    'Los ajustes de detección no se pueden leer o los guardó una versión más reciente de Dovik. Actualiza Dovik para cambiarlos.',
  'error.provider.detectionEntryInvalid':
    'Escribe una dirección http:// o https:// sin contraseña, o la ruta completa de una carpeta.',
  'error.provider.detectionEntriesTooMany':
    'Hay demasiadas direcciones y carpetas. Quita algunas y guarda de nuevo.',
  'error.provider.credentialFileUnreadable':
    'No se puede leer el archivo de inicio de sesión de este proveedor. Inicia sesión de nuevo en el proveedor.',
  'error.provider.credentialFileTooLarge':
    'El archivo de inicio de sesión de este proveedor es demasiado grande. Inicia sesión de nuevo en el proveedor.',
  'error.provider.archiveSpecialFile':
    'La descarga contiene un enlace o un archivo especial, así que Dovik no la instaló. Descárgala de nuevo.',
  'error.provider.archiveUnsafePath':
    'La descarga contiene un archivo con una ruta no segura, así que Dovik no la instaló. Descárgala de nuevo.',
  'error.provider.runtimeSpecialFile':
    'El programa instalado contiene un enlace o un archivo especial. Quita el programa y descárgalo de nuevo.',
  'error.provider.codexArchivePath':
    'La descarga de Codex contiene un archivo inesperado. Descarga Codex de nuevo.',
  'error.provider.codexVersionUnexpected':
    'La descarga de Codex tiene una versión inesperada. Descarga Codex de nuevo.',
  'error.provider.claudeArchivePath':
    'La descarga de Claude contiene un archivo inesperado. Descarga Claude de nuevo.',
  'error.provider.claudePackageMismatch':
    'La descarga de Claude no es el paquete esperado. Descarga Claude de nuevo.',
  'error.provider.claudeChecksum': 'La descarga de Claude está dañada. Descarga Claude de nuevo.',
  'error.provider.claudeLicenseChecksum':
    'El archivo de licencia de la descarga de Claude está dañado. Descarga Claude de nuevo.',
  'error.provider.opencodeArchivePath':
    'La descarga de OpenCode contiene un archivo inesperado. Descarga OpenCode de nuevo.',
  'error.provider.opencodePackageMismatch':
    'La descarga de OpenCode no es el paquete esperado. Descarga OpenCode de nuevo.',
  'error.provider.opencodeChecksum':
    'La descarga de OpenCode está dañada. Descarga OpenCode de nuevo.',
  'error.provider.opencodeLicenseChecksum':
    'El archivo de licencia de la descarga de OpenCode está dañado. Descarga OpenCode de nuevo.',
  'error.provider.grokChecksum': 'La descarga de Grok está dañada. Descarga Grok de nuevo.',
  'error.provider.grokLicenseChecksum':
    'El archivo de licencia de la descarga de Grok está dañado. Descarga Grok de nuevo.',
  'error.provider.grokNoticesChecksum':
    'El archivo de avisos de la descarga de Grok está dañado. Descarga Grok de nuevo.',
  'error.provider.bunArchivePath':
    'La descarga de Bun contiene un archivo inesperado. Descarga Bun de nuevo.',
  'error.provider.bunPackageMismatch':
    'La descarga de Bun no es el paquete esperado. Descarga Bun de nuevo.',
  'error.provider.bunChecksum': 'La descarga de Bun está dañada. Descarga Bun de nuevo.',
  'error.provider.bunLicenseChecksum':
    'El archivo de licencia de la descarga de Bun está dañado. Descarga Bun de nuevo.',
  'error.provider.bunxDamaged':
    'El iniciador de paquetes de Bun falta o está dañado. Descarga Bun de nuevo.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik no pudo buscar nuevas versiones de los proveedores. Revisa la conexión a internet e inténtalo de nuevo.',
  'error.provider.runtimesUnsupported':
    'Dovik no puede descargar programas de proveedores en este sistema.',
  'error.provider.closing': 'Dovik se está cerrando. Ábrelo de nuevo para continuar.',
  'error.provider.removeWhileOn': 'Desactiva primero este proveedor y luego quita su descarga.',
  'error.provider.removeWhileDownloading': 'Espera a que termine la descarga y luego quítala.',
  'error.provider.removeIncomplete':
    'Otro programa está usando los archivos de esta CLI. Cierra ese programa e inténtalo de nuevo.',
  'error.provider.removeDownloadsFailed':
    'No se pudieron quitar estas CLI descargadas: {providers}. Cierra los programas que las usan e inténtalo de nuevo.',
  'error.provider.cliOverride':
    'La ruta de esta CLI está definida a mano. Quita esa ruta y luego actualiza en Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'La actualización del programa no terminó. Inténtalo de nuevo.',
  'error.provider.downloadHttp':
    'No se pudo descargar el programa (HTTP {status}). Inténtalo más tarde.',
  'error.provider.downloadNoData': 'La descarga del programa estaba vacía. Inténtalo de nuevo.',
  'error.provider.downloadSize':
    'El programa descargado tiene un tamaño inesperado. Descárgalo de nuevo.',
  'error.provider.downloadIntegrity':
    'El programa descargado no pasó la comprobación de seguridad. Descárgalo de nuevo.',
  'error.provider.runtimeReplacing':
    'Otra copia de Dovik está instalando este programa. Espera a que termine e inténtalo de nuevo.',
  'error.provider.runtimeFilesInUse':
    'Otra aplicación está usando los archivos de este programa. Ciérrala e instala el programa de nuevo.',
  'error.provider.metadataHttp':
    'No se pudieron cargar los datos del programa (HTTP {status}). Inténtalo más tarde.',
  'error.provider.metadataIntegrity':
    'Los datos del programa no pasaron la comprobación de seguridad. Inténtalo de nuevo.',
  'error.provider.diskSpace':
    'No hay suficiente espacio libre en el disco para este proveedor. Libera espacio e inténtalo de nuevo.',
  'error.provider.unexpectedVersion':
    'El programa indica una versión inesperada. Descárgalo de nuevo.',
  'error.provider.metadataNoData': 'Los datos del programa estaban vacíos. Inténtalo de nuevo.',
  'error.provider.metadataTooLarge':
    'Los datos del programa son demasiado grandes. Inténtalo más tarde.',
  'error.provider.requestFailed': 'Dovik no pudo cargar {url}. {reason}',
  'error.provider.installRecordMismatch':
    'El programa no coincide con el registro de su instalación. Descarga el programa de nuevo.',
  'error.provider.runtimeChecksum':
    'Los archivos del programa de este proveedor están dañados. Descarga el programa de nuevo.',
  'error.provider.codexReleaseShape':
    'Dovik no puede leer la lista de versiones de Codex. Actualiza Dovik e inténtalo de nuevo.',
  'error.provider.codexReleaseNoDownload':
    'Esta versión de Codex no tiene para este equipo ninguna descarga que Dovik pueda comprobar.',
  'error.provider.claudeReleaseShape':
    'Dovik no puede leer la lista de versiones de Claude. Actualiza Dovik e inténtalo de nuevo.',
  'error.provider.grokReleaseVersion':
    'Dovik no puede leer el número de esta versión de Grok. Actualiza Dovik e inténtalo de nuevo.',
  'error.provider.blockedListShape':
    'Dovik no puede leer la lista de versiones bloqueadas. Actualiza Dovik e inténtalo de nuevo.',
  'error.provider.releaseNoDownload':
    'Esta versión de {name} no tiene ninguna descarga que Dovik pueda comprobar.',
  'error.provider.releaseSizeUnknown':
    'Esta versión no indica el tamaño de su descarga. Inténtalo más tarde.',
  'error.provider.releaseMetadataNotObject':
    'No se pueden leer los datos de esta versión. Inténtalo más tarde.',
  'error.provider.releaseCheckHttp':
    'Dovik no pudo comprobar si hay una versión nueva (HTTP {status}). Inténtalo más tarde.',
  'error.provider.releaseMetadataTooLarge':
    'Los datos de esta versión son demasiado grandes. Inténtalo más tarde.',
  'error.provider.idInvalid':
    'El ID de un proveedor solo puede tener letras minúsculas, cifras, `-` y `_`.',
  'error.provider.baseUrlInvalid':
    'La URL base no es una dirección web. Revísala y guarda de nuevo.',
  'error.provider.baseUrlProtocol': 'La URL base debe empezar por http:// o https://.',
  'error.provider.baseUrlCredentials':
    'La URL base no puede contener un nombre de usuario ni una contraseña. Ponlos en un encabezado.',
  'error.provider.modelsRequired': 'Añade al menos un modelo.',
  'error.provider.modelsTooMany': 'Hay demasiados modelos. Quita algunos y guarda de nuevo.',
  'error.provider.modelIdCharacter':
    'El ID de un modelo tiene un carácter no permitido. Revisa los ID y guarda de nuevo.',
  'error.provider.modelIdDuplicate': 'Dos modelos tienen el mismo ID. Cambia uno de ellos.',
  'error.provider.contextWindowInvalid':
    'La ventana de contexto de un modelo debe ser un número entero de tokens entre {min} y {max}.',
  'error.provider.headersTooMany': 'Hay demasiados encabezados. Quita algunos y guarda de nuevo.',
  'error.provider.headerNameCharacter':
    'El nombre de un encabezado tiene un carácter que HTTP no permite. Revisa los nombres y guarda de nuevo.',
  'error.provider.headerNameTooLong':
    'El nombre de un encabezado es demasiado largo. Acórtalo y guarda de nuevo.',
  'error.provider.headerNameDuplicate':
    'Dos encabezados tienen el mismo nombre. Cambia uno de ellos.',
  'error.provider.headerValueInvalid':
    'El valor de un encabezado falta o es demasiado largo. Revisa los valores y guarda de nuevo.',
  'error.provider.headerValueMissing': 'Escribe el valor del encabezado {name}.',
  'error.provider.apiKeyTooLong':
    'La clave de API es demasiado larga. Comprueba que copiaste solo la clave.',
  'error.provider.localOnly':
    'Los proveedores solo se pueden cambiar en el equipo donde trabajan los agentes.',
  'error.provider.keyRequired': 'Escribe la clave de este proveedor.',
  'error.provider.keyTooLong':
    'La clave de este proveedor es demasiado larga. Comprueba que copiaste solo la clave.',
  'error.provider.keyInvalidCharacters':
    'La clave de este proveedor tiene un espacio u otro carácter que ninguna clave lleva. Cópiala de nuevo.',
  'error.provider.noModel':
    'El proveedor elegido no tiene ningún modelo que puedas usar ahora. Elige otro proveedor.',
  'error.provider.noModelNamed':
    'No hay ningún modelo de {provider} que puedas usar ahora. Elige otro proveedor.',
  'error.provider.acpNoModels':
    'Esta CLI no indicó ningún modelo, así que Dovik no tiene ninguno que ofrecer. Revisa la CLI y recarga los proveedores.',
  'error.provider.endpointRemoveBusy':
    'Este proveedor personalizado está en uso. Espera a que terminen el turno actual y la cola, y luego quítalo.',
  'error.provider.codexOutdated':
    'Codex CLI {version} es demasiado antigua. Actualízala a la versión 0.156.0 o posterior.',
  'error.provider.codexNotStarted': 'Codex CLI está instalada, pero no se inicia.',
  'error.provider.codexNotStartedHint':
    'Codex CLI está instalada, pero no se inicia. Ejecuta `codex --version` en una terminal nueva para ver por qué.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT está descargado, pero no se inicia. Descárgalo de nuevo en Dovik.',
  'error.provider.codexMissing':
    'ChatGPT aún no está descargado. Descárgalo en Dovik para continuar.',
  'error.provider.claudeOutdated':
    'Claude Code {version} es demasiado antiguo. Actualízalo a la versión 2.1.232 o posterior.',
  'error.provider.claudeNotStarted': 'Claude CLI está instalada, pero no se inicia.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI está instalada, pero no se inicia. Ejecuta `claude --version` en una terminal nueva para ver por qué.',
  'error.provider.claudeManagedNotStarted':
    'Claude está descargado, pero no se inicia. Descárgalo de nuevo en Dovik.',
  'error.provider.claudeMissing':
    'Claude aún no está descargado. Descárgalo en Dovik para continuar.',
  'error.provider.grokOutdated':
    'Grok CLI {version} es demasiado antigua. Actualízala a la versión 1.0.5 o posterior.',
  'error.provider.grokNotStarted': 'Grok CLI está instalada, pero no se inicia.',
  'error.provider.grokNotStartedHint':
    'Grok CLI está instalada, pero no se inicia. Ejecuta `grok --version` en una terminal nueva para ver por qué.',
  'error.provider.grokMissing': 'Grok aún no está descargado. Descárgalo en Dovik para continuar.',
  'error.provider.opencodeNotStarted':
    'OpenCode no se inicia. Ejecuta `opencode --version` en una terminal para ver por qué.',
  'error.provider.opencodeMissing':
    'OpenCode aún no está descargado. Descárgalo en Dovik para continuar.',
  'error.provider.codexVersionUnreadable':
    'No se pudo leer la versión de Codex CLI. Actualiza Codex CLI e inténtalo de nuevo.',
  'error.provider.claudeVersionUnreadable':
    'No se pudo leer la versión de Claude CLI. Actualiza Claude CLI e inténtalo de nuevo.',
  'error.provider.grokVersionUnreadable':
    'No se pudo leer la versión de Grok CLI. Actualiza Grok CLI e inténtalo de nuevo.',
  'error.provider.opencodeVersionUnreadable':
    'No se pudo leer la versión de OpenCode. Actualiza OpenCode e inténtalo de nuevo.',
  'error.provider.bunVersionUnreadable':
    'No se pudo leer la versión de Bun. Descarga Bun de nuevo.',
  'error.provider.connectBeforeProfile':
    'Conecta primero el proveedor elegido y luego crea el perfil.',
  'error.provider.cliNotReady':
    'La CLI de {provider} no está lista o nadie ha iniciado sesión en ella. Conéctala en los ajustes de proveedores.',
  'error.provider.cliTimedOut':
    '{provider} no respondió a tiempo. Puede que el equipo esté ocupado. Dovik lo intentará de nuevo por su cuenta.',
  'error.provider.cliTimedOutRefresh':
    '{provider} no respondió a tiempo. Puede que el equipo esté ocupado. Recarga los proveedores para intentarlo de nuevo.',
  'error.provider.acpStartTimedOut':
    'El inicio de {provider} tardó más de {seconds} segundos. Puede que el equipo esté ocupado. Inténtalo más tarde.',
  'error.provider.acpModelsTimedOut':
    'Los modelos de {provider} no llegaron en {seconds} segundos. Puede que el equipo esté ocupado. Inténtalo más tarde.',
  'error.provider.startStopped':
    'Dovik dejó de iniciar {provider} porque falló varias veces seguidas. Recarga los proveedores para intentarlo de nuevo.',
  'error.provider.tempDiskSpace':
    'Para iniciar {provider}, el equipo necesita al menos 1 GB de espacio libre en el disco. Libera espacio y recarga los proveedores.',
  'error.provider.noCodeSignIn':
    'No puedes iniciar sesión en {provider} con un código. Elige otra forma de iniciar sesión.',
  'error.provider.codeLoginNoLink':
    'El proveedor no dio ningún enlace para iniciar sesión. Inténtalo de nuevo.',
  'error.provider.hostSignInEnded':
    'El inicio de sesión en {provider} no terminó. Inténtalo de nuevo.',
  'error.provider.codeLoginNotWaiting':
    'Ningún inicio de sesión espera este código. Inicia sesión de nuevo.',
  'error.provider.codeLoginBadCode': 'Pega el código que muestra la página de inicio de sesión.',
  'error.provider.codeLoginRefused': 'El proveedor no aceptó el código. Inicia sesión de nuevo.',
  'error.provider.codeLoginUnsupported':
    'Este servidor no admite códigos pegados. Inicia sesión en el navegador del equipo del servidor.',
  'error.provider.cliBusyRetry':
    'La CLI de {provider} está en medio de un turno. Espera a que termine e inténtalo de nuevo.',
  'error.provider.cliSigningIn':
    'La CLI de {provider} está iniciando sesión. Termina o cancela el inicio de sesión y luego recarga.',
  'error.provider.cliBusyUpdate':
    'La CLI de {provider} está en medio de un turno. Espera a que termine y luego actualiza.',
  'error.provider.cliSelectFailed':
    'Dovik no pudo cambiar a la CLI que instaló. Descárgala de nuevo.',
  'error.provider.noAuthenticatedAccount':
    'El inicio de sesión en {provider} no dio ninguna cuenta. Inicia sesión de nuevo.',
  'error.provider.signInExpired':
    'El inicio de sesión en {provider} ha caducado. Inicia sesión de nuevo para continuar.',
  'error.provider.cliActivateFailed':
    'Dovik no pudo activar la CLI que instaló. Descárgala de nuevo.',
  'error.provider.cliBusyReconnect':
    'La CLI de {provider} está en medio de un turno. Espera a que termine y luego conéctala de nuevo.',
  'error.provider.cliBusySignOut':
    'La CLI de {provider} está en medio de un turno. Espera a que termine y luego desconéctala.',
  'error.provider.opencodeCredentialsRejected':
    'El proveedor del modelo no aceptó la clave de API. Corrige la clave de OpenCode en los ajustes o ejecuta `opencode auth login` para definir la clave del proveedor. Luego inténtalo de nuevo o elige otro modelo.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode no tiene sesión iniciada en {provider}. Elige un modelo marcado como “Free”, pega una clave de OpenCode Go en los ajustes de OpenCode o ejecuta `opencode auth login` en una terminal. Luego inténtalo de nuevo.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode no tiene sesión iniciada en el proveedor de este modelo. Elige un modelo marcado como “Free”, pega una clave de OpenCode Go en los ajustes de OpenCode o ejecuta `opencode auth login` en una terminal. Luego inténtalo de nuevo.',
  'error.provider.customEndpointKeyRefused':
    'El proveedor personalizado {provider} no aceptó su clave de API o sus encabezados. Escríbelos de nuevo en Ajustes del servidor → Proveedores de IA e inténtalo de nuevo.',
  'error.provider.customEndpointKeyMissing':
    'El proveedor personalizado {provider} necesita una clave de API. Añádela en Ajustes del servidor → Proveedores de IA e inténtalo de nuevo.',
  'error.provider.opencodeKeyExpired':
    'La clave de API de OpenCode ha caducado. Crea una nueva en OpenCode Console, pégala en los ajustes de OpenCode e inténtalo de nuevo.',
  'error.provider.opencodeServiceFailure':
    'OpenCode no pudo terminar este turno porque falló un servicio de su equipo. Inténtalo de nuevo. Si vuelve a ocurrir, conecta OpenCode otra vez en los ajustes.',
  'error.provider.opencodeRateLimited':
    'El proveedor del modelo recibe demasiadas solicitudes. Espera unos minutos o elige otro modelo e inténtalo de nuevo.\n{detail}',
  'error.provider.opencodeBilling':
    'El proveedor del modelo rechazó la solicitud por un problema de pago de la cuenta. Esperar no ayuda: añade allí un método de pago o saldo, o elige otro modelo.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'El proveedor del modelo de OpenCode no pudo recibir un archivo. Elige otro modelo para seguir. Revisa tus rutinas guardadas antes de crearlas de nuevo.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Este modelo no puede leer un archivo o una imagen de este chat. Elige un modelo que lea archivos y envía el mensaje de nuevo.',
};
