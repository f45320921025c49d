import { fontSize, text } from '../theme';
import { type CountDownProps, countDown } from './CountDown';

export const LEAVING_NOTE = 'lb_leaving';

/** In the layout of what comes up by itself: `Turns` counts there how long it stays. */
export const leavingNote = (place: CountDownProps) =>
  countDown({
    ...text.caption,
    fontSize: fontSize.small,
    format: 'seconds',
    pattern: '{time}后自动关闭',
    align: 'center',
    ...place,
    name: LEAVING_NOTE,
  });
