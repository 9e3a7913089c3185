export { SearchScreen as default } from '#/features/search/components/search-screen';
