/*
 * Supplies the Korean text for signing in by emailed code or by scanning a QR code shown on a
 * computer, along with camera permission, profile and sign-out errors. The two sign-in routes each
 * have their own expired-code message: the email one tells the user to request a new code, the
 * general one to display a new code on the computer. Choosing the wrong one would send the user to
 * a step that doesn't exist in their route. The camera reasons are likewise split between pairing
 * with a computer and reading an invitation.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * {time} is followed by "후" (after), so it must be a duration: "30초" gives "30초 후 다시 보내기", and a
 * clock time would read wrongly. deliveryUnconfirmed quotes the checkDelivery label "다시 확인", so
 * renaming that button means editing both. It differs from sendFailed, which states that no code
 * went out. The 80-character name limit and the JPEG, PNG and WebP list are written into the text
 * and must follow any change to the accepted values. The three help steps carry their own numbers,
 * so reordering them means renumbering the strings.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': '이메일로 로그인',
  'mobile.auth.email.description':
    '로그인 코드를 이메일로 보내 드려요. 비밀번호는 필요 없고, 처음 쓰는 주소면 새 계정이 만들어져요.',
  'mobile.auth.email.label': '이메일 주소',
  'mobile.auth.email.placeholder': 'name@example.com',
  'mobile.auth.email.send': '코드 보내기',
  'mobile.auth.email.sending': '코드를 보내는 중…',
  'mobile.auth.email.checkDelivery': '다시 확인',
  'mobile.auth.email.checkAgainIn': '{time} 후 다시 확인',
  'mobile.auth.email.tryAgainIn': '{time} 후 다시 시도',
  'mobile.auth.email.useQrCode': 'QR 코드로 로그인',
  'mobile.auth.email.codeTitle': '받은편지함을 확인하세요',
  'mobile.auth.email.codeSent':
    '{email} 주소로 코드를 보냈어요. 도착하는 데 1분 정도 걸릴 수 있어요.',
  'mobile.auth.email.codeLabel': '이메일로 받은 코드',
  'mobile.auth.email.codeResent': '새 코드를 보냈어요.',
  'mobile.auth.email.developmentCode': '개발용 코드: {code}',
  'mobile.auth.email.verifying': '로그인하는 중…',
  'mobile.auth.email.verified': '로그인했어요',
  'mobile.auth.email.resend': '새 코드 보내기',
  'mobile.auth.email.resendIn': '{time} 후 다시 보내기',
  'mobile.auth.email.resending': '새 코드를 보내는 중…',
  'mobile.auth.email.sendNewCode': '새 코드 보내기',
  'mobile.auth.email.changeEmail': '다른 주소 사용',
  'mobile.auth.email.error.codeExpired': '코드가 만료됐어요. 새 코드를 요청하세요.',
  'mobile.auth.email.error.codeIncorrect':
    '코드가 맞지 않아요. 이메일을 확인한 후 다시 시도해 주세요.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    '코드가 전송됐는지 확인하지 못했어요. 계속하려면 “다시 확인”을 탭하세요.',
  'mobile.auth.email.error.invalidEmail': '올바른 이메일 주소를 입력해 주세요.',
  'mobile.auth.email.error.sendFailed': '코드를 보내지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.email.error.tooManyAttempts': '코드를 너무 많이 틀렸어요. 새 코드를 요청하세요.',
  'mobile.auth.email.error.verifyFailed': '코드를 확인하지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.email.error.wait': '방금 코드를 요청했어요. 조금 기다린 후 다시 시도해 주세요.',
  'mobile.auth.error.accountServiceUnreachable':
    'Dovik에 연결하지 못했어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
  'mobile.auth.error.alreadySignedIn':
    '이 휴대폰은 이미 로그인되어 있어요. 계속하려면 앱을 닫았다가 다시 열어 주세요.',
  'mobile.auth.error.codeExpired':
    '코드가 만료됐거나 이미 사용됐어요. 컴퓨터에서 새 코드를 표시해 주세요.',
  'mobile.auth.error.codeOutdated':
    '이전 버전의 Dovik에서 만든 코드예요. 컴퓨터의 Dovik을 업데이트한 후 새 코드를 표시해 주세요.',
  'mobile.auth.error.connectionInProgress':
    '이미 로그인하는 중이에요. 끝날 때까지 잠시 기다려 주세요.',
  'mobile.auth.error.desktopSession': '이 컴퓨터는 컴퓨터의 Dovik에서 직접 로그아웃해 주세요.',
  'mobile.auth.error.desktopUnreachable':
    '컴퓨터에 연결하지 못했어요. 휴대폰을 같은 네트워크에 연결한 후 다시 시도해 주세요.',
  'mobile.auth.error.disconnectFailed': '이 기기에서 로그아웃하지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.error.invalidCode':
    '이것으로는 휴대폰을 연결할 수 없어요. 컴퓨터의 Dovik에 표시된 코드나 링크를 사용해 주세요.',
  'mobile.auth.error.nameLength': '이름은 80자 이내로 입력해 주세요.',
  'mobile.auth.error.photoConflict': '그사이 다른 곳에서 프로필이 변경됐어요. 다시 시도해 주세요.',
  'mobile.auth.error.photoInvalid':
    '사용할 수 없는 사진이에요. JPEG, PNG, WebP 이미지를 선택해 주세요.',
  'mobile.auth.error.photoTooLarge': '사진이 너무 커요. 더 작은 사진을 선택해 주세요.',
  'mobile.auth.error.profileSaveFailed': '프로필을 저장하지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.error.revokePreviousFailed':
    '전에 사용하던 계정에서 로그아웃하지 못했어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
  'mobile.auth.error.sessionEnded': '로그아웃됐어요. 계속하려면 다시 로그인해 주세요.',
  'mobile.auth.error.sessionsLoadFailed': '기기 목록을 불러오지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.error.signOutUnconfirmed': '로그아웃됐는지 확인하지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.error.tooManyChanges':
    '프로필을 연달아 여러 번 변경했어요. 잠시 기다린 후 다시 시도해 주세요.',
  'mobile.auth.error.useSignOut': '지금 쓰고 있는 휴대폰이에요. 나가려면 “로그아웃”을 사용하세요.',
  'mobile.auth.error.verifyFailed': '계정을 확인하지 못했어요. 다시 시도해 주세요.',
  'mobile.auth.scanQrCode': 'QR 코드 스캔',
  'mobile.auth.signIn.subtitle': '로그인 방법을 선택하세요.',
  'mobile.auth.signIn.emailButton': '이메일로 코드 받기',
  'mobile.auth.signIn.helpTitle': 'QR 코드는 어디에 있나요?',
  'mobile.auth.signIn.helpStep1': '1. 컴퓨터에서 Dovik을 여세요.',
  'mobile.auth.signIn.helpStep2': '2. 휴대폰 연결을 선택하세요.',
  'mobile.auth.signIn.helpStep3': '3. 표시되는 코드를 스캔하세요.',
  'mobile.auth.camera.title': 'Dovik이 카메라를 사용하도록 허용해 주세요',
  'mobile.auth.camera.pairingReason':
    '컴퓨터에 표시된 QR 코드를 읽는 데 카메라를 사용해요. 아무것도 녹화하지 않아요.',
  'mobile.auth.camera.invitationReason':
    '초대 QR 코드를 읽는 데 카메라를 사용해요. 아무것도 녹화하지 않아요.',
  'mobile.auth.camera.blocked': 'Dovik의 카메라 사용이 꺼져 있어요. 설정에서 허용한 후 돌아오세요.',
  'mobile.auth.camera.allow': '카메라 허용',
  'mobile.auth.camera.openSettings': '설정 열기',
  'mobile.auth.scanner.scanAgain': '다시 스캔',
  'mobile.auth.scanner.connecting': '코드를 찾았어요. 로그인하는 중…',
  'mobile.auth.scanner.connectFailed': '연결하지 못했어요',
  'mobile.auth.scanner.connectFallback': '컴퓨터에서 새 코드를 표시한 후 다시 스캔해 주세요.',
  'mobile.auth.scanner.cameraFailed':
    '카메라를 시작하지 못했어요. 카메라를 사용하는 다른 앱을 닫은 후 다시 스캔해 주세요.',
  'mobile.auth.scanner.scanInvitation': '카메라로 초대 QR 코드를 비추세요.',
  'mobile.auth.scanner.keepCentered': '코드를 틀 안에 맞추세요',
  'mobile.auth.scanner.readingInvitation': '초대를 읽는 중…',
};
