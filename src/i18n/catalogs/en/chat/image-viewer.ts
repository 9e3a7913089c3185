/*
 * Labels for paging through pictures and for sharing or saving one.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * With {current} 2 and {total} 5, position reads “2 of 5”.
 */
export const messages = defineMessages('mobile.chat.imageViewer', {
  'mobile.chat.imageViewer.position': '{current} of {total}',
  'mobile.chat.imageViewer.share': 'Share {name}',
  'mobile.chat.imageViewer.save': 'Save {name} to your photos',
  'mobile.chat.imageViewer.saved': 'Saved to your photos',
});
