export { QuickCaptureScreen as default } from '#/features/capture/components/quick-capture-screen';
