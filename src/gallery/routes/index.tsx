/*
 * Lists the gallery's pages, found by file name when the app is bundled, and opens the one
 * pressed. The settings in the address are read here and passed on, so they hold on the next page
 * too.
 */
import { router, useGlobalSearchParams } from 'expo-router';
import { List, Row } from '#/ui/blocks/list';
import { GalleryPage } from '../page';
import { readSettings } from '../settings';

type RouteFiles = { keys(): string[] };
/**
 * Types the bundler's own require.context, as far as it is used here.
 */
declare const require: { context(folder: string, deep: boolean, files: RegExp): RouteFiles };

/** Every file beside this one is a page: a new family of blocks adds its own. */
const pages = require
  .context('.', false, /^\.\/(?!_layout|index)[\w-]+\.tsx$/)
  .keys()
  .map((file) => file.replace(/^\.\/|\.tsx$/g, ''));

/**
 * "./long-chat.tsx" becomes the path "/long-chat" and the title "long chat".
 */
export default function GalleryIndex() {
  const params = readSettings(useGlobalSearchParams());
  return (
    <GalleryPage title="Gallery" back={false}>
      <List>
        {pages.map((page) => (
          <Row
            key={page}
            title={page.replaceAll('-', ' ')}
            chevron
            onPress={() => router.push({ pathname: `/${page}`, params })}
          />
        ))}
      </List>
    </GalleryPage>
  );
}
