import { nested, numbers } from './derived';
import { i8, str } from './fieldTypes';
import { record } from './record';

/** Size and pace of a kind of character. */
export class TbAvatarBase extends record(
  {
    /** Kind of sprite, as in the schema. */
    id: i8,
    /** Width and height in which it is hit. */
    rect: str,
    /** Milliseconds per frame of its actions. */
    actionInterval: str,
  },
  {
    newRect: (row) => {
      const [width, height] = numbers(row.rect);
      return { x: 0, y: 0, width, height };
    },
    actionIntervalObj: (row): Record<string, number> =>
      Object.fromEntries(nested(row.actionInterval).map(([action, interval]) => [action, Number(interval)])),
  },
) {}
