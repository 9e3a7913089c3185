import { textUpTo } from './record-guard';

/** A moment as a host wrote it. Most records carry it along unread, so its form is open. */
export const isTimeText = textUpTo(160);
