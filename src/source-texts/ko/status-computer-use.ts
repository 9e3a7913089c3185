/*
 * Supplies the Korean texts for the state of the computer use driver and for the progress shown
 * while it works in an app.
 */
import type { Catalog } from '../catalog';

/**
 * {reason} stands after a finished sentence, so it should be a sentence of its own.
 * driverStoppedBeforeAnswer is for a stop with a request still open, driverStopped for a stop in
 * general.
 */
export const messages: Catalog = {
  'status.computerUse.driverNotStarted': '컴퓨터 사용 드라이버가 시작되지 않았어요. {reason}',
  'status.computerUse.driverStoppedBeforeAnswer': '컴퓨터 사용 드라이버가 응답하기 전에 멈췄어요.',
  'status.computerUse.driverNoAnswer': '컴퓨터 사용 드라이버가 응답하지 않았어요. {reason}',
  'status.computerUse.driverStopped': '컴퓨터 사용 드라이버가 멈췄어요.',
  'status.computerUse.unsupported': '컴퓨터 사용은 macOS, Windows, Linux에서 쓸 수 있어요.',
  'status.computerUse.driverMissing': '이 Dovik 빌드에는 컴퓨터 사용 드라이버가 없어요.',
  'status.computerUse.progressActing': '이 컴퓨터의 앱을 사용하는 중…',
  'status.computerUse.progressDeciding': '앱에서 할 다음 단계를 정하는 중…',
};
