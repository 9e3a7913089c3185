import type { Page } from '@playwright/test';

/** A QR code that says "https://example.com": each number is a row, its bits are the dark squares. */
const CODE = [
  0x1fd597f, 0x104f941, 0x175cf5d, 0x175de5d, 0x1753f5d, 0x1046d41, 0x1fd557f, 0x5300, 0x1e57b9d,
  0x16258a2, 0xcf9f0, 0x15ac00c, 0x114d6d7, 0xca37f1, 0x8ca916, 0x103e7f1, 0x76d7ff, 0x14515,
  0x1fc4d57, 0x104ef11, 0x1740df8, 0x17582df, 0x17504d6, 0x105fed4, 0x1fd20ff,
];

type Permission = 'prompt' | 'granted' | 'denied';

/** Gives the page a camera that films the code, and a user who answers its question with yes. */
export async function addCamera(page: Page, permission: Permission): Promise<void> {
  await page.addInitScript(
    ([rows, initial]) => {
      const answers = { camera: initial };
      const canvas = document.createElement('canvas');
      canvas.width = 400;
      canvas.height = 300;
      const film = () => {
        const picture = canvas.getContext('2d') as CanvasRenderingContext2D;
        picture.fillStyle = 'white';
        picture.fillRect(0, 0, 400, 300);
        picture.fillStyle = 'black';
        for (const [y, row] of rows.entries()) {
          for (let x = 0; x < rows.length; x += 1) {
            if ((row >> (rows.length - 1 - x)) & 1) picture.fillRect(100 + x * 8, 50 + y * 8, 8, 8);
          }
        }
      };
      navigator.mediaDevices.enumerateDevices = async () => [
        { kind: 'videoinput' } as MediaDeviceInfo,
      ];
      navigator.mediaDevices.getUserMedia = async () => {
        answers.camera = 'granted';
        setInterval(film, 50);
        return canvas.captureStream();
      };
      navigator.permissions.query = async () => ({ state: answers.camera }) as PermissionStatus;
      window.addEventListener('settingschange', () => {
        answers.camera = 'granted';
      });
    },
    [CODE, permission] as const,
  );
}
