export { ScanQrCodeScreen as default } from '#/features/auth/components/scan-qr-code-screen';
