/*
 * Holds the Russian texts of the first run, in which a new user connects a server, picks or
 * designs an agent, names it and gives it a first task. The texts speak in three voices: the app
 * addresses the user as "вы", the agent asks its own questions in the first person, and the ideas
 * are words that the user sends to the agent, so they use "ты". A text moved from one group to
 * another has to change its voice as well. The entries are plain strings under full dotted keys,
 * and index.ts re-exports them as onboarding.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Builder, researcher, planner, writer and helper have three numbered ideas each, plus a role
 * title and a matching Body text; custom has only the title and the Body, because the user decides
 * what that agent does. Ideas that leave their subject open end by telling the agent to ask, as in
 * "Спроси какую", so they work when sent unchanged. Verbs and adjectives agree with the noun
 * "агент", not with {name}: "Агент Джуно готов" stays correct for a name of any gender. The colon
 * in "Выбрать: {role}" keeps the role in its base form, as in "Выбрать: Редактор". The texts
 * bodyTask and bodyRole differ in whether a task is already under way.
 */
export const messages: Catalog = {
  'mobile.onboarding.idea.builder1': 'Сделай одностраничный сайт о моём хобби.',
  'mobile.onboarding.idea.builder2':
    'Сделай маленький инструмент, который делит счёт между друзьями.',
  'mobile.onboarding.idea.builder3': 'Преврати мою таблицу в диаграмму, которой можно поделиться.',
  'mobile.onboarding.idea.researcher1': 'Сравни три ноутбука для работы в дороге.',
  'mobile.onboarding.idea.researcher2': 'Узнай, что изменилось в моей сфере за этот месяц.',
  'mobile.onboarding.idea.researcher3': 'Объясни мне одну тему за пять минут. Спроси какую.',
  'mobile.onboarding.idea.planner1':
    'Спланируй поездку на выходные для двоих с небольшим бюджетом.',
  'mobile.onboarding.idea.planner2': 'Помоги мне спланировать неделю. Спроси, какие у меня дела.',
  'mobile.onboarding.idea.planner3': 'Составь план, как выучить язык за три месяца.',
  'mobile.onboarding.idea.writer1': 'Напиши дружелюбный ответ на непростое письмо.',
  'mobile.onboarding.idea.writer2': 'Набросай короткий пост о моём проекте.',
  'mobile.onboarding.idea.writer3': 'Улучши текст, который я тебе пришлю.',
  'mobile.onboarding.idea.helper1': 'Покажи, что ты можешь для меня сделать.',
  'mobile.onboarding.idea.helper2': 'Помоги мне сегодня закончить одно дело. Спроси какое.',
  'mobile.onboarding.idea.helper3':
    'Предложи, что ты можешь делать для меня каждую неделю, чтобы сэкономить мне время.',
  'mobile.onboarding.role.builder': 'Разработчик',
  'mobile.onboarding.role.builderBody':
    'Создаёт сайты, небольшие инструменты и прототипы и следит, чтобы они работали.',
  'mobile.onboarding.role.researcher': 'Исследователь',
  'mobile.onboarding.role.researcherBody':
    'Ищет информацию, сравнивает источники и коротко рассказывает о главном, со ссылками.',
  'mobile.onboarding.role.planner': 'Организатор',
  'mobile.onboarding.role.plannerBody':
    'Превращает цели в планы, следит за сроками и напоминает, что дальше.',
  'mobile.onboarding.role.writer': 'Редактор',
  'mobile.onboarding.role.writerBody':
    'Пишет, сокращает и улучшает тексты: от быстрого ответа до длинной статьи.',
  'mobile.onboarding.role.helper': 'Помощник',
  'mobile.onboarding.role.helperBody':
    'Помогает с любыми делами и переспрашивает, если что-то непонятно.',
  'mobile.onboarding.role.custom': 'Свой агент',
  'mobile.onboarding.role.customBody': 'Вы сами решаете, что он делает и как выглядит.',
  'mobile.onboarding.role.question': 'Чем мне заниматься?',
  'mobile.onboarding.progress': 'Шаг {current} из {total}',
  'mobile.onboarding.skip': 'Пропустить',
  'mobile.onboarding.hello.title': 'Поручите дела своему первому агенту',
  'mobile.onboarding.hello.body':
    'Агент — это помощник, который сам работает на компьютере. Вы пишете, что вам нужно, а он это делает, даже когда телефон у вас в кармане.',
  'mobile.onboarding.hello.start': 'Начать',
  'mobile.onboarding.server.title': 'Где будет работать ваш агент?',
  'mobile.onboarding.server.body':
    'Ему нужен компьютер, на котором он будет работать, то есть сервер. Подключить его нужно только один раз.',
  'mobile.onboarding.server.connecting': 'Подключение к серверу {name}…',
  'mobile.onboarding.server.invitation': 'У меня есть приглашение',
  'mobile.onboarding.server.invitationBody':
    'Присоединитесь к серверу знакомых по их ссылке или QR-коду.',
  'mobile.onboarding.server.cloud': 'Сервер в облаке',
  'mobile.onboarding.server.cloudBody':
    'Мы держим его включённым днём и ночью. Ничего не нужно устанавливать.',
  'mobile.onboarding.server.computer': 'Мой компьютер',
  'mobile.onboarding.server.computerBody': 'На нём установлен Dovik, и ваш агент работает там.',
  'mobile.onboarding.server.computerTitle': 'Подключите свой компьютер',
  'mobile.onboarding.server.computerSteps':
    'Откройте Dovik на компьютере и выберите подключение телефона. Затем выйдите здесь из аккаунта, нажмите «Подключить компьютер» и отсканируйте код.',
  'mobile.onboarding.server.signOut': 'Выйти',
  'mobile.onboarding.agent.title': 'С чем вам помочь?',
  'mobile.onboarding.agent.body':
    'Начните с одного агента. Потом его можно изменить и добавить других.',
  'mobile.onboarding.agent.pickerLabel': 'Ваш первый агент',
  'mobile.onboarding.agent.choose': 'Выбрать: {role}',
  'mobile.onboarding.agent.startFromScratch': 'Создать своего',
  'mobile.onboarding.custom.title': 'Придумайте ему лицо',
  'mobile.onboarding.custom.body': 'Чтобы узнавать его среди чатов.',
  'mobile.onboarding.custom.roleLabel': 'Чем он занимается',
  'mobile.onboarding.custom.rolePlaceholder': 'Напишите так, как объяснили бы новому коллеге',
  'mobile.onboarding.name.question': 'Как меня назвать?',
  'mobile.onboarding.name.greeting': 'Привет, меня зовут {name}!',
  'mobile.onboarding.name.label': 'Имя',
  'mobile.onboarding.name.placeholder': 'Любое имя на ваш вкус',
  'mobile.onboarding.name.idea1': 'Робин',
  'mobile.onboarding.name.idea2': 'Джуно',
  'mobile.onboarding.name.idea3': 'Майло',
  'mobile.onboarding.name.idea4': 'Пиксель',
  'mobile.onboarding.name.continue': 'Продолжить',
  'mobile.onboarding.task.question': 'Что для вас сделать первым делом?',
  'mobile.onboarding.task.label': 'Первая задача',
  'mobile.onboarding.task.placeholder': 'Напишите своими словами или выберите идею',
  'mobile.onboarding.task.create': 'Создать агента {name}',
  'mobile.onboarding.task.creating': 'Создание…',
  'mobile.onboarding.task.withoutTask': 'Создать без задачи',
  'mobile.onboarding.task.failed': 'Не удалось создать агента. Повторите попытку.',
  'mobile.onboarding.ready.stamp': 'Ваш первый агент',
  'mobile.onboarding.ready.title': 'Агент {name} готов',
  'mobile.onboarding.ready.bodyTask':
    'Агент {name} уже взялся за вашу задачу. Следите за ней в чате.',
  'mobile.onboarding.ready.bodyRole': 'Агент {name} ждёт вас в чате.',
  'mobile.onboarding.ready.open': 'Открыть чат',
};
