import { numbers } from './derived';
import { names, str } from './fieldTypes';
import { record } from './record';

/** The systems behind the tabs of a window, or behind an entry of the main menu. */
export class TbSysRelevancy extends record(
  {
    /** Name of the window or menu entry. */
    id: str,
    subIDS: names('system', str),
    /** Red dots of the tabs: none, "1" for all, or their numbers. */
    noticeInfo: str,
  },
  {
    subIDSArr: (row): number[] => (row.subIDS ? numbers(row.subIDS) : []),
    noticeData: (row): boolean | number[] =>
      row.noticeInfo === '1' || (!!row.noticeInfo && numbers(row.noticeInfo)),
  },
) {}
