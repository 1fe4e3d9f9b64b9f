import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

import { formatDate } from '../../utils/dates';

dayjs.extend(relativeTime);

const DAY = 24 * 3_600_000;

/** The time of day of a message from the last 24 hours, and how long ago an older one was sent. */
export const sentAt = (createdAt: number, now = Date.now()): string =>
  now - createdAt < DAY ? formatDate(createdAt, 'h:mm A') : dayjs(createdAt).from(now);
