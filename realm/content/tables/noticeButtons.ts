import type { Row } from '../../../src/core/tables/record';
import { chatBarTables, type TbNoticeButton } from '../../../src/modules/chatBar/tables';
import { rows, type TableRows } from './rows';

const marks = {
  glow: '1;RecoveryEffect;30,24;0.75',
  dot: '3;GameMain/RedPoint.png;38,0;1',
  /** The value of the second red dot in `noticeID`. */
  count: '2;GameMain/RedPoint.png;38,0;1',
};

interface NoticeButton extends Row<typeof TbNoticeButton> {
  /** Its picture is a `noticeIcon` at "assets/ui/module/noticeButton/‹icon›_mobile.png". */
  icon: string;
  mark?: keyof typeof marks;
}

/** By kind: `noticeButtons({ [NOTICE_BUTTON_4]: { icon: 'friend', mark: 'glow', linkID: 1801 } })` */
export function noticeButtons(list: Record<number, NoticeButton>): TableRows {
  return rows(
    chatBarTables.tbNoticeButtonData,
    Object.entries(list).map(([kind, { icon, mark, ...columns }]) => ({
      id: Number(kind),
      sort: Number(kind),
      skin: `assets/ui/module/noticeButton/${icon}.png`,
      redpoint: mark && marks[mark],
      ...columns,
    })),
  );
}
