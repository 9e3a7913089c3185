/*
 * Supplies the Russian wording for signing in on the phone: by emailed code, by scanning a QR
 * code, and the camera permission and scanner screens around that. It is a constant lookup table
 * from message keys to text, with no logic of its own. Keys are grouped by screen, while failures
 * sit in two groups, one for the email flow and one for pairing, sessions and profile changes.
 * Some values carry placeholders in braces that have to be filled before the text is shown.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The braces are ordinary characters in quoted strings, not template literals, so TypeScript does
 * not fill them in; the names {time}, {email} and {code} must stay untranslated and spelled the
 * same as the values supplied for them. In checkAgainIn, tryAgainIn and resendIn, {time} follows
 * «через», so it has to read as a remaining duration, not a clock time: with 0:30 the button reads
 * «Повторить через 0:30».
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Вход по почте',
  'mobile.auth.email.description':
    'Мы пришлём вам код для входа. Пароль не нужен, а для нового адреса сразу создаётся аккаунт.',
  'mobile.auth.email.label': 'Ваш адрес эл. почты',
  'mobile.auth.email.placeholder': 'name@example.com',
  'mobile.auth.email.send': 'Отправить код',
  'mobile.auth.email.sending': 'Отправка кода…',
  'mobile.auth.email.checkDelivery': 'Проверить снова',
  'mobile.auth.email.checkAgainIn': 'Проверить через {time}',
  'mobile.auth.email.tryAgainIn': 'Повторить через {time}',
  'mobile.auth.email.useQrCode': 'Сканировать код',
  'mobile.auth.email.codeTitle': 'Проверьте почту',
  'mobile.auth.email.codeSent': 'Мы отправили код на {email}. Письмо может идти около минуты.',
  'mobile.auth.email.codeLabel': 'Код из письма',
  'mobile.auth.email.codeResent': 'Новый код уже в пути.',
  'mobile.auth.email.developmentCode': 'Код для разработки: {code}',
  'mobile.auth.email.verifying': 'Выполняется вход…',
  'mobile.auth.email.verified': 'Вход выполнен',
  'mobile.auth.email.resend': 'Отправить новый код',
  'mobile.auth.email.resendIn': 'Отправить снова через {time}',
  'mobile.auth.email.resending': 'Отправка нового кода…',
  'mobile.auth.email.sendNewCode': 'Отправить новый код',
  'mobile.auth.email.changeEmail': 'Указать другой адрес',
  'mobile.auth.email.error.codeExpired': 'Срок действия кода истёк. Запросите новый.',
  'mobile.auth.email.error.codeIncorrect': 'Код неверный. Проверьте письмо и повторите попытку.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Мы не уверены, что код отправлен. Нажмите «Проверить снова», чтобы продолжить.',
  'mobile.auth.email.error.invalidEmail': 'Введите правильный адрес эл. почты.',
  'mobile.auth.email.error.sendFailed': 'Не удалось отправить код. Повторите попытку.',
  'mobile.auth.email.error.tooManyAttempts': 'Слишком много неверных кодов. Запросите новый.',
  'mobile.auth.email.error.verifyFailed': 'Не удалось проверить код. Повторите попытку.',
  'mobile.auth.email.error.wait':
    'Код был запрошен только что. Подождите немного и повторите попытку.',
  'mobile.auth.error.accountServiceUnreachable':
    'Не удалось связаться с Dovik. Проверьте подключение к интернету и повторите попытку.',
  'mobile.auth.error.alreadySignedIn':
    'На этом телефоне вход уже выполнен. Закройте приложение и откройте его снова, чтобы продолжить.',
  'mobile.auth.error.codeExpired':
    'Срок действия кода истёк, или его уже использовали. Покажите на компьютере новый.',
  'mobile.auth.error.codeOutdated':
    'Этот код из старой версии Dovik. Обновите Dovik на компьютере и покажите новый код.',
  'mobile.auth.error.connectionInProgress': 'Вход уже выполняется. Подождите немного.',
  'mobile.auth.error.desktopSession': 'Выйти на этом компьютере можно только в Dovik на нём самом.',
  'mobile.auth.error.desktopUnreachable':
    'Не удалось связаться с компьютером. Подключите телефон к той же сети и повторите попытку.',
  'mobile.auth.error.disconnectFailed': 'Не удалось выйти на этом устройстве. Повторите попытку.',
  'mobile.auth.error.invalidCode':
    'Так телефон не подключить. Нужен код или ссылка из Dovik на компьютере.',
  'mobile.auth.error.nameLength': 'Введите имя длиной до 80 видимых символов.',
  'mobile.auth.error.photoConflict':
    'Профиль одновременно изменили в другом месте. Повторите попытку.',
  'mobile.auth.error.photoInvalid':
    'Это фото не подходит. Выберите изображение JPEG, PNG или WebP.',
  'mobile.auth.error.photoTooLarge': 'Это фото слишком большое. Выберите поменьше.',
  'mobile.auth.error.profileSaveFailed': 'Не удалось сохранить профиль. Повторите попытку.',
  'mobile.auth.error.revokePreviousFailed':
    'Не удалось выйти из аккаунта, который был здесь раньше. Проверьте подключение к интернету и повторите попытку.',
  'mobile.auth.error.sessionEnded': 'Выполнен выход из аккаунта. Войдите снова, чтобы продолжить.',
  'mobile.auth.error.sessionsLoadFailed':
    'Не удалось загрузить ваши устройства. Повторите попытку.',
  'mobile.auth.error.signOutUnconfirmed': 'Не удалось подтвердить выход. Повторите попытку.',
  'mobile.auth.error.tooManyChanges':
    'Профиль менялся много раз подряд. Подождите немного и повторите попытку.',
  'mobile.auth.error.useSignOut':
    'Это телефон, который у вас в руках. Чтобы выйти на нём, нажмите «Выйти».',
  'mobile.auth.error.verifyFailed': 'Не удалось проверить аккаунт. Повторите попытку.',
  'mobile.auth.scanQrCode': 'Сканировать QR-код',
  'mobile.auth.signIn.subtitle': 'Выберите, как вам удобнее войти.',
  'mobile.auth.signIn.emailButton': 'Получить код по почте',
  'mobile.auth.signIn.helpTitle': 'Где найти QR-код?',
  'mobile.auth.signIn.helpStep1': '1. Откройте Dovik на компьютере.',
  'mobile.auth.signIn.helpStep2': '2. Выберите подключение телефона.',
  'mobile.auth.signIn.helpStep3': '3. Отсканируйте код, который появится.',
  'mobile.auth.camera.title': 'Разрешите Dovik доступ к камере',
  'mobile.auth.camera.pairingReason':
    'Камера прочитает QR-код на компьютере. Ничего не записывается.',
  'mobile.auth.camera.invitationReason':
    'Камера прочитает QR-код вашего приглашения. Ничего не записывается.',
  'mobile.auth.camera.blocked':
    'У Dovik нет доступа к камере. Разрешите его в настройках и вернитесь сюда.',
  'mobile.auth.camera.allow': 'Разрешить доступ',
  'mobile.auth.camera.openSettings': 'Открыть настройки',
  'mobile.auth.scanner.scanAgain': 'Сканировать снова',
  'mobile.auth.scanner.connecting': 'Код найден. Выполняется вход…',
  'mobile.auth.scanner.connectFailed': 'Не удалось подключиться',
  'mobile.auth.scanner.connectFallback': 'Покажите на компьютере новый код и отсканируйте его.',
  'mobile.auth.scanner.cameraFailed':
    'Не удалось включить камеру. Закройте другие приложения, которые её используют, и отсканируйте код снова.',
  'mobile.auth.scanner.scanInvitation': 'Наведите камеру на QR-код приглашения.',
  'mobile.auth.scanner.keepCentered': 'Держите код внутри рамки',
  'mobile.auth.scanner.readingInvitation': 'Чтение приглашения…',
};
