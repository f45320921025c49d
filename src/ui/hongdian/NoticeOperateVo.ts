import { i16, list, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A red dot: what it says is waiting, and where it shows. */
export class NoticeOperateVo extends record(
  {
    /** The client's key: a window's name, or that name, "_" and a page. */
    id: str,
    /** The server's key. */
    oid: str,
    /** The page (`mdrName`) that shows it, and the one that shows it on phones where it is another. */
    MdrName: str,
    mobileMdrName: str,
    /** The page's node that carries it, or an id of the main menu. */
    BtnInfo: str,
    /** Keys of the red dots that light this one. */
    children: list(','),
    /** The system behind it; 0 for none. */
    sysID: names('system', i16),
    /** Picture and place on the node; the usual ones when empty. */
    img: str,
    pos: list(','),
  },
  {
    childIDs: (row): string[] => row.children.filter((key) => key),
  },
) {}

export const noticeTable = byKey('noticeOperate_1', NoticeOperateVo);
