/*
 * Lays out the member page: titles, a scrolling list of `FamilyMemberItem` rows, a hint and the
 * button for leaving the guild.
 */
import { box, label, list, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { columnTitles, subPage } from '../look';
import { FamilyMemberItem } from './FamilyMemberItem';
import { memberColumns, memberRow } from './FamilyMemberItemUI';

/**
 * Rows visible without scrolling. The height counts a gap after each row and takes the last one
 * off: 7 * 54 plus six gaps. The list is 18 wider than its rows, which leaves space for the scroll
 * bar.
 */
const ROWS = 7;

export const FamilyMemberListUI = view(
  'ui.modules.Family.FamilyMemberListUI',
  box(subPage, [
    columnTitles(memberColumns, { x: gap.edge, y: 12, width: memberRow.width }),
    list({
      name: 'list_1',
      cell: FamilyMemberItem,
      rowKey: 'id',
      x: gap.edge,
      y: 50,
      width: memberRow.width + 18,
      height: ROWS * (memberRow.height + gap.tight) - gap.tight,
      repeatX: 1,
      spaceY: gap.tight,
      scrollBarSkin: 'Common/vscroll.png',
    }),
    label({ ...text.hint, text: '点击同门，可查看装备、添加好友或任免职位', x: 2 * gap.edge, bottom: 32 }),
    sideButton({ name: 'btn_exit', label: '退出宗门', right: gap.wide, bottom: gap.edge }),
  ]),
);
