export { SectionFormScreen as default } from '#/features/home/components/section-form-screen';
