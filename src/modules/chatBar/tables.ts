import { numbers } from '../../core/tables/derived';
import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A notice button of the main screen. */
export class TbNoticeButton extends record(
  {
    id: i32,
    /** Keys of the red dots that it stands for. */
    noticeID: str,
    /** The system that shows it; a second entry lights its red dot at once. */
    sysopenID: names('system', str),
    skin: str,
    /** Empty, or: "1" for an effect, "2" for a picture with a count, else a picture; its name; its place; its scale. */
    redpoint: str,
    /** 1: a click hides it, 2: a click clears its red dot. */
    clickHide: i8,
    /** A link, or from 100001 on a `NoticeAction`. */
    linkID: names('link', i32),
    sort: i32,
    /** 1: on phones only, 2: on the desktop only. */
    showType: i32,
  },
  {
    noticeParts: (row) => row.redpoint.split(';'),
  },
) {
  isShowNotice = true;

  get noticeType() {
    return this.noticeParts[0];
  }

  get noticeUrl() {
    return this.noticeParts[1];
  }

  get noticePos() {
    return numbers(this.noticeParts[2] ?? '');
  }

  get noticeScale() {
    return Number(this.noticeParts[3]);
  }
}

export const chatBarTables = {
  tbNoticeButtonData: byKey('mainMenu_3', TbNoticeButton),
};
