/*
 * Describes in Spanish the apps and services that agents can be connected to. Each service has a
 * tagline, a description and at least one example request; some also have texts for signing in or
 * for a key or address. Taglines and descriptions tell the user what agents do with the service,
 * while the examples are written as the user's own message to an agent, so "mis notas" and
 * "nuestra empresa" are the user's. Service ids such as outlookMail are part of the keys and are
 * not translated, and product names stay as they are within the sentences.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The general signIn takes any service name: {name} as "Linear" gives "Inicia sesión en Linear y
 * permite el acceso". Notion has its own sentence because the user also picks a workspace there.
 * Outlook mail, Outlook calendar and OneDrive end with the same sentence about a Microsoft code,
 * so change it in all three. The Firecrawl hint must keep both facts: the address contains the API
 * key, and an empty field means trying it without one. For Google Cloud, keep the note that agents
 * act with the permissions of the account signed in on the server's computer. The Linear example
 * "file" expects the user to describe the error after it.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Inicia sesión en {name} y permite el acceso',
  'mobile.plugin.notion.tagline': 'Buscar, leer y escribir tus páginas de Notion',
  'mobile.plugin.notion.description':
    'Los agentes encuentran lo que han escrito tus colegas, mantienen las páginas al día y crean otras nuevas. Ven lo mismo que tú en Notion.',
  'mobile.plugin.notion.signIn': 'Inicia sesión en Notion y elige un espacio de trabajo',
  'mobile.plugin.notion.summary':
    'Resume lo que ha cambiado esta semana en nuestro espacio de Notion.',
  'mobile.plugin.notion.notes':
    'Convierte mis notas de hoy en una página de Notion con una lista de próximos pasos.',
  'mobile.plugin.outlookMail.tagline': 'Leer, ordenar y escribir correos en Outlook',
  'mobile.plugin.outlookMail.description':
    'Los agentes revisan tu correo de Outlook, preparan respuestas y mantienen las carpetas en orden. En la primera tarea, el agente te da un código para iniciar sesión en Microsoft.',
  'mobile.plugin.outlookMail.unread': '¿Qué correos sin leer de Outlook necesitan respuesta hoy?',
  'mobile.plugin.outlookMail.draft':
    'Prepara un recordatorio amable para los correos que nadie ha respondido.',
  'mobile.plugin.outlookCalendar.tagline': 'Ver y planificar las citas de Outlook',
  'mobile.plugin.outlookCalendar.description':
    'Los agentes saben cuándo tienes tiempo, planifican reuniones y te avisan si dos citas coinciden. En la primera tarea, el agente te da un código para iniciar sesión en Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    '¿Cómo es mi semana y cuándo tengo tiempo para concentrarme?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Busca citas de Outlook que coincidan y propón nuevas horas.',
  'mobile.plugin.onedrive.tagline': 'Buscar y leer tus archivos de OneDrive',
  'mobile.plugin.onedrive.description':
    'Los agentes buscan documentos en tu OneDrive y trabajan con lo que dicen. En la primera tarea, el agente te da un código para iniciar sesión en Microsoft.',
  'mobile.plugin.onedrive.find': 'Busca en OneDrive la última versión de nuestra lista de precios.',
  'mobile.plugin.linear.tagline': 'Buscar, escribir y actualizar incidencias en Linear',
  'mobile.plugin.linear.description':
    'Los agentes saben en qué trabajan tus colegas, crean incidencias desde un chat y las mantienen al día.',
  'mobile.plugin.linear.mine': '¿Cuáles de mis incidencias de Linear vencen esta semana?',
  'mobile.plugin.linear.file':
    'Crea una incidencia en Linear para el error que te describo a continuación.',
  'mobile.plugin.sentry.tagline': 'Investigar los errores de tus aplicaciones',
  'mobile.plugin.sentry.description':
    'Los agentes leen los errores que Sentry ha registrado, encuentran qué tienen en común y proponen una solución.',
  'mobile.plugin.sentry.new': '¿Qué errores de Sentry son nuevos desde ayer?',
  'mobile.plugin.context7.tagline': 'Documentación actual de cualquier biblioteca',
  'mobile.plugin.context7.description':
    'Los agentes que programan consultan cómo funciona una biblioteca en la versión que usas, en vez de fiarse de lo que recuerdan.',
  'mobile.plugin.context7.lookUp':
    '¿Cómo leo un archivo línea por línea en la última versión de Node.js?',
  'mobile.plugin.braveSearch.tagline': 'Buscar páginas web, noticias, imágenes y lugares',
  'mobile.plugin.braveSearch.description':
    'Los agentes buscan en la web con el índice independiente de Brave. Necesitas una clave de API de Brave.',
  'mobile.plugin.braveSearch.news': '¿Qué ha publicado la prensa sobre nuestra empresa este mes?',
  'mobile.plugin.firecrawl.tagline': 'Convertir sitios web en texto y tablas',
  'mobile.plugin.firecrawl.description':
    'Los agentes leen sitios web enteros y reúnen su contenido. Con tu propia dirección de Firecrawl pueden hacer más, y más a menudo.',
  'mobile.plugin.firecrawl.address': 'Tu dirección MCP',
  'mobile.plugin.firecrawl.addressHint':
    'Contiene tu clave de API. Deja esto vacío para probar Firecrawl sin clave.',
  'mobile.plugin.firecrawl.docs': 'Dónde encontrar tu dirección',
  'mobile.plugin.firecrawl.prices': 'Compara en una tabla los precios de estos tres sitios web.',
  'mobile.plugin.apify.tagline': 'Herramientas listas para reunir datos de la web',
  'mobile.plugin.apify.description':
    'Los agentes eligen entre miles de herramientas que leen redes sociales, mapas, tiendas y otros sitios web. Necesitas un token de API de Apify.',
  'mobile.plugin.apify.token': 'Token de API',
  'mobile.plugin.apify.reviews': 'Reúne las últimas reseñas de nuestra cafetería y resúmelas.',
  'mobile.plugin.googleCloud.tagline': 'Cuidar de tus proyectos en Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Los agentes trabajan con el programa gcloud en el equipo de tu servidor, con los permisos de la cuenta que tenga ahí la sesión iniciada.',
  'mobile.plugin.googleCloud.cost':
    '¿Cuál de nuestros proyectos de Google Cloud no ha tenido tráfico últimamente?',
  'mobile.plugin.figma.tagline': 'Crear a partir del diseño abierto en Figma',
  'mobile.plugin.figma.description':
    'Los agentes leen el diseño que tienes abierto en la aplicación Figma, en el equipo donde trabajan.',
  'mobile.plugin.figma.build': 'Crea la página que tengo seleccionada en Figma.',
};
