/*
 * Holds the Russian descriptions of the apps that agents can use, such as Notion, Outlook, Linear
 * and Figma. An app has a short tagline, a description of what agents can do with it and how
 * access works, and one or more sample requests. Taglines and descriptions speak to the user as
 * "вы"; the samples are the user's own words to an agent, so their commands use "ты". The catalog
 * is re-exported by index.ts as plugin.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The general sign-in text takes the app's name, so Linear gives "Войдите в Linear и разрешите
 * доступ"; Notion has its own text because the user also chooses a workspace there. That workspace
 * is Notion's, so it is "рабочее пространство" and not the "рабочая папка" of an agent.
 * Descriptions state what access requires and must keep it: the three Microsoft apps give a
 * sign-in code at the first task, Brave and Apify need a key or token, and Google Cloud uses the
 * rights of the account signed in on the server's computer. The Firecrawl address contains the API
 * key, but the field may stay empty.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Войдите в {name} и разрешите доступ',
  'mobile.plugin.notion.tagline': 'Поиск, чтение и правка страниц в Notion',
  'mobile.plugin.notion.description':
    'Агенты находят записи вашей команды, обновляют страницы и создают новые. Им видно то же, что и вам в Notion.',
  'mobile.plugin.notion.signIn': 'Войдите в Notion и выберите рабочее пространство',
  'mobile.plugin.notion.summary': 'Расскажи коротко, что изменилось у нас в Notion за эту неделю.',
  'mobile.plugin.notion.notes':
    'Сделай из моих сегодняшних заметок страницу в Notion со списком следующих шагов.',
  'mobile.plugin.outlookMail.tagline': 'Чтение, сортировка и отправка писем в Outlook',
  'mobile.plugin.outlookMail.description':
    'Агенты просматривают вашу почту в Outlook, готовят ответы и держат папки в порядке. При первой задаче агент даст вам код для входа в Microsoft.',
  'mobile.plugin.outlookMail.unread':
    'На какие непрочитанные письма в Outlook нужно ответить сегодня?',
  'mobile.plugin.outlookMail.draft':
    'Набросай вежливое напоминание к письмам, на которые никто не ответил.',
  'mobile.plugin.outlookCalendar.tagline': 'Просмотр и планирование встреч в Outlook',
  'mobile.plugin.outlookCalendar.description':
    'Агенты знают, когда вы свободны, планируют встречи и предупреждают о пересечениях. При первой задаче агент даст вам код для входа в Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    'Как выглядит моя неделя и когда будет время сосредоточиться?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Найди в Outlook встречи, которые пересекаются, и предложи другое время.',
  'mobile.plugin.onedrive.tagline': 'Поиск и чтение файлов в OneDrive',
  'mobile.plugin.onedrive.description':
    'Агенты ищут документы в вашем OneDrive и работают с их содержимым. При первой задаче агент даст вам код для входа в Microsoft.',
  'mobile.plugin.onedrive.find': 'Найди в OneDrive последнюю версию нашего прайс-листа.',
  'mobile.plugin.linear.tagline': 'Поиск, создание и обновление задач в Linear',
  'mobile.plugin.linear.description':
    'Агенты знают, над чем работает ваша команда, заводят задачи прямо из чата и обновляют их.',
  'mobile.plugin.linear.mine': 'Какие мои задачи в Linear нужно закончить на этой неделе?',
  'mobile.plugin.linear.file': 'Заведи в Linear задачу на ошибку, которую я сейчас опишу.',
  'mobile.plugin.sentry.tagline': 'Разбор ошибок ваших приложений',
  'mobile.plugin.sentry.description':
    'Агенты читают ошибки, собранные Sentry, находят в них общее и предлагают исправление.',
  'mobile.plugin.sentry.new': 'Какие ошибки появились в Sentry со вчерашнего дня?',
  'mobile.plugin.context7.tagline': 'Свежая документация к любой библиотеке',
  'mobile.plugin.context7.description':
    'Агенты, которые пишут код, смотрят, как библиотека работает в вашей версии, а не полагаются на память.',
  'mobile.plugin.context7.lookUp': 'Как в последней версии Node.js прочитать файл построчно?',
  'mobile.plugin.braveSearch.tagline': 'Поиск сайтов, новостей, картинок и мест',
  'mobile.plugin.braveSearch.description':
    'Агенты ищут в интернете по независимому индексу Brave. Нужен API-ключ от Brave.',
  'mobile.plugin.braveSearch.news': 'Что пресса писала о нашей компании в этом месяце?',
  'mobile.plugin.firecrawl.tagline': 'Превращение сайтов в тексты и таблицы',
  'mobile.plugin.firecrawl.description':
    'Агенты читают сайты целиком и собирают с них сведения. С вашим собственным адресом Firecrawl они могут больше и чаще.',
  'mobile.plugin.firecrawl.address': 'Ваш адрес MCP',
  'mobile.plugin.firecrawl.addressHint':
    'В нём есть ваш API-ключ. Оставьте поле пустым, чтобы попробовать Firecrawl без ключа.',
  'mobile.plugin.firecrawl.docs': 'Где найти адрес',
  'mobile.plugin.firecrawl.prices': 'Сравни в таблице цены на этих трёх сайтах.',
  'mobile.plugin.apify.tagline': 'Готовые инструменты для сбора данных из интернета',
  'mobile.plugin.apify.description':
    'Агенты выбирают из тысяч инструментов, которые читают соцсети, карты, магазины и другие сайты. Нужен API-токен от Apify.',
  'mobile.plugin.apify.token': 'API-токен',
  'mobile.plugin.apify.reviews': 'Собери последние отзывы о нашем кафе и подведи итог.',
  'mobile.plugin.googleCloud.tagline': 'Управление проектами в Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Агенты работают с программой gcloud на компьютере сервера, с правами аккаунта, под которым там выполнен вход.',
  'mobile.plugin.googleCloud.cost':
    'У какого из наших проектов в Google Cloud в последнее время не было трафика?',
  'mobile.plugin.figma.tagline': 'Вёрстка по макету, открытому в Figma',
  'mobile.plugin.figma.description':
    'Агенты читают макет, открытый в приложении Figma на том компьютере, где они работают.',
  'mobile.plugin.figma.build': 'Сверстай страницу, выделенную в Figma.',
};
